namespace Velmora.Data;

// The time reward, which builds up while the player is away.
public sealed partial class ItemInfoManager
{
    const string ScrollReward = "시간보상:스크롤", GradeUpReward = "시간보상:승급재료";
    const int SeedRange = 1_000_000_000;

    /// <summary>The reward for handing in that many time tickets; nothing for too few.</summary>
    public static List<DB_Item> CalcTimeReward(long ticketCount) =>
        CalcTimeReward(ticketCount, ZManagedRandom.currentRandom.Range(0, SeedRange));

    /// <summary>
    /// What an account's time counter is worth now. The counter gives the seed, so that the client's preview and the
    /// server's payment draw the same items.
    /// </summary>
    public static List<DB_Item> CalcTimeReward(DB_AutoRechargeItem time)
    {
        long lastClaim = time.LastChargeDate.Ticks / TimeSpan.TicksPerSecond;
        return CalcTimeReward(time.GetCount(), (int)((time.AccountUID * 7919 + lastClaim) % SeedRange));
    }

    static List<DB_Item> CalcTimeReward(long ticketCount, int seed)
    {
        if (ticketCount < TIME_REWARD_REQ_MIN_COUNT) return [];
        List<DB_Item> items = [new() { ItemID = ITEMID_GOLD, ItemCount = ticketCount * TIME_REWARD_TICKET_PER_GOLD }];
        long rolls = ticketCount / TIME_REWARD_SCROLL_TICKET_COUNT;

        // Each reward has a stream of its own: a roll that is earned
        // between preview and claim then adds items and changes none.
        using (new ZManagedRandom(seed).Use()) AddRolls(items, ScrollReward, rolls);
        using (new ZManagedRandom(seed + SeedRange).Use()) AddRolls(items, GradeUpReward, rolls / 3);
        return items;
    }

    /// <summary>Rolls the reward that many times; equal items are stacked.</summary>
    static void AddRolls(List<DB_Item> items, string rewardKey, long rolls)
    {
        if (GameInfoManager.Instance.reward.GetRewardInfo(rewardKey) is not { } reward) return;
        for (long i = 0; i < rolls; i++)
            foreach (var item in reward.GetRandomReward())
                if (items.Find(same => same.ItemID == item.ItemID) is { } held) held.ItemCount += item.ItemCount;
                else items.Add(item);
    }
}
