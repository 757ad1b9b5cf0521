namespace Velmora.Server;

/// <summary>The abilities that each grade adds to a piece of equipment. They are rolled, and can be replaced.</summary>
static class GradeAbilities
{
    /// <summary>
    /// How often another ability is rolled. When so many rolls all bring the old one again, there is no other.
    /// </summary>
    const int MostRolls = 50;

    public static ItemGradeAbilityData? Roll(DB_Item item, EItemGrade grade)
    {
        var info = item.info!;
        var abilities = GameInfoManager.Instance.ability;
        return abilities.RandomItemGradeAbility(
            item.ItemID, info.EquipCharacter, info.EquipType, grade, item.gradeAbility);
    }

    /// <summary>The better one of two rolls.</summary>
    public static ItemGradeAbilityData? RollTwice(DB_Item item, EItemGrade grade) =>
        Better(item, Roll(item, grade), Roll(item, grade));

    static ItemGradeAbilityData? Better(DB_Item item, ItemGradeAbilityData? one, ItemGradeAbilityData? other)
    {
        if (one is null || other is null) return one ?? other;
        var abilities = GameInfoManager.Instance.ability;
        return abilities.WorthOf(one, item.info!) >= abilities.WorthOf(other, item.info!) ? one : other;
    }

    /// <summary>Replaces the item's ability of the material's grade by another one.</summary>
    public static void Replace(RequestScope my, NEW_ITEM_ABILITY_REQ ask, NEW_ITEM_ABILITY_ACK answer)
    {
        var item = my.Item(ask.uidTarget, EItemType.eEquip);
        var material = my.Item(ask.uidMaterial);
        var cost = GameInfoManager.Instance.item.GetItemReleaseAbilityInfo(item.info!.EquipType, material.ItemGrade)
            .OrRefuse(No.NotAllowed);
        Refusal.Unless(cost.MaterialID == material.ItemID);
        Refusal.Unless(item.ItemGrade >= cost.ItemGrade);
        my.Take(cost.MaterialID, cost.MaterialCount);
        item.ApplyGradeAbility(RollAnother(item, cost.ItemGrade).OrRefuse(No.NotAllowed));
        my.Inventory.UpdateItemData(item);
    }

    static ItemGradeAbilityData? RollAnother(DB_Item item, EItemGrade grade)
    {
        string? old = item.GetGradeAbility(grade)?.DB_String;
        for (int i = 0; i < MostRolls; i++)
            if (Roll(item, grade) is { } another && another.DB_String != old) return another;
        return null;
    }

    /// <summary>Rolls abilities for an item that was made before its kind had any.</summary>
    public static void AddMissing(
        RequestScope my, ITEM_ABILITY_MIGRATION_REQ ask, ITEM_ABILITY_MIGRATION_ACK answer)
    {
        var item = my.Item(ask.itemUID, EItemType.eEquip);
        Refusal.Unless(item.gradeAbility.Count == 0);
        Refusal.Unless(GameInfoManager.Instance.ability.HaveItemAbility(item));
        InventoryBase.AllNewItemGradeAbility(item);
        my.Inventory.UpdateItemData(item);
        answer.itemUID = item.ItemUID;
    }
}
