using static Velmora.Data.AchieveInfo;

namespace Velmora.Server;

/// <summary>Upgrading equipment and relics.</summary>
static class Workshop
{
    static ItemInfoManager Items => GameInfoManager.Instance.item;

    public static void LevelUp(RequestScope my, LEVELUP_ITEM_REQ ask, LEVELUP_ITEM_ACK answer)
    {
        var item = my.Item(ask.uidTarget, EItemType.eEquip);
        Refusal.Unless(item.ItemLevel < ask.targetLevel && ask.targetLevel <= item.maxLevel);
        var cost = my.Inventory.GetItemLevelupInfo_10(item, ask.targetLevel);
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
        long copies = relic.GetReicLevelupExtraCount();
        Refusal.Unless(relic.ItemLevel < relic.maxLevel);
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
        var recipe = Items.GetCraftInfo(item).OrRefuse();
        Refusal.Unless(recipe.ID == ask.craftID);
        foreach (var material in recipe.listMaterial ?? [])
            my.Take(material.Material_ItemID, material.Material_ItemCount);
        if (ask.useAssistItem) TakeAssist(my, item);

        item.ItemGrade++;
        var ability = Roll(item, item.ItemGrade);
        if (ask.useAssistItem) ability = Better(ability, Roll(item, item.ItemGrade));
        item.ApplyGradeAbility(ability);
        my.Inventory.UpdateItemData(item);
        my.Goals.UpdateAchieve(AchieveActionType.eGradeUp, 1);
    }

    static void TakeAssist(RequestScope my, DB_Item item)
    {
        var assist = Items.GetGradeUpAssistInfo(item).OrRefuse(No.NotAllowed);
        var (id, count) = item.info!.EquipType.IsWeapon()
            ? (assist.WeaponAssistID, assist.WeaponAssistCount)
            : (assist.ArmorAssistID, assist.ArmorAssistCount);
        Refusal.Unless(id > 0 && count > 0);
        my.Take(id, count);
    }

    static ItemGradeAbilityData? Roll(DB_Item item, EItemGrade grade)
    {
        var (info, abilities) = (item.info!, GameInfoManager.Instance.ability);
        return abilities.RandomItemGradeAbility(
            item.ItemID, info.EquipCharacter, info.EquipType, grade, item.gradeAbility);
    }

    static ItemGradeAbilityData? Better(ItemGradeAbilityData? one, ItemGradeAbilityData? other)
    {
        static (long, long) Worth(ItemGradeAbilityData? ability) =>
            ability is null ? (-1, -1) : (ability.abilityInfo?.Tier ?? 0, Math.Max(ability.Param0, ability.Param1));
        return Worth(one).CompareTo(Worth(other)) >= 0 ? one : other;
    }

    /// <summary>Three equal items become one of the next grade, which keeps the highest of their levels.</summary>
    public static void Fuse(RequestScope my, CRAFT_ITEM_REQ ask, CRAFT_ITEM_ACK answer)
    {
        var items = my.Items([ask.uidTarget, ask.uidMaterial0, ask.uidMaterial1], EItemType.eEquip);
        var target = items[0];
        Refusal.Unless(target.ItemGrade < EItemGrade.eLegend);
        Refusal.Unless(items.TrueForAll(i => i.ItemID == target.ItemID && i.ItemGrade == target.ItemGrade));
        foreach (var material in items.Skip(1)) my.Inventory.DeleteItemByUID(material.ItemUID);
        target.ItemGrade++;
        target.ItemLevel = items.Max(i => i.ItemLevel);
        target.ApplyGradeAbility(Roll(target, target.ItemGrade));
        my.Inventory.UpdateItemData(target);
        answer.success = true;
    }

    /// <summary>Rerolls the item's ability of the material's grade.</summary>
    public static void ReplaceAbility(RequestScope my, NEW_ITEM_ABILITY_REQ ask, NEW_ITEM_ABILITY_ACK answer)
    {
        var (item, material) = (my.Item(ask.uidTarget, EItemType.eEquip), my.Item(ask.uidMaterial));
        var cost = Items.GetItemReleaseAbilityInfo(item.info!.EquipType, material.ItemGrade).OrRefuse(No.NotAllowed);
        Refusal.Unless(cost.MaterialID == material.ItemID && item.ItemGrade >= cost.ItemGrade);
        my.Take(cost.MaterialID, cost.MaterialCount);
        item.ApplyGradeAbility(Roll(item, cost.ItemGrade).OrRefuse(No.NotAllowed));
        my.Inventory.UpdateItemData(item);
    }

    /// <summary>Rolls abilities for an item that was made before its kind had any.</summary>
    public static void AddMissingAbilities(
        RequestScope my, ITEM_ABILITY_MIGRATION_REQ ask, ITEM_ABILITY_MIGRATION_ACK answer)
    {
        var item = my.Item(ask.itemUID, EItemType.eEquip);
        Refusal.Unless(item.gradeAbility.Count == 0 && GameInfoManager.Instance.ability.HaveItemAbility(item));
        InventoryBase.AllNewItemGradeAbility(item);
        my.Inventory.UpdateItemData(item);
        answer.itemUID = item.ItemUID;
    }
}
