namespace Velmora.Data;

// Levelling up equipment: each level costs gold, and scrolls of the item's slot.
public sealed partial class ItemInfoManager
{
    /// <summary>The gold that it costs to get from the first level to each other, by level.</summary>
    Dictionary<long, long> dicAccumEnchantGold = [];

    Dictionary<(int Tier, int Level), ItemFeedInfo> dicTierLevelFeed = [];
    Dictionary<(int Tier, EItemGrade Grade), ItemFeedGradeInfo> dicTierGradeScrollCount = [];

    void IndexEnchant()
    {
        var levels = table_EnchantLevel.GetCurrent();
        long GoldUpTo(long top) => levels.Where(l => l.Key >= 1 && l.Key <= top).Sum(l => (long)l.Value.Gold);
        dicAccumEnchantGold = levels.Keys.ToDictionary(top => top, GoldUpTo);
        dicTierLevelFeed = table_ItemFeed.IndexBy(feed => (feed.Tier, feed.Level));
        dicTierGradeScrollCount = table_ItemFeedGrade.IndexBy(feed => (feed.Tier, feed.Grade));
    }

    /// <summary>The tier whose costs count for an item. Those without one cost as much as the first.</summary>
    static int TierOf(ItemInfo? item) => item is null or { EquipTier: 0 } ? 1 : item.EquipTier;

    /// <summary>The scroll that levels up this item.</summary>
    public ItemInfo? GetEnchantMaterial(DB_Item data)
    {
        foreach (var enchant in table_EnchantInfo.GetCurrent().Values)
            if (enchant.EquipType == data.info?.EquipType)
            {
                if (table.Find(enchant.MaterialID) is { } material) return material;
                break;
            }
        Debug.LogError($"장비 강화 재료 아이템 정보를 찾을 수 없음. ItemID : {data.ItemID}");
        return null;
    }

    /// <summary>What the item's next level costs; the default when there is no next level.</summary>
    public (ItemInfo? material, int scrolls, int gold) GetLevelupItemInfo(DB_Item data)
    {
        if (data.info is not { EquipType: not EEquipType.eNone } info) return default;
        var material = GetEnchantMaterial(data);
        int level = data.GetLevel();
        if (level == data.maxLevel || table_EnchantLevel.Find(level + 1) is not { } next) return default;
        return dicTierLevelFeed.TryGetValue((TierOf(info), level), out var feed)
            ? (material, feed.LevelupScroll, next.Gold)
            : default;
    }

    public static bool IsLevelupMaterial(DB_Item target, DB_Item material) =>
        material.info?.ItemType == EItemType.eEquip;

    public static int GetMaterialExp(DB_Item material) => 1000;
}
