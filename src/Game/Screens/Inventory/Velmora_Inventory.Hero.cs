using Velmora.Data;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

// The hero panel: his figure and numbers, what he wears, and the abilities that it gives him.
public sealed partial class Velmora_Inventory
{
    /// <summary>
    /// The object with the hero's figure. It is hidden while a window that was opened by a button is in front.
    /// </summary>
    [Authored] public SceneObject charInfoRoot = null!;
    [Authored] public LobbyEntity figure = null!;

    /// <summary>The effect that flashes behind the hero when he has put something on.</summary>
    [Authored] public SceneObject fxEquip = null!;

    /// <summary>The last step of the guide to dressing; it waits until something has been put on.</summary>
    [Authored] public UIGuideFocusTarget guideWorn = null!;

    [Authored] public Text textCharName = null!, textSetEffect = null!;

    /// <summary>The text that says how a hero is won who has not joined yet.</summary>
    [Authored] public Text textOpenCondition = null!;
    [Authored] public StatChip attack = null!, health = null!;
    [Authored] public List<EquipItemSlot> equipItems = [];

    [Authored] public LayoutGroup abilityGrid = null!;
    [Authored] public UIComponent_Ability_Simple abilityIcon = null!;
    [Authored] public UITooltip_GearAbility abilityTooltip = null!;

    void _UpdateCharEquip()
    {
        var hero = Game.currentChar;
        bool isSameHero = figure.eHeroType == hero.characterType;
        if (!isSameHero) figure.Init(hero);
        textCharName.SetKeyFormat("캐릭터레벨_이름", hero.GetLevel(), LocalizedKeyArgs.FromEnum(hero.characterType));

        textOpenCondition.SetVisible(!hero.IsEnablePlay);
        if (!hero.IsEnablePlay) textOpenCondition.SetUnlockCondition(hero.characterType);

        var equipment = Game.curCharacterEquipItems;
        foreach (var place in equipItems)
            place.Show(equipment.Find(item => item.info?.EquipType == place.type), ItemClick);
        ShowSetEffect(equipment);
        _UpdateAbility();

        var total = HeroStats.curCharFinalStat;
        attack.Show(total.ShownAttack, tellsChange: isSameHero && isInSight);
        health.Show(total.ShownHealth, tellsChange: isSameHero && isInSight);
        if (equipItems.Find(place => place.Item?.ItemUID == uidToWear) is { } filled) Celebrate(filled);
    }

    void ShowSetEffect(List<DB_Item> equipment)
    {
        var sets = StatInfo.GetEnchantSetEffect(equipment);
        textSetEffect.SetKeyArgs(sets.Count > 0 ? UIPopup_EquipSetEffect.BonusOf(sets) : new("UI_INVENTORY_SET_EMPTY"));
    }

    void Celebrate(EquipItemSlot place)
    {
        uidToWear = NoItem;
        place.arrival.Restart();
        fxEquip.Reactivate();
        figure.PlayAnim();
        guideWorn.SetDynamicKey("JustWorn");
    }

    // ---- abilities of the worn equipment ----

    /// <summary>Shows the abilities of what the hero wears. A pet's are its own, not the hero's.</summary>
    void _UpdateAbility()
    {
        var abilities =
            from place in equipItems
            where place.Item is not null && place.type != EEquipType.ePet
            from ability in place.Item!.gradeAbility
            where ability.abilityInfo is not null
            select (place.Item!, ability);
        abilityGrid.Rebuild(abilityIcon.Object, [.. abilities], ShowAbility);
    }

    void ShowAbility(SceneObject cell, (DB_Item Item, ItemGradeAbilityData Ability) granted)
    {
        var icon = cell.Get<UIComponent_Ability_Simple>()!;
        icon.SetData(granted.Ability.abilityInfo, resetEventOnDisable_: false);
        icon.SetEnable(granted.Item, granted.Ability);
        icon.onClick = icon.onLongTouch = _ => OnClickAbility(icon, granted.Item, granted.Ability);
    }

    void OnClickAbility(UIComponent_Ability_Simple icon, DB_Item item, ItemGradeAbilityData ability)
    {
        if (UISystem.Instance.ShowTooltip(abilityTooltip, icon.asset, icon.Placement) is not { } tooltip) return;
        tooltip.SetSource(item, ability);
        tooltip.SetEdgePosition(icon.Placement, Edge.Bottom, 0);
    }
}
