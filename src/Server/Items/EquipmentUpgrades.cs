/*
 * Handles three upgrades that change an equipment row in place. Each method looks up the rows,
 * refuses what the rules forbid, takes the payment, changes the row and then passes it to
 * UpdateItemData. RaiseGrade and Fuse get the new ability from GradeAbilities, and both must raise
 * the grade first because the roll is made for the row's current grade.
 */
using static Velmora.Data.AchieveInfo;

namespace Velmora.Server;

/// <summary>Makes equipment better: by levels, by grades, and by fusing equal pieces.</summary>
static class EquipmentUpgrades
{
    static ItemInfoManager Items => GameInfoManager.Instance.item;

    public static void LevelUp(RequestScope my, LEVELUP_ITEM_REQ ask, LEVELUP_ITEM_ACK answer)
    {
        var item = my.Item(ask.uidTarget, EItemType.eEquip);
        Refusal.Unless(item.ItemLevel < ask.targetLevel);
        Refusal.Unless(ask.targetLevel <= item.maxLevel);
        var cost = my.Inventory.GetItemLevelupInfo_10(item, ask.targetLevel);
        // The cost must be for exactly the requested level; a calculation that ends at another
        // level is refused, not applied in part.
        Refusal.Unless(cost.level == ask.targetLevel);
        Refusal.Unless(cost.material is not null);
        my.Take(cost.material!.ID, cost.materialCount);
        my.Take(ItemInfoManager.ITEMID_GOLD, cost.gold);

        item.ItemLevel = ask.targetLevel;
        my.Inventory.UpdateItemData(item);
        my.Count(AchieveActionType.eEnchant, 1);
        answer.success = true;
    }

    /// <summary>Raises the item's grade in place, and rolls the new grade's ability.</summary>
    public static void RaiseGrade(RequestScope my, ITEM_GRADE_UP_REQ ask, ITEM_GRADE_UP_ACK answer)
    {
        var item = my.Item(ask.equipItemUID, EItemType.eEquip);
        Refusal.Unless(Items.IsEnableGradeUp(item));
        var recipe = Items.GetCraftInfo(item).OrRefuse();
        // The recipe follows from the item itself; the client's craftID only has to agree with it.
        Refusal.Unless(recipe.ID == ask.craftID);
        foreach (var material in recipe.listMaterial ?? [])
            my.Take(material.Material_ItemID, material.Material_ItemCount);
        if (ask.useAssistItem) TakeAssist(my, item);

        item.ItemGrade++;
        // With the assist item the better of two rolls is applied, otherwise a single roll.
        item.ApplyGradeAbility(ask.useAssistItem
            ? GradeAbilities.RollTwice(item, item.ItemGrade)
            : GradeAbilities.Roll(item, item.ItemGrade));
        my.Inventory.UpdateItemData(item);
        my.Count(AchieveActionType.eGradeUp, 1);
    }

    static void TakeAssist(RequestScope my, DB_Item item)
    {
        // Null means that there is no assist for this item, which refuses the request.
        var (id, count) = Items.GetGradeUpAssist(item) ?? throw new Refusal(No.NotAllowed);
        my.Take(id, count);
    }

    /// <summary>
    /// Three equal items become one of the next grade. It has the highest of their levels and is worn if one of them
    /// was; what the other two levels have cost comes back.
    /// </summary>
    public static void Fuse(RequestScope my, CRAFT_ITEM_REQ ask, CRAFT_ITEM_ACK answer)
    {
        var items = my.Items([ask.uidTarget, ask.uidMaterial0, ask.uidMaterial1], EItemType.eEquip);
        var target = items[0];
        Refusal.Unless(target.ItemGrade < EItemGrade.eLegend);
        Refusal.Unless(items.TrueForAll(i => i.ItemID == target.ItemID && i.ItemGrade == target.ItemGrade));
        // Must come before the target's level is overwritten. For levels 12, 5 and 3, Skip(1)
        // drops the 12 and the refund covers 5 and 3, whichever of them is the target.
        var refund = Items.GetLevelRefund(items.OrderByDescending(i => i.ItemLevel).Skip(1));
        // Takes the slot of the first worn piece, before the materials are deleted; if none is
        // worn, the target keeps its own value.
        target.EquipSlot = items.Find(i => i.IsEquiped())?.EquipSlot ?? target.EquipSlot;
        target.ItemLevel = items.Max(i => i.ItemLevel);
        foreach (var material in items.Skip(1)) my.Inventory.DeleteItemByUID(material.ItemUID);
        foreach (var paid in refund) my.Give(paid.ItemID, paid.ItemCount);

        target.ItemGrade++;
        target.ApplyGradeAbility(GradeAbilities.Roll(target, target.ItemGrade));
        my.Inventory.UpdateItemData(target);
        answer.success = true;
    }
}
