namespace Velmora.Server.Tests;

public class BotTests
{
    [Fact]
    public void Weeks_of_play_keep_client_and_server_together()
    {
        using var server = new TestServer();
        var player = new TestClient(server);
        var bot = new Bot(server, player, 1) { IsWatchful = true };
        for (int day = 0; day < 8; day++)
        {
            if (day == 4) server.Now = new(2026, 5, 30, 0, 0, 0, DateTimeKind.Utc);      // the month ends while he plays
            bot.LiveOneDay();
        }
        // A bot that stops asking would never be refused.
        Assert.True(player.Asked.Count >= 35, string.Join(' ', player.Asked.Select(t => t.Name)));
    }
}
