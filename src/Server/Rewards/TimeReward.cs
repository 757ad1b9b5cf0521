/*
 * Trades the tickets gathered on a recharging counter for items, and refuses when they are too
 * few.
 */
namespace Velmora.Server;

/// <summary>Pays the time reward, which grows while the player is away.</summary>
static class TimeReward
{
    public static void Take(RequestScope my, TIME_REWARD_REQ ask, TIME_REWARD_ACK answer)
    {
        var time = my.Inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.TIME_REWARD_TICKET_ID).OrRefuse();
        // Read before UseAll, because the negated count is passed to the store afterwards.
        long tickets = time.GetCount();
        Refusal.Unless(tickets >= ItemInfoManager.TIME_REWARD_REQ_MIN_COUNT, No.NotEnough);
        Refusal.Unless(!ask.ads || my.Options.Ads);
        var reward = ItemInfoManager.CalcTimeReward(time);
        time.UseAll();
        my.Store.UpdateAutoRechargeItem(time, 0, -tickets);
        // A request with ads doubles each amount: 50 becomes 100.
        foreach (var item in reward) my.Give(item.ItemID, item.ItemCount * (ask.ads ? 2 : 1), item.ItemGrade);
    }
}
