using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

// What the window shows of the piece before and after, and of what the step costs.
public sealed partial class Velmora_EquipGradeUp
{
    /// <summary>The opacity of the band behind the next grade's line, which has that grade's colour.</summary>
    const float BandAlpha = 0.2f;

    [Authored] public UIComponent_ItemSlot slotOld = null!, slotNew = null!;
    [Authored] public Text itemName = null!, levelOld = null!, levelNew = null!;

    /// <summary>The arrow and the piece in the furnace, which are hidden at the highest grade.</summary>
    [Authored] public SceneObject containerNew = null!;

    /// <summary>The burning furnace for materials that suffice, and the cold one for those that don't.</summary>
    [Authored] public SceneObject image_Enable = null!, image_Disable = null!;

    /// <summary>
    /// The texts with the stats that rise, the abilities that the piece has, and what the next grade adds.
    /// </summary>
    [Authored] public Text attrs = null!, specialAttrs = null!, nextAttr = null!;

    [Authored] public Image nextBand = null!;

    /// <summary>The layout that holds a copy of the template for each material.</summary>
    [Authored] public LayoutGroup materialParent = null!;
    [Authored] public SceneObject materialTemplate = null!;

    /// <summary>The slots on the two sides of the choice: the result, and the assist item.</summary>
    [Authored] public UIComponent_ItemSlot slotNormal = null!, slotAssistItem = null!;

    /// <summary>The assisted side of the choice, with its button.</summary>
    [Authored] public SceneObject assistRoot = null!;

    void Draw(DB_Item item)
    {
        var newItemData = item.Copy();
        newItemData.ItemGrade++;
        bool hasNextGrade = newItemData.ItemGrade < EItemGrade.eEnd;

        itemName.SetKeyArgs(item.GetName());
        itemName.Colour = ItemInfoManager.GetGradeColorOnNight(item.ItemGrade);
        DrawPiece(item, slotOld, levelOld, showRealIcons: true);
        containerNew.Active = hasNextGrade;
        if (hasNextGrade) DrawPiece(newItemData, slotNew, levelNew, showRealIcons: false);

        attrs.SetListKeyArgs(StatLines(item, hasNextGrade));
        DrawAbilities(item, hasNextGrade ? newItemData.ItemGrade : null);
        DrawMaterials();
        DrawChoice(newItemData);
    }

    static void DrawPiece(DB_Item item, UIComponent_ItemSlot slot, Text level, bool showRealIcons)
    {
        slot.SetData(item);
        slot.ShowItemAbility(immediate: true, showRealIcons);
        level.SetKeyFormat("레벨표시", item.GetLevel(), item.maxLevel);
    }

    static List<LocalizedKeyArgs> StatLines(DB_Item item, bool hasNextGrade)
    {
        if (ItemInfoManager.PetLine(item) is { } pet) return [pet];
        var stats = hasNextGrade
            ? StatChange.ToNextGrade(item).FindAll(stat => stat.IsChanged)
            : StatChange.Of(item.GetStats());
        return stats.ConvertAll(stat => stat.ToLine());
    }

    void DrawAbilities(DB_Item item, EItemGrade? nextGrade)
    {
        List<LocalizedKeyArgs> present = [], coming = [];
        ItemInfoManager.GetSpecialAttrs(item, present);
        specialAttrs.SetListKeyArgs(present.Count > 0 ? present : [new("UI_WORKSHOP_NO_ABILITY")]);

        if (nextGrade is { } grade && item.info is { } info)
            ItemInfoManager.GetSpecialAttrs(info.ID, info.EquipCharacter, info.EquipType, grade, coming);
        else coming.Add(new("UI_GRADEUP_HIGHEST"));
        nextAttr.SetListKeyArgs(coming);
        nextBand.Colour = ItemInfoManager.GetGradeColor(nextGrade ?? item.ItemGrade) with { A = BandAlpha };
    }

    void DrawMaterials()
    {
        materialParent.SetVisible(craftInfo is not null);
        materialParent.Rebuild(materialTemplate, craftInfo?.listMaterial ?? [], (cell, material) =>
            DrawNeed(cell.GetBelow<UIComponent_ItemSlot>()!, material.mat_ItemInfo, material.Material_ItemCount,
                material.Material_ItemGrade));
        image_Enable.Active = IsEnableGradeUp;
        image_Disable.Active = !IsEnableGradeUp;
    }

    void DrawChoice(DB_Item result)
    {
        slotNormal.SetData(result);
        assistRoot.Active = assist is not null;
        if (assist is { } cost) DrawNeed(slotAssistItem, cost.Item, cost.Count, EItemGrade.eNormal);
    }

    /// <summary>Shows "held / needed" on a slot, in red while that is too few.</summary>
    static void DrawNeed(UIComponent_ItemSlot slot, ItemInfo? item, long count, EItemGrade grade)
    {
        slot.showAmount = slot.compareCurrentAmount = true;
        if (item is not null) slot.SetData(item, count, grade);
    }
}
