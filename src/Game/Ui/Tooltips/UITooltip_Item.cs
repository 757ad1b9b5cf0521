using Velmora.Data;

namespace Velmora.Ui;

/// <summary>Tells of an item: grade, level or number, and what it does.</summary>
public sealed class UITooltip_Item : UITooltipBase
{
    [Authored] public UIComponent_ItemSlot compItem = null!;
    [Authored] public Text grade = null!, level = null!;

    public override void SetData(IToolTipData toolTip)
    {
        base.SetData(toolTip);
        if (toolTip is DB_Item item) SetData(item);
    }

    public void SetData(DB_Item item)
    {
        bool isLevelled = item.info?.ItemType is EItemType.eEquip or EItemType.eRune;
        grade.SetKey(item.ItemGrade);
        grade.Colour = ItemInfoManager.GetGradeColorOnPaper(item.ItemGrade);
        level.SetKeyArgs(isLevelled ? new("레벨표시", item.GetLevel(), item.maxLevel) : new("수량표시", item.ItemCount));
        tooltipDesc?.SetKeyArgs(Describe(item));
        (compItem.showAmount, compItem.showEquiped) = (!isLevelled, isLevelled);
        compItem.showGuideLevelUp = compItem.showGuideEquip = compItem.showGuideGradeUp = false;
        compItem.SetData(item);
    }

    static LocalizedKeyArgs Describe(DB_Item item) =>
        item.gradeAbility.Count > 0 ? new([.. item.gradeAbility.Select(a => a.ToLocalizedKeyArgs())])
        : item.info?.ItemType == EItemType.eRune ? LocalizedKeyArgs.FormatArgs("{0}\n\n{1}", StatDesc(item), item.GetDesc())
        : item.GetDesc();

    /// <summary>What the item adds at its lowest level and grade, a line for each stat.</summary>
    public static LocalizedKeyArgs StatDesc(DB_Item item)
    {
        var lines = new List<LocalizedKeyArgs>();
        if (item.info?.stat is { } stat)
            for (EStatCategory kind = 0; kind < EStatCategory.eEnd; kind++)
                if (stat.GetStat(kind) is not 0 and var value) lines.Add(new("아이템스탯", LocalizedKeyArgs.FromEnum(kind), StatInfo.ValueToString(kind, value)));
        return new(lines);
    }
}
