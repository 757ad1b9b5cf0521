using Velmora.GameData;
using Velmora.GameData.Balance;

namespace Velmora.Data.Tests;

public class BalanceTests
{
    /// <summary>Tickets for two runs a day, in place of those for many: a typical player must feel it at once.</summary>
    [Fact]
    public void The_balance_is_judged_by_the_tables_that_it_is_given()
    {
        const int SecondsOfDay = 24 * 60 * 60;
        var tables = GameTables.Make();
        var tickets = tables.AutoRechargeItem.Single(counter => counter.itemID == Tickets.Play);
        (tickets.maxCount, tickets.rechargeSec) = (2 * ItemInfoManager.PLAY_TICKET_USE_COUNT, SecondsOfDay);

        using var context = tables.Enter();
        var player = TypicalPlayers.Begin()[0];
        player.PlayOneDay();

        Assert.Equal(2, player.Runs);
    }
}
