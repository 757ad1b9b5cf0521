using Velmora.Data;

namespace Velmora.Stage;

/// <summary>What an offered card tells beside its ability: tier, level and key. And how it comes and goes.</summary>
public sealed class CardFace : UiComponent
{
    const int LastPlace = 2;

    /// <summary>Has the states "Deal", "Refused", "Chosen" and "Passed".</summary>
    [Authored] public Animator motion = null!;

    [Authored] public Image frame = null!;

    /// <summary>The frame of each tier, from 0 for abilities without one.</summary>
    [Authored] public List<Sprite> frames = [];

    /// <summary>Shines behind cards of at least that tier.</summary>
    [Authored] public SceneObject shine = null!;
    [Authored] public int shinesFrom = 4;

    [Authored] public SceneObject newMark = null!;

    /// <summary>One for each level. An ability with more levels than that shows none.</summary>
    [Authored] public List<Image> pips = [];
    [Authored] public Colour ownedPip, nextPip, laterPip;

    /// <summary>What gives the ability away, and waits for the reel.</summary>
    [Authored] public SceneObject details = null!;

    /// <summary>Tells the number key that takes the card.</summary>
    [Authored] public Text key = null!;

    /// <summary>Each card starts this share of the state "Deal" later than its left neighbour.</summary>
    [Authored] public float stagger = 0.15f;

    [Authored] public AudioInstance? dealSound, shineSound, chosenSound, refusedSound;

    /// <param name="level">How often the hero has taken it.</param>
    /// <param name="place">Among the dealt cards, from 0.</param>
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
