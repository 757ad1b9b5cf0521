namespace Velmora.Data;

/// <summary>A reward, rolled from its sub-rows.</summary>
public sealed class RewardInfo : GameInfoBase
{
    const int DeepestNesting = 8;

    /// <summary>The name by which rules and screens find the reward; empty = it is found by its id only.</summary>
    public string StringKey = "";

    public ERewardType Type;

    /// <summary>Equipment below the player's tier may be exchanged for better.</summary>
    public bool EquipTierCompensate;

    public string IconPath = "";
    public EItemGrade Grade = EItemGrade.eEnd;

    /// <summary>The cached lottery of the sub-rows; rebuilt when the visible rows change.</summary>
    sealed record Odds(List<RewardSubInfo> Of, Lottery<RewardSubInfo> Lottery);
    Odds? odds;

    public string nameKey => field ??= $"{ID}_Name";
    public string descKey => field ??= $"{ID}_Desc";

    public List<RewardSubInfo>? GetSubInfos() => GameInfoManager.Instance.reward.subTable.FindByOwner(ID);

    public List<DB_Item> GetRandomReward()
    {
        var items = new List<DB_Item>();
        Draw(items);
        return items;
    }

    /// <summary>
    /// Rolls the reward. Equipment below the least tier is exchanged for some of its slot between the two tiers.
    /// </summary>
    public List<DB_Item> GetRandomReward(int minTier_, int compensateMaxTier_)
    {
        var items = GetRandomReward();
        if (!EquipTierCompensate || minTier_ <= 0 || compensateMaxTier_ <= 0) return items;
        for (int i = 0; i < items.Count; i++)
        {
            if (items[i].info is not { ItemType: EItemType.eEquip, EquipTier: not 0 } info
                || info.EquipTier >= minTier_)
                continue;
            int tier = Chance.Within(minTier_, compensateMaxTier_);
            if (GameInfoManager.Instance.item.GetEquipInfo(tier, info.EquipType)?.RandomSelect() is { } better)
                items[i] = RewardSubInfo.MakeItem(better.ID, items[i].ItemCount, items[i].ItemGrade);
        }
        return items;
    }

    /// <summary>The items on a roulette, the winner first; null for a reward that is no random pick.</summary>
    public List<DB_Item>? MakeRouletteRewards(int count)
    {
        if (Type != ERewardType.eRandomPick) return null;
        var items = new List<DB_Item>();
        if (PickOne() is not { } winner)
        {
            LogNothingPicked();
            return items;
        }
        winner.GetRewardItemData(items);
        var subs = GetSubInfos()!;
        var others = subs.Count < count
            ? Enumerable.Range(0, count - 1).Select(i => subs[i % subs.Count])
            : subs.Where(sub => sub != winner).Take(count - 1);
        foreach (var other in others) other.GetRewardItemData(items);
        return items;
    }

    /// <summary>Rolls the reward once into the list. Client and server must take the same random numbers.</summary>
    /// <param name="nesting">The depth within other rewards, to detect cycles.</param>
    internal void Draw(List<DB_Item> items, int nesting = 0)
    {
        if (nesting > DeepestNesting)
        {
            Debug.LogError($"reward.json: row {ID} \"{StringKey}\" contains itself");
            return;
        }
        if (Type == ERewardType.eRandomPick)
        {
            int before = items.Count;
            if (PickOne() is { } winner) winner.GetRewardItemData(items, nesting);
            if (items.Count == before) LogNothingPicked();
        }
        else if (Type == ERewardType.eNormal && GetSubInfos() is { } subs)
        {
            foreach (var sub in subs)
                if (ZManagedRandom.currentRandom.Range(0f, 1f) < sub.Drop_Rate) sub.GetRewardItemData(items, nesting);
        }
    }

    /// <summary>Makes what all draws share. That takes too long for the frame in which a foe dies.</summary>
    internal void Prepare()
    {
        if (GetSubInfos() is not { } subs) return;
        if (Type == ERewardType.eRandomPick) LotteryOf(subs);
        foreach (var sub in subs) _ = sub.listRuleRewardItem;
    }

    RewardSubInfo? PickOne() =>
        GetSubInfos() is { } subs && LotteryOf(subs).Decision(out var winner) ? winner : null;

    Lottery<RewardSubInfo> LotteryOf(List<RewardSubInfo> subs)
    {
        var current = odds;
        if (current?.Of != subs)
        {
            // One draw removes nothing, so the same lottery serves every draw on every thread.
            current = new(subs, new(Lottery<RewardSubInfo>.Option.eSumTotalProb));
            foreach (var sub in subs) current.Lottery.AddCase(sub, sub.RandomPick_Ratio);
            odds = current;
        }
        return current.Lottery;
    }

    void LogNothingPicked() => Debug.LogFormat("RandomPick error!!!! : {0} {1}", ID, StringKey);
}
