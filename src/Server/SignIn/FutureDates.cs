namespace Velmora.Server;

/// <summary>
/// Corrects dates that a clock ahead has left on an account. A single start with it, set right again later, would
/// otherwise stop what waits for them. Seasons need no correction: each goes on when the clock shows its month again.
/// </summary>
static class FutureDates
{
    public static void Correct(RequestScope my)
    {
        foreach (var counter in my.Inventory.autoRechargeItems)
            if (counter.ReturnToToday()) my.Store.UpdateAutoRechargeItem(counter, 0, 0);
        TimeRewardBoxes.MoveUp(my);
        Bingo.ShortenCooldowns(my);
    }
}
