namespace Velmora.Data;

// Dismantling equipment, which refunds part of its upgrades.
public sealed partial class ItemInfoManager
{
    /// <summary>The most pieces that one request takes apart.</summary>
    public const int MAX_DECOMPOSE_ITEM_COUNT = 12;

    const int ScrollsOfAvatar = 100;

    /// <summary>The release materials that only avatars give, a hundred of each.</summary>
    static readonly long[] ofAvatarsOnly = [10004, 10005];

    /// <summary>The items that dismantling gives. The amount of release material is rolled at each call.</summary>
    public List<DB_Item> GetDecomposeReward(DB_Item itemData_)
    {
        var slot = itemData_.info?.EquipType ?? EEquipType.eNone;
        var grade = itemData_.ItemGrade;
        var kind = (TierOf(itemData_.info), grade);
        var rewards = new List<DB_Item>();
        void Give(long id, long count, EItemGrade ofGrade = EItemGrade.eNormal) =>
            rewards.Add(new() { ItemID = id, ItemCount = count, ItemGrade = ofGrade });

        var scroll = GetEnchantMaterial(itemData_);
        long scrolls = slot == EEquipType.eAvatar
            ? ScrollsOfAvatar
            : dicTierGradeScrollCount.GetValueOrDefault(kind)?.ScrollCount ?? 0;
        scrolls += ScrollsInLevel(itemData_);
        Give(ITEMID_GOLD, 200 * (1L << (int)grade) + GoldInLevel(itemData_));
        if (scroll is not null) Give(scroll.ID, scrolls);

        if (dicTierGradeCraftMat.TryGetValue(kind, out var materials))
            foreach (var (id, count) in materials.Of(slot))
                if (id > 0) Give(id, count, table.Find(id)?.ItemMinGrade ?? EItemGrade.eNormal);
        if (slot == EEquipType.eAvatar)
            foreach (long id in ofAvatarsOnly) Give(id, 100);
        if (GetItemReleaseAbilityInfo(slot, grade) is { } release)
            Give(release.MaterialID, Chance.Within(release.DecomposeMin, release.DecomposeMax), release.MaterialGrade);
        return rewards;
    }

    /// <summary>The items that dismantling several pieces gives: one row for each item and grade.</summary>
    public List<DB_Item> GetDecomposeReward(IEnumerable<DB_Item> pieces) => Sum(pieces.SelectMany(GetDecomposeReward));

    /// <summary>The gold and scrolls that were paid for the levels of these pieces.</summary>
    public List<DB_Item> GetLevelRefund(IEnumerable<DB_Item> pieces) =>
        Sum(pieces.Where(piece => piece.ItemLevel > 1).SelectMany(PaidForLevels));

    IEnumerable<DB_Item> PaidForLevels(DB_Item piece)
    {
        yield return new() { ItemID = ITEMID_GOLD, ItemCount = GoldInLevel(piece) };
        if (GetEnchantMaterial(piece) is { } scroll)
            yield return new() { ItemID = scroll.ID, ItemCount = ScrollsInLevel(piece) };
    }

    static List<DB_Item> Sum(IEnumerable<DB_Item> rows) =>
    [
        .. from row in rows
           group row.ItemCount by (row.ItemID, row.ItemGrade) into same
           select new DB_Item { ItemID = same.Key.ItemID, ItemGrade = same.Key.ItemGrade, ItemCount = same.Sum() },
    ];

    /// <summary>The gold and scrolls that dismantling an avatar gives, by a formula of its own.</summary>
    public void GetDecomposeRewardAvatar(DB_Item itemData_, out long gold_, out long scrollCount_)
    {
        gold_ = 0;
        scrollCount_ = 2 * ScrollsOfAvatar;
        if (itemData_.info is { EquipType: EEquipType.eAvatar }) return;
        var kind = (TierOf(itemData_.info), itemData_.info?.ItemMinGrade ?? EItemGrade.eNormal);
        scrollCount_ = (dicTierGradeScrollCount.GetValueOrDefault(kind)?.ScrollCount ?? 0) + ScrollsInLevel(itemData_);
        gold_ = 200 * (long)Math.Pow(3, (int)itemData_.ItemGrade) + GoldInLevel(itemData_);
    }

    long ScrollsInLevel(DB_Item item)
    {
        int tier = TierOf(item.info);
        int level = item.GetLevel();
        if (dicTierLevelFeed.TryGetValue((tier, level), out var feed)) return feed.TotalScroll;
        Debug.LogError(
            $"장비 강화 재료 누적 카운트를 찾을 수 없음.. ItemID : {item.ItemID}, UID : {item.ItemUID}, Tier : {tier}, Level : {level}");
        return 0;
    }

    long GoldInLevel(DB_Item item)
    {
        if (dicAccumEnchantGold.TryGetValue(item.GetLevel(), out long gold)) return gold;
        Debug.LogError(
            $"장비 강화 재료 누적 카운트를 찾을 수 없음.. ItemID : {item.ItemID}, UID : {item.ItemUID}, Level : {item.GetLevel()}");
        return 0;
    }
}
