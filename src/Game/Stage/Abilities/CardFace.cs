using Velmora.Data;

namespace Velmora.Stage;

/// <summary>
/// What an offered card tells beside its ability: tier, level and key. It also plays how the card comes and goes.
/// </summary>
public sealed class CardFace : UiComponent
{
    const int LastPlace = 2;

    /// <summary>The animator of the card, with the states "Deal", "Refused", "Chosen" and "Passed".</summary>
    [Authored] public Animator motion = null!;

    [Authored] public Image frame = null!;

    /// <summary>The frames of the tiers. The first is for abilities without one.</summary>
    [Authored] public List<Sprite> frames = [];

    /// <summary>The light that shines behind cards of a high tier.</summary>
    [Authored] public SceneObject shine = null!;

    /// <summary>The lowest tier of cards that shine.</summary>
    [Authored] public int shinesFrom = 4;

    [Authored] public SceneObject newMark = null!;

    /// <summary>The marks of the levels. An ability with more levels than marks shows none.</summary>
    [Authored] public List<Image> pips = [];

    /// <summary>
    /// The colours of the marks: for levels that the hero has, for the one that the card brings, and for later ones.
    /// </summary>
    [Authored] public Colour ownedPip, nextPip, laterPip;

    /// <summary>The object with all that gives the ability away. It waits for the reel.</summary>
    [Authored] public SceneObject details = null!;

    /// <summary>The text that tells the number key for this card.</summary>
    [Authored] public Text key = null!;

    /// <summary>How much later than its left neighbour each card is dealt, as a part of the state "Deal".</summary>
    [Authored] public float stagger = 0.15f;

    [Authored] public AudioInstance? dealSound, shineSound, chosenSound, refusedSound;

    /// <param name="level">How often the hero has taken the ability.</param>
    /// <param name="place">The card's number among those that are dealt, from 0.</param>
    public void Deal(AbilityInfo row, int level, int place)
    {
        frame.Sprite = frames[Math.Clamp(row.Tier, 0, frames.Count - 1)];
        shine.Active = row.Tier >= shinesFrom;
        key.Content = (place + 1).ToString();
        ShowLevel(level, row.maxLevel <= pips.Count ? row.maxLevel : 0);
        motion.Play("Deal", from: stagger * Math.Max(0, LastPlace - place));
    }

    void ShowLevel(int level, int levels)
    {
        newMark.Active = level == 0 && levels > 0;
        foreach (var (index, pip) in pips.Index())
        {
            pip.SetVisible(index < levels);
            pip.Colour = index < level ? ownedPip : index == level ? nextPip : laterPip;
        }
    }

    public void ShowSpinning(bool spins) => details.Active = !spins;

    public void Refuse() => Play("Refused", refusedSound);
    public void Choose() => Play("Chosen", chosenSound);
    public void Pass() => motion.Play("Passed");

    void Play(string state, AudioInstance? sound)
    {
        motion.Play(state);
        AudioSystem.PlayAudio(sound);
    }

    // ---- called by the animator ----

    [Bindable]
    void PlayDealSound()
    {
        AudioSystem.PlayAudio(dealSound);
        if (shine.Active) AudioSystem.PlayAudio(shineSound);
    }

    [Bindable] void Hide() => Object.Active = false;
}
