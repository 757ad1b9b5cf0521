using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// Lets the player choose a hero's active skill, or learn one. The choice is made in the account's copy only, and
/// reaches the server with the next run.
/// </summary>
public sealed class UIComponent_CharSkillSelector : UiComponent
{
    const long Price = AbilityInfoManager.SKILL_LEARN_GOLD;

    [Authored] public UIComponent_BottomChartList_CharDisplay charDisplay = null!;

    /// <summary>The cards of the skills, which are filled in the order in which the hero can learn them.</summary>
    [Authored] public List<UIComponent_ActiveSkill> skills = [];

    /// <summary>The name and the description of the skill that is looked at.</summary>
    [Authored] public Text skillName = null!, skillDesc = null!;

    [Authored] public Button btnClose = null!;

    /// <summary>
    /// What stands below the skill: the button that chooses it if it is
    /// learnt, the one that learns it, or the hero level that it needs.
    /// </summary>
    [Authored] public Button btnOK = null!, btnLearn = null!;
    [Authored] public Text textLearnLevel = null!;

    [Authored] public Text textLearnPrice = null!;

    /// <summary>Called after the panel has hidden itself.</summary>
    public Action? onClose;

    readonly WindowRequest request = new();
    long uidChar, focus;

    static TotalGameData Data => GameDataManager.Instance.data;

    /// <summary>The hero's row. It is looked up each time, since a reconnect replaces the account's rows.</summary>
    public DB_Character? dbChar => Data.account.character.GetCharacter(uidChar);

    protected override void OnCreated()
    {
        btnClose.Click.Listen(OnClickClose);
        btnOK.Click.Listen(OnClickClose);
        btnLearn.Click.Listen(() => OnClickLearn(focus));
    }

    public void SetData(DB_Character hero)
    {
        uidChar = hero.CharacterUID;
        charDisplay.SetData(hero);
        Show(hero, hero.GetCurrentActiveSkill());
    }

    [Bindable]
    public void OnClickClose()
    {
        Object.Active = false;
        onClose?.Invoke();
    }

    /// <summary>Shows a skill. Any can be looked at, but only a learnt one becomes the hero's choice.</summary>
    public void OnSkillSelect(long skillID)
    {
        if (dbChar is not { } hero || skillID == focus) return;
        if (hero.IsEnableUseSkill(skillID)) hero.ActiveSkillID = (int)skillID;
        Show(hero, skillID);
    }

    void Show(DB_Character hero, long skillID)
    {
        focus = skillID;
        UIComponent_ActiveSkill.ShowAll(skills, hero, focus, OnSkillSelect);
        if (GameInfoManager.Instance.ability.Get(focus) is { } skill) Describe(hero, skill);
    }

    void Describe(DB_Character hero, AbilityInfo skill)
    {
        skillName.SetKeyArgs(new(skill.suffixKey));
        skillDesc.SetKeyArgs(new(skill.descriptionKey));
        bool isLearnt = hero.IsEnableUseSkill(skill.ID), canLearn = hero.IsEnablePlay && hero.IsEnableLearnSkill(skill);
        btnOK.SetVisible(isLearnt);
        btnLearn.SetVisible(canLearn);
        textLearnLevel.SetVisible(!isLearnt && !canLearn);
        textLearnLevel.SetKeyFormat("재능:레벨필요", skill.openLevel);
        var price = LocalizedKeyArgs.FromString($"{Price:N0}");
        textLearnPrice.SetResourceText(price, ItemInfoManager.ITEMID_GOLD, Price, Colour.White);
    }

    // ---- learning ----

    public void OnClickLearn(long abilityID)
    {
        if (dbChar is not { } hero || GameInfoManager.Instance.ability.Get(abilityID) is not { } skill) return;
        SkillLearning.Offer(hero, skill, request, OnLearnt, btnLearn);
    }

    void OnLearnt()
    {
        if (this.OrNone() is null || dbChar is not { } hero) return;
        if (hero.IsEnableUseSkill(focus)) hero.ActiveSkillID = (int)focus;
        Show(hero, focus);
    }
}
