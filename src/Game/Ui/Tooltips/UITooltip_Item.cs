/*
 * Fills the tooltip in two passes: the base class writes name, description and icon from the
 * general interface, then the overload for DB_Item adds grade, level or amount and the slot, and
 * replaces the description. Data of another type gets only the first pass.
 */
using Velmora.Data;

namespace Velmora.Ui;

/// <summary>Describes an item: grade, level or amount, and what it does.</summary>
public sealed class UITooltip_Item : UITooltipBase
{
    [Authored] public UIComponent_ItemSlot compItem = null!;
    [Authored] public Text grade = null!, level = null!;

    public override void SetData(IToolTipData toolTip)
    {
        base.SetData(toolTip);
        if (toolTip is DB_Item item) SetData(item);
    }

    /// <summary>
    /// Called directly, this leaves the name's text and the base icon as they were, since only the
    /// other overload sets them.
    /// </summary>
    public void SetData(DB_Item item)
    {
        // An item without info counts as not levelled and shows its amount.
        bool isLevelled = item.info?.ItemType is EItemType.eEquip or EItemType.eRune;
        grade.SetKeyArgs(ItemInfoManager.GradeAndWearer(item));
        grade.Colour = ItemInfoManager.GetGradeColorOnPaper(item.ItemGrade);
        tooltipName?.Colour = grade.Colour;
        level.SetKeyArgs(isLevelled ? new("레벨표시", item.GetLevel(), item.maxLevel) : new("수량표시", item.ItemCount));
        tooltipDesc?.SetKeyArgs(Describe(item));
        compItem.showAmount = !isLevelled;
        compItem.showEquiped = isLevelled;
        compItem.showGuideLevelUp = compItem.showGuideEquip = compItem.showGuideGradeUp = false;
        compItem.SetData(item);
    }

    static LocalizedKeyArgs Describe(DB_Item item)
    {
        // Grade abilities take precedence, so a rune that has them shows neither its stats nor its
        // own description.
        if (item.gradeAbility.Count > 0)
            return new([.. item.gradeAbility.Select(a => a.ToLocalizedKeyArgs(ItemInfoManager.GetGradeColorOnPaper))]);
        if (item.info?.ItemType != EItemType.eRune) return item.GetDescAndSource();
        return LocalizedKeyArgs.FormatArgs("{0}\n\n{1}", StatDesc(item), item.GetDesc());
    }

    /// <summary>What the item adds at its lowest level and grade, with a line for each stat.</summary>
    public static LocalizedKeyArgs StatDesc(DB_Item item)
    {
        var lines = new List<LocalizedKeyArgs>();
        // Without info or stats the list stays empty.
        if (item.info?.stat is { } stat) lines.AddRange(stat.Present.Select(ItemInfoManager.StatLine));
        return new(lines);
    }
}
