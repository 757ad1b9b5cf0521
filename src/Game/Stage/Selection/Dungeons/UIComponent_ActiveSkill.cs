using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The card of one of a hero's active skills.</summary>
public sealed class UIComponent_ActiveSkill : UiComponent
{
    /// <summary>Hero levels that lie between two numerals on the cards.</summary>
    const int LevelsOfTier = 5;

    [Authored] public Toggle toggle = null!;
    [Authored] public Image imageSkillIcon = null!;
    [Authored] public Text skillNo = null!, skillLevel = null!;

    /// <summary>The mark of the skill that a long tap fires.</summary>
    [Authored] public SceneObject shortCutEnable = null!;

    /// <summary>
    /// The lock and the grey icon of a skill for which the hero's level
    /// is too low. All others work in fights, learnt or not.
    /// </summary>
    [Authored] public SceneObject lockMark = null!;
    [Authored] public Material lockedLook = null!;

    /// <summary>The red dot of a skill whose level can be raised. Its key holds "{HeroType}" and "{skill}".</summary>
    [Authored] public GuideRedDot? reddot;

    /// <summary>Called with the skill's id when the card is switched on.</summary>
    public Action<long>? onSelectChange;

    public AbilityInfo? abilityInfo { get; private set; }

    /// <summary>Fills the cards in the order in which the hero can learn his skills, and hides the rest.</summary>
    /// <returns>The card of the selected skill, which is switched on.</returns>
    public static UIComponent_ActiveSkill? ShowAll(
        List<UIComponent_ActiveSkill> cards, DB_Character hero, long selected, Action<long> onSelect)
    {
        var rows = GameInfoManager.Instance.ability.GetActiveSkill(hero.characterType).OrderBy(row => row.openLevel);
        foreach (var (i, card) in cards.Index())
        {
            var row = rows.ElementAtOrDefault(i);
            card.SetVisible(row is not null);
            card.onSelectChange = onSelect;
            if (row is not null) card.SetData(hero, row);
        }
        var chosen = cards.Find(card => card.Object.Active && card.abilityInfo?.ID == selected);
        chosen?.SetToggleOn();
        return chosen;
    }

    protected override void OnCreated() => toggle.Changed.Listen(OnToggle);

    void OnToggle(bool isOn)
    {
        if (isOn && abilityInfo is { } skill) onSelectChange?.Invoke(skill.ID);
    }

    public void SetData(DB_Character dbChar, AbilityInfo info)
    {
        abilityInfo = info;
        var learnt = dbChar.FindSkill(info.ID);
        bool isLocked = dbChar.GetLevel() < info.openLevel;
        imageSkillIcon.Sprite = info.LoadAsset<SkillAssetRoot>()?.GetIcon();
        imageSkillIcon.Material = isLocked ? lockedLook : null;
        skillNo.SetKeyArgs(new($"Number_Roman_{info.openLevel / LevelsOfTier + 1}"));
        shortCutEnable.Active = learnt is not null && dbChar.ActiveSkillID == info.ID;
        lockMark.Active = isLocked;
        skillLevel.SetVisible(learnt is not null);
        if (learnt is not null) skillLevel.SetKeyFormat("레벨.숫자", learnt.SkillLevel);
        reddot?.SetReplacer("{HeroType}", dbChar.characterType.ToString());
        reddot?.SetReplacer("{skill}", info.ID.ToString());
    }

    public void SetToggleOn() => toggle.Value = true;
}
