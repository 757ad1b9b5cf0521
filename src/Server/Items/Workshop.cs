/*
 * Contains the upgrades of equipment and relics, with the ability rolls that they need. The public
 * methods look up the player's rows, refuse what is not allowed, take the payment and then change
 * the row in place. Roll draws an ability for a given grade; RaiseGrade, Fuse and RollAnother
 * build on it, and Better chooses between two draws. Equipment changes end with UpdateItemData, so
 * a new step that alters the row belongs before that call.
 */
using static Velmora.Data.AchieveInfo;

namespace Velmora.Server;

/// <summary>Upgrading equipment and relics.</summary>
static class Workshop
{
    /// <summary>Rolls that all bring the old ability again mean that there is no other.</summary>
    const int MostRolls = 50;

    static ItemInfoManager Items => GameInfoManager.Instance.item;

    public static void LevelUp(RequestScope my, LEVELUP_ITEM_REQ ask, LEVELUP_ITEM_ACK answer)
    {
        var item = my.Item(ask.uidTarget, EItemType.eEquip);
        // The target must lie above the present level and may equal the maximum: an item at 10
        // with a maximum of 20 accepts 11 to 20.
        Refusal.Unless(item.ItemLevel < ask.targetLevel && ask.targetLevel <= item.maxLevel);
        var cost = my.Inventory.GetItemLevelupInfo_10(item, ask.targetLevel);
        // The calculated cost must reach exactly the requested level and name a material, which
        // the next line relies on.
        Refusal.Unless(cost.level == ask.targetLevel && cost.material is not null);
        my.Take(cost.material!.ID, cost.materialCount);
        my.Take(ItemInfoManager.ITEMID_GOLD, cost.gold);

        item.ItemLevel = ask.targetLevel;
        my.Inventory.UpdateItemData(item);
        my.Goals.UpdateAchieve(AchieveActionType.eEnchant, 1);
        answer.success = true;
    }

    /// <summary>Raises a relic by one level, paid with gold and duplicates.</summary>
    public static void LevelUpRelic(RequestScope my, LEVELUP_RELIC_REQ ask, LEVELUP_RELIC_ACK answer)
    {
        var relic = my.Item(ask.uidTarget, EItemType.eRelic);
        // The number of duplicates is read before the level changes, so it is the price for
        // leaving the present level.
        long copies = relic.GetReicLevelupExtraCount();
        Refusal.Unless(relic.ItemLevel < relic.maxLevel);
        // One relic must be left over: if 2 copies are the price, a count of 2 is refused and 3
        // leaves 1.
        Refusal.Unless(relic.ItemCount > copies, No.NotEnough);
        my.Take(ItemInfoManager.ITEMID_GOLD, relic.GetReicLevelupGolds());
        relic.ItemLevel++;
        my.Inventory.DecreaseItem(relic, -copies);
    }

    /// <summary>Raises the item's grade in place, and rolls the new grade's ability.</summary>
    public static void RaiseGrade(RequestScope my, ITEM_GRADE_UP_REQ ask, ITEM_GRADE_UP_ACK answer)
    {
        var item = my.Item(ask.equipItemUID, EItemType.eEquip);
        Refusal.Unless(Items.IsEnableGradeUp(item));
        // Found from the item, so the client cannot choose a cheaper recipe; a craftID that
        // differs is refused.
        var recipe = Items.GetCraftInfo(item).OrRefuse();
        Refusal.Unless(recipe.ID == ask.craftID);
        foreach (var material in recipe.listMaterial ?? [])
            my.Take(material.Material_ItemID, material.Material_ItemCount);
        if (ask.useAssistItem) TakeAssist(my, item);

        // Raised before rolling, because the rolls below take the new grade from the item.
        item.ItemGrade++;
        var ability = Roll(item, item.ItemGrade);
        // The assist item pays for a second roll, and the better of the two is kept.
        if (ask.useAssistItem) ability = Better(item, ability, Roll(item, item.ItemGrade));
        item.ApplyGradeAbility(ability);
        my.Inventory.UpdateItemData(item);
        my.Goals.UpdateAchieve(AchieveActionType.eGradeUp, 1);
    }

    static void TakeAssist(RequestScope my, DB_Item item)
    {
        // An item without an assist entry refuses the request instead of going on without the
        // assist.
        var (id, count) = Items.GetGradeUpAssist(item) ?? throw new Refusal(No.NotAllowed);
        my.Take(id, count);
    }

    static ItemGradeAbilityData? Roll(DB_Item item, EItemGrade grade)
    {
        var (info, abilities) = (item.info!, GameInfoManager.Instance.ability);
        // Passes the item's present abilities along with its kind, hero and slot type; the result
        // may be null.
        return abilities.RandomItemGradeAbility(
            item.ItemID, info.EquipCharacter, info.EquipType, grade, item.gradeAbility);
    }

    static ItemGradeAbilityData? Better(DB_Item item, ItemGradeAbilityData? one, ItemGradeAbilityData? other)
    {
        // With one roll missing the other wins; with both missing the result is null.
        if (one is null || other is null) return one ?? other;
        var abilities = GameInfoManager.Instance.ability;
        // On equal worth the first one stays.
        return abilities.WorthOf(one, item.info!) >= abilities.WorthOf(other, item.info!) ? one : other;
    }

    /// <summary>
    /// Three equal items become one of the next grade. It has the highest of their levels and is worn if one of them
    /// was; what the other two levels have cost comes back.
    /// </summary>
    public static void Fuse(RequestScope my, CRAFT_ITEM_REQ ask, CRAFT_ITEM_ACK answer)
    {
        var items = my.Items([ask.uidTarget, ask.uidMaterial0, ask.uidMaterial1], EItemType.eEquip);
        // The first uid in the request is the row that survives; the other two are deleted below.
        var target = items[0];
        Refusal.Unless(target.ItemGrade < EItemGrade.eLegend);
        Refusal.Unless(items.TrueForAll(i => i.ItemID == target.ItemID && i.ItemGrade == target.ItemGrade));
        // Leaves out one piece of the highest level and refunds the rest: levels 7, 7 and 2 refund
        // 7 and 2. It has to precede the change of the target's level, which would distort the
        // order.
        var refund = Items.GetLevelRefund(items.OrderByDescending(i => i.ItemLevel).Skip(1));
        // If a material was worn, the target takes over its slot; this is read before that row is
        // deleted.
        target.EquipSlot = items.Find(i => i.IsEquiped())?.EquipSlot ?? target.EquipSlot;
        target.ItemLevel = items.Max(i => i.ItemLevel);
        foreach (var material in items.Skip(1)) my.Inventory.DeleteItemByUID(material.ItemUID);
        foreach (var paid in refund) my.Give(paid.ItemID, paid.ItemCount);

        target.ItemGrade++;
        // Rolled for the grade just reached, so it must follow the increment.
        target.ApplyGradeAbility(Roll(target, target.ItemGrade));
        my.Inventory.UpdateItemData(target);
        answer.success = true;
    }

    /// <summary>Replaces the item's ability of the material's grade by another one.</summary>
    public static void ReplaceAbility(RequestScope my, NEW_ITEM_ABILITY_REQ ask, NEW_ITEM_ABILITY_ACK answer)
    {
        var (item, material) = (my.Item(ask.uidTarget, EItemType.eEquip), my.Item(ask.uidMaterial));
        // The material's own grade selects the cost entry, and that entry's grade says which
        // ability is replaced, not the item's present grade.
        var cost = Items.GetItemReleaseAbilityInfo(item.info!.EquipType, material.ItemGrade).OrRefuse(No.NotAllowed);
        // The item must have reached the grade whose ability is to be replaced; a higher one is
        // fine.
        Refusal.Unless(cost.MaterialID == material.ItemID && item.ItemGrade >= cost.ItemGrade);
        my.Take(cost.MaterialID, cost.MaterialCount);
        item.ApplyGradeAbility(RollAnother(item, cost.ItemGrade).OrRefuse(No.NotAllowed));
        my.Inventory.UpdateItemData(item);
    }

    static ItemGradeAbilityData? RollAnother(DB_Item item, EItemGrade grade)
    {
        // Null if the item has no ability of this grade; then any roll with a non-null DB_String
        // counts as different.
        string? old = item.GetGradeAbility(grade)?.DB_String;
        // Rolls that bring nothing use up a try as well. After the last one the caller gets null
        // and turns it into a refusal.
        for (int i = 0; i < MostRolls; i++)
            if (Roll(item, grade) is { } another && another.DB_String != old) return another;
        return null;
    }

    /// <summary>Rolls abilities for an item that was made before its kind had any.</summary>
    public static void AddMissingAbilities(
        RequestScope my, ITEM_ABILITY_MIGRATION_REQ ask, ITEM_ABILITY_MIGRATION_ACK answer)
    {
        var item = my.Item(ask.itemUID, EItemType.eEquip);
        // A single existing ability is enough to refuse, so this cannot be used to roll again.
        Refusal.Unless(item.gradeAbility.Count == 0 && GameInfoManager.Instance.ability.HaveItemAbility(item));
        InventoryBase.AllNewItemGradeAbility(item);
        my.Inventory.UpdateItemData(item);
        answer.itemUID = item.ItemUID;
    }
}
