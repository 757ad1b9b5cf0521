using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The level and experience of the account or of a hero. It counts up through any number of levels.</summary>
public sealed class UIComponent_ExpSlider : UiComponent
{
    /// <summary>
    /// How fast the count goes on: in each second by this many
    /// times the way behind it, and at least by this much experience.
    /// </summary>
    const double Acceleration = 1.2, SlowestPace = 600;

    /// <summary>The mark that is shown when the count has ended on a higher level.</summary>
    [Authored] public SceneObject levelupText = null!;

    /// <summary>The bar with the experience before the count, and the one whose filling moves.</summary>
    [Authored] public Bar baseExpSlider = null!, expSlider = null!;

    /// <summary>The text with the experience within the level, and how much the level takes.</summary>
    [Authored] public Text textSliderValue = null!;

    [Authored] public Text? textLevel, textCharName;

    /// <summary>The text that tells how much has been counted so far; none = nothing tells.</summary>
    [Authored] public Text? textGain;

    /// <summary>The portrait of the hero; a hero's bar needs one, the account's has none.</summary>
    [Authored] public UIComponent_CharToggle? charImg;

    /// <summary>The sound that loops while the count runs.</summary>
    [Authored] public AudioInstance? fillSound;

    /// <summary>The tween that is played each time that the count passes into a higher level.</summary>
    [Authored] public Tween? levelPop;
    [Authored] public AudioInstance? levelSound;

    long oldExp, newExp;
    int level, shownLevel;
    ExpTableManager expTable = null!;
    OwnedSound expAudioInstance;
    Routine? counting;

    /// <summary>The gain goes to several heroes, of whom the bar shows one.</summary>
    public bool IsForEachHero { get; set; }

    public EHeroType eHeroType { get; private set; }

    /// <summary>Whether the count has ended and the final value is shown.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Ends the count in the next frame.</summary>
    public bool SkipSequence { get; set; }

    /// <summary>Shows the old experience. A running count only gets a new goal.</summary>
    public void SetData(EHeroType owner, long oldExp, long newExp)
    {
        Object.Active = true;
        levelupText.Active = false;
        Prepare(owner, oldExp, newExp);
    }

    /// <summary>Counts from the old experience to the new. A running count only gets a new goal.</summary>
    public void StarExpAnim(EHeroType owner, long oldExp, long newExp)
    {
        SkipSequence = false;
        if (!Prepare(owner, oldExp, newExp)) return;
        levelupText.Active = false;
        IsComplete = oldExp == newExp;
        if (!IsComplete) RoutineUtil.StartRoutine(ref counting, this, Count());
    }

    /// <summary>Prepares a count.</summary>
    /// <returns>Whether a count can start.</returns>
    bool Prepare(EHeroType owner, long from, long to)
    {
        eHeroType = owner;
        newExp = to;
        if (counting is not null) return false;
        oldExp = from;
        if (owner is EHeroType.eCommon or EHeroType.eDevil or EHeroType.eMonster)
        {
            Complete();
            return false;
        }
        var tables = GameInfoManager.Instance;
        expTable = owner == EHeroType.eAccount ? tables.accountExp : tables.characterExp;
        if (owner != EHeroType.eAccount) ShowPortrait();
        textCharName?.SetKey(owner);
        level = expTable.TotalExpToLevel(oldExp);
        Show(oldExp);
        baseExpSlider.Value = expSlider.Value;
        return true;
    }

    void ShowPortrait()
    {
        if (charImg is null) Debug.LogError("charImg is null");
        else if (GameDataManager.Instance.data.account.character.FindByHeroType(eHeroType) is { } hero)
            charImg.SetData(hero);
    }

    IEnumerator<Wait?> Count()
    {
        PlaySound();
        for (double shown = oldExp; (long)shown != newExp;)
        {
            yield return null;
            shown += Clock.UnscaledFrameTime * Math.Max(SlowestPace, (shown - oldExp) * Acceleration);
            if (shown > newExp || SkipSequence) shown = newExp;
            int before = shownLevel;
            Show((long)shown);
            if (shownLevel > before) CelebrateLevel();
        }
        StopSound();
        levelupText.Active = shownLevel > level;
        Complete();
        counting = null;
    }

    void CelebrateLevel()
    {
        levelPop?.Restart();
        AudioSystem.PlayAudio(levelSound);
    }

    void Show(long exp)
    {
        expTable.TotalExpToLevelRemainRate(exp, out shownLevel, out float rate);
        expSlider.Value = rate;
        baseExpSlider.SetVisible(shownLevel == level);
        if (expTable.GetRow(shownLevel) is { LevelupEXP: > 0 } row)
            textSliderValue.SetKeyArgs(LocalizedKeyArgs.FromString($"{exp - row.TotalEXP:N0}/{row.LevelupEXP:N0}"));
        else textSliderValue.SetKey("인게임레벨.최대");
        textGain?.SetKeyArgs(GainText(exp - oldExp));
        SetLevelText(shownLevel);
        charImg?.SetLevel(shownLevel);
    }

    LocalizedKeyArgs GainText(long gain)
    {
        string amount = gain > 0 ? $"+{gain:N0}" : "";
        return gain > 0 && IsForEachHero
            ? new("Result_ForEachHero", amount)
            : LocalizedKeyArgs.FromString(amount);
    }

    public void SetLevelText(int level)
    {
        if (!textLevel) return;
        if (eHeroType == EHeroType.eAccount) textLevel.Content = level.ToString();
        else textLevel.SetKeyFormat("레벨.숫자", level);
    }

    public void PlaySound() => expAudioInstance.Play(fillSound);
    public void StopSound() => expAudioInstance.Stop();

    public void Complete() => IsComplete = true;

    protected override void OnDisabled()
    {
        RoutineUtil.StopRoutine(ref counting, this);
        StopSound();
    }
}
