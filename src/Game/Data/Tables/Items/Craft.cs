namespace Velmora.Data;

// Crafting items and raising their grades.
public sealed partial class ItemInfoManager
{
    Dictionary<(long ItemID, EItemGrade Grade), CraftInfo> dicCraft = [];
    Dictionary<(int Tier, EItemGrade Grade), CraftMaterialInfo> dicTierGradeCraftMat = [];
    Dictionary<(int Tier, EItemGrade Grade), CraftAssistInfo> dicCraftAssist = [];
    HashSet<long> listGradeUpAssistItem = [];

    void IndexCraft()
    {
        dicTierGradeCraftMat = table_ItemCraftMat.IndexBy(m => (m.EquipTier, m.ItemGrade));
        dicCraftAssist = table_ItemCraftAssist.IndexBy(a => (a.EquipTier, a.ItemGrade));
        var assistIDs = dicCraftAssist.Values.SelectMany(a => new[] { a.WeaponAssistID, a.ArmorAssistID });
        listGradeUpAssistItem = [.. assistIDs.Where(id => table.Find(id) is not null)];
        // An item may have several recipes: the first is used to raise its grade.
        dicCraft = [];
        foreach (var craft in table_Craft.GetCurrent().Values)
            dicCraft.TryAdd((craft.Give_ItemID, craft.Give_ItemGrade), craft);
    }

    public bool IsEnableGradeUp(DB_Item itemData_) => dicCraft.ContainsKey((itemData_.ItemID, itemData_.ItemGrade + 1));

    /// <summary>The recipe for the item's next grade.</summary>
    public CraftInfo? GetCraftInfo(DB_Item itemData_)
    {
        if (dicCraft.TryGetValue((itemData_.ItemID, itemData_.ItemGrade + 1), out var craft)) return craft;
        Debug.LogError($"not found craft Data. ItemID : {itemData_.ItemID}, Grade : {itemData_.ItemGrade + 1}");
        return null;
    }

    public CraftAssistInfo? GetCraftAssistInfo(DB_Item itemData_)
    {
        if (FindAssist(itemData_) is { } assist) return assist;
        Debug.LogError($"not found craft AssistInfoInfo. ItemID : {itemData_.ItemID}, "
            + $"Tier : {itemData_.info?.EquipTier}, Grade : {itemData_.ItemGrade}");
        return null;
    }

    /// <summary>The assist item for the next grade of a weapon or armour; null for all else.</summary>
    public CraftAssistInfo? GetGradeUpAssistInfo(DB_Item equipItem_) =>
        equipItem_.info is { } info && (info.EquipType.IsWeapon() || info.EquipType.IsArmor())
            ? FindAssist(equipItem_)
            : null;

    /// <summary>The assist item that the item's next grade can take, and how many; none if it takes none.</summary>
    public (long ItemID, long Count)? GetGradeUpAssist(DB_Item item)
    {
        if (GetGradeUpAssistInfo(item) is not { } row) return null;
        var (id, count) = item.info!.EquipType.IsWeapon()
            ? (row.WeaponAssistID, row.WeaponAssistCount)
            : (row.ArmorAssistID, row.ArmorAssistCount);
        return id > 0 && count > 0 ? (id, count) : null;
    }

    CraftAssistInfo? FindAssist(DB_Item item) =>
        dicCraftAssist.GetValueOrDefault((item.info?.EquipTier ?? 0, item.ItemGrade));

    public bool IsGradeUpAssistItem(long itemID_) => listGradeUpAssistItem.Contains(itemID_);
}
