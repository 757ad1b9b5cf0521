using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>One talent: its level and effect, and the button that raises it for gold.</summary>
public sealed class UIComponent_TalentSlot : UiComponent
{
    [Authored] public Text title = null!;
    [Authored] public TalentFlower flower = null!;
    [Authored] public TalentEffect effect = null!;

    /// <summary>The level, and the tag that it is written on; hidden at level 0.</summary>
    [Authored] public Text abilityLv = null!;
    [Authored] public Image levelTag = null!;

    /// <summary>The colours of the level's tag: while the talent can still rise, and at its highest level.</summary>
    [Authored] public Colour tagColour, tagColourAtMax;

    /// <summary>
    /// What stands below the talent: the button that raises it, the note
    /// that it waits for the account's level, or the sign that it is done.
    /// </summary>
    [Authored] public PriceButton btnLearn = null!;
    [Authored] public SceneObject lockRoot = null!, maxRoot = null!;

    /// <summary>The account level that the next level needs.</summary>
    [Authored] public Text lowAccountLevel = null!;

    [Authored] public AudioInstance? audioSuccess, audioFail;

    /// <summary>The effect of a raise. It is switched on then, and switches itself off.</summary>
    [Authored] public SceneObject? fxSuccess;

    /// <summary>The chance up to which a raise is written as a warning.</summary>
    const float LowChance = 0.3f;

    /// <summary>Called after each successful raise.</summary>
    public Action? onCompleteUpgrade;

    readonly WindowRequest request = new();
    readonly ZDataFlagChecker dcAbility = new(-1), dcAccount = new(-1);

    public AbilityInfo Talent { get; private set; } = null!;

    public int Level => Data.account.ability.GetAbilityLevel(Talent.ID);
    public bool IsEnoughCost => !Price.IsShort;

    Cost Price => Cost.Gold(AbilityInfoManager.NeedGold(Level));

    static TotalGameData Data => GameDataManager.Instance.data;

    public void SetData(AbilityInfo talent)
    {
        Talent = talent;
        title.SetKey(talent.prefixKey);
        flower.img.Sprite = talent.LoadAsset<SkillAssetRoot>()?.GetIcon();
        Draw();
    }

    protected override void OnFrame()
    {
        if (dcAbility.Check(Data.dfAbilityChange) | dcAccount.Check(Data.dfAccountChange)) Draw();
    }

    void Draw()
    {
        int level = Level, accountLevel = Data.account.GetLevel();
        int needed = Talent.GetNextAccountLevel(accountLevel, level);
        bool isMax = level >= Talent.maxLevel, isLocked = !isMax && accountLevel < needed;
        maxRoot.Active = isMax;
        lockRoot.Active = isLocked;
        lowAccountLevel.SetKeyFormat("재능:레벨필요", needed);
        btnLearn.SetVisible(!isMax && !isLocked);
        btnLearn.Show(Price);
        ShowLevel(level, isMax);
        flower.Show(level, isMax, isLocked);
        effect.Show(Talent, level);
    }

    void ShowLevel(int level, bool isMax)
    {
        levelTag.SetVisible(level > 0);
        levelTag.Colour = isMax ? tagColourAtMax : tagColour;
        abilityLv.SetKeyArgs(isMax ? new("최대") : new("레벨.숫자", level));
    }

    // ---- raising ----

    /// <summary>Raises the talent. If that may fail, the player is asked first.</summary>
    [Bindable]
    public void OnClickButton()
    {
        if (request.IsBusy || !Price.CheckFunds("UI_MSG_골드부족")) return;
        float chance = AbilityInfoManager.SuccessRate(Level);
        if (chance >= 1) Run();
        else MessageBoxes.Ask(QuestionAbout(chance), Run);
    }

    LocalizedKeyArgs QuestionAbout(float chance) => new(
        chance > LowChance ? "계정어빌강화" : "계정어빌강화_Red",
        Talent.prefixKey.FromTable(), Level + 1, chance.ToString("P0"));

    public void Run() => request.Send<UPGRADE_TALENT_ACK>(
        (ok, fail) => ClientSession.Instance.Send_UPGRADE_TALENT_REQ(new() { talent_id = Talent.ID }, ok, fail),
        OnAnswer, locks: btnLearn.button);

    void OnAnswer(UPGRADE_TALENT_ACK answer)
    {
        if (answer.bSuccess) Velmora_Analytics.FirstAccountAbility(Data.account.ability);
        if (IsDestroyed) return;
        if (answer.bSuccess) Celebrate(); else Regret();
    }

    void Celebrate()
    {
        AudioSystem.PlayAudio(audioSuccess);
        fxSuccess?.Reactivate();
        flower.Spring();
        effect.CountUp();
        onCompleteUpgrade?.Invoke();
    }

    void Regret()
    {
        AudioSystem.PlayAudio(audioFail);
        flower.Droop();
        MessageBoxes.Tell(new("재능:강화실패"));
    }
}
