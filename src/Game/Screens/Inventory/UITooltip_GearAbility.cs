using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Describes an ability of worn equipment, with the piece that gives it.</summary>
public sealed class UITooltip_GearAbility : UITooltipBase
{
    [Authored] public UIComponent_ItemSlot abilityTooltipItem = null!;

    /// <summary>The text that is shown while the piece's level is too low for the ability.</summary>
    [Authored] public Text abilityTooltipLevelError = null!;

    public void SetSource(DB_Item item, ItemGradeAbilityData ability)
    {
        tooltipName?.SetKey(ability.abilityInfo!.prefixKey);
        var slot = abilityTooltipItem;
        slot.showGuideEquip = slot.showGuideLevelUp = slot.showGuideGradeUp = false;
        slot.SetData(item);
        slot.SetEnableClick(false);
        abilityTooltipLevelError.SetVisible(!ability.IsEnable(item));
        abilityTooltipLevelError.SetKeyFormat("어빌리티_레벨부족", ability.GetOpenItemLevel());
    }
}
