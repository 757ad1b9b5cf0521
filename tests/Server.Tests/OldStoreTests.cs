using Dapper;

namespace Velmora.Server.Tests;

public class OldStoreTests
{
    // The bots whose stores these are had begun a run when they stopped.
    [Theory]
    [InlineData("Store-1.0.0.sqlite", 1)]
    [InlineData("Store-1.0.0-names.sqlite", 2)]
    public void Whoever_played_an_earlier_release_plays_on(string store, int stage)
    {
        using var server = new TestServer { Now = new(2026, 5, 23, 12, 0, 0, DateTimeKind.Utc) };
        server.TakeOver(store);
        var player = server.SignInNewPlayer();
        // Nobody has the bot's device any more, so the new player's leads to the bot's account from now on.
        using (var connection = new SingleDBVelmora(server.Folder).GetConnection(0))
            connection.Execute("update GdIdentity set AccountUID=1001");
        player.SignIn();

        Assert.Equal("Bot1001", player.Copy.account.dbAccount.NickName);
        Assert.Equal(7, player.Copy.account.ability.abilities.Count);
        Assert.Equal(stage, player.Copy.playData.stage);
        player.Win().Good();
        new Bot(server, player, seed: 1).LiveOneDay();
        player.AssertIsUpToDate();
    }
}
