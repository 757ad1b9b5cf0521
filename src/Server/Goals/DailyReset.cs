namespace Velmora.Server;

/// <summary>
/// Begins a new day for the player: daily quests and the bingo board start afresh. Every rule that counts or pays them
/// does so first, since its request may come before the client asks for the new day.
/// </summary>
static class DailyReset
{
    /// <summary>
    /// Answers the client's request for a new day, which it sends as soon as one of the two daily counters is full.
    /// </summary>
    public static void Reset(RequestScope my, RESET_DAILY_DATA_REQ ask, RESET_DAILY_DATA_ACK answer) => my.BeginDay();

    /// <summary>Resets the daily quests and the bingo board, each when its daily counter has refilled.</summary>
    /// <returns>The goals of today.</returns>
    public static AccountAchieve BeginDay(this RequestScope my)
    {
        if (Spend(my, ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST)) DailyQuests.Reset(my);
        if (Spend(my, ItemInfoManager.AUTO_RECHARGE_ID_BINGO_RESET_ENABLE)) Bingo.DealBoard(my);
        return my.StoredGoals;
    }

    static bool Spend(RequestScope my, long id)
    {
        if (my.Inventory.FindAutoRechargeItem(id) is not { } counter || counter.GetCount() is not (> 0 and var count))
            return false;
        counter.UseAll();
        my.Store.UpdateAutoRechargeItem(counter, 0, -count);
        return true;
    }
}
