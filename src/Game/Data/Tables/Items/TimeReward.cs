namespace Velmora.Data;

// What players get for the time since they last came by.
public sealed partial class ItemInfoManager
{
    const string ScrollReward = "시간보상:스크롤", GradeUpReward = "시간보상:승급재료";

    /// <summary>The reward for handing in that many time tickets; nothing for too few.</summary>
    public static List<DB_Item> CalcTimeReward(long ticketCount)
    {
        if (ticketCount < TIME_REWARD_REQ_MIN_COUNT) return [];
        var items = new List<DB_Item> { new() { ItemID = ITEMID_GOLD, ItemCount = ticketCount * TIME_REWARD_TICKET_PER_GOLD } };
        long rolls = ticketCount / TIME_REWARD_SCROLL_TICKET_COUNT;
        AddRolls(items, ScrollReward, rolls);
        AddRolls(items, GradeUpReward, rolls / 3);
        return items;
    }

    /// <summary>Equal items join.</summary>
    static void AddRolls(List<DB_Item> items, string rewardKey, long rolls)
    {
        if (GameInfoManager.Instance.reward.GetRewardInfo(rewardKey) is not { } reward) return;
        for (long i = 0; i < rolls; i++)
            foreach (var item in reward.GetRandomReward())
                if (items.Find(same => same.ItemID == item.ItemID) is { } held) held.ItemCount += item.ItemCount;
                else items.Add(item);
    }
}
