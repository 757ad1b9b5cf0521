namespace Velmora.Server.Tests;

public class BotTests
{
    // Looking after each answer makes the server read the account anew. So one bot looks only in the evenings.
    [Theory]
    [InlineData(true, 6)]
    [InlineData(false, 25)]
    public void Weeks_of_play_keep_client_and_server_together(bool afterEachAnswer, int days)
    {
        using var server = new TestServer();
        var player = new TestClient(server) { RepeatsHimself = afterEachAnswer };
        var bot = new Bot(server, player, days) { IsWatchful = afterEachAnswer };
        for (int day = 0; day < days; day++)
        {
            // The month ends while he plays.
            if (day == 3) server.Now = new(2026, 5, 30, 0, 0, 0, DateTimeKind.Utc);
            bot.LiveOneDay();
            player.AssertIsUpToDate();
        }
        // A bot that stops asking would never be refused.
        Expect.AtLeast(40, player.Asked.Count, string.Join(' ', player.Asked.Select(t => t.Name)));
    }
}
