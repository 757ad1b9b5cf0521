namespace Velmora.Server;

/// <summary>
/// Corrects what a clock far ahead has left on an account. A single start with it, set right again later, would
/// otherwise stop all that goes by the calendar until that date.
/// </summary>
static class FutureDates
{
    public static void Correct(RequestScope my)
    {
        foreach (var counter in my.Inventory.autoRechargeItems)
            if (counter.ReturnToToday()) my.Store.UpdateAutoRechargeItem(counter, 0, 0);
        TimeRewardBoxes.MoveUp(my);

        // Before the game's first season it is this clock that is wrong, as after a battery has run out.
        if (my.Now < my.Content.battlePassStartTime) return;
        BattlePass.ReturnFromFuture(my);
        my.BeginRankSeason().ReturnFromFuture();
    }
}
