using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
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

    /// <summary>Filled in the order in which the hero can learn the skills.</summary>
    [Authored] public List<UIComponent_ActiveSkill> skills = [];

    /// <summary>Of the skill in focus.</summary>
    [Authored] public Text skillName = null!, skillDesc = null!;

    [Authored] public Button btnClose = null!;

    /// <summary>One of the three is shown: the skill is learnt, can be learnt, or needs a higher hero level.</summary>
    [Authored] public Button btnOK = null!, btnLearn = null!;
    [Authored] public Text textLearnLevel = null!;

    [Authored] public Text textLearnPrice = null!;

    /// <summary>Run after the panel has hidden itself.</summary>
    public Action? onClose;

    long uidChar, focus;

    static TotalGameData Data => GameDataManager.Instance.data;

    /// <summary>Looked up each time: a reconnect replaces the account's rows.</summary>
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

    /// <summary>A skill that is not learnt can be picked too; the hero then falls back to his first one.</summary>
    public void OnSkillSelect(long skillID)
    {
        if (dbChar is not { } hero || skillID == focus) return;
        hero.ActiveSkillID = (int)skillID;
        Show(hero, skillID);
    }

    void Show(DB_Character hero, long skillID)
    {
        focus = skillID;
        var rows = GameInfoManager.Instance.ability.GetActiveSkill(hero.characterType).OrderBy(row => row.openLevel);
        foreach (var (i, card) in skills.Index()) ShowCard(card, hero, rows.ElementAtOrDefault(i));
        skills.Find(card => card.Object.Active && card.abilityInfo?.ID == focus)?.SetToggleOn();
        if (GameInfoManager.Instance.ability.Get(focus) is { } skill) Describe(hero, skill);
    }

    void ShowCard(UIComponent_ActiveSkill card, DB_Character hero, AbilityInfo? row)
    {
        card.SetVisible(row is not null);
        if (row is null) return;
        card.SetData(hero, row);
        card.onSelectChange = OnSkillSelect;
    }

    void Describe(DB_Character hero, AbilityInfo skill)
    {
        skillName.SetKeyArgs(new(skill.suffixKey));
        skillDesc.SetKeyArgs(new(skill.descriptionKey));
        bool isLearnt = hero.IsEnableUseSkill(skill.ID), canLearn = hero.IsEnableLearnSkill(skill);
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
        if (GameInfoManager.Instance.ability.Get(abilityID) is not { } skill) return;
        if (Data.inventory.Gold < Price) MessageBoxes.Tell(new("UI_MSG_골드부족"));
        else MessageBoxes.Ask(new("UI_LEARN_SKILL", skill.suffixKey.FromTable(), Price), () => Learn(abilityID));
    }

    void Learn(long abilityID) => ClientSession.Instance.Send_LEARN_SKILL_REQ(uidChar, abilityID, Price, OnLearnt);

    void OnLearnt(BaseACK answer)
    {
        Data.MergeAssetChange(((ChangeACK)answer).changes);
        if (this.OrNone() is null || dbChar is not { } hero) return;
        if (hero.IsEnableUseSkill(focus)) hero.ActiveSkillID = (int)focus;
        Show(hero, focus);
    }
}
