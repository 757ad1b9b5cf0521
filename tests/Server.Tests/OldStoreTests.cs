using Dapper;

namespace Velmora.Server.Tests;

public class OldStoreTests
{
    const string Latest = "Store-1.0.0-seasons.sqlite";

    // The bots whose stores these are had begun a run when they stopped.
    [Theory]
    [InlineData("Store-1.0.0.sqlite", 1, 7)]
    [InlineData("Store-1.0.0-names.sqlite", 2, 7)]
    [InlineData(Latest, 2, 8)]
    public void Whoever_played_an_earlier_release_plays_on(string store, int stage, int talents)
    {
        using var server = new TestServer { Now = new(2026, 5, 23, 12, 0, 0, DateTimeKind.Utc) };
        var player = TakeOver(server, store);
        Assert.Equal("Bot1001", player.Copy.account.dbAccount.NickName);
        Assert.Equal(talents, player.Copy.account.ability.abilities.Count);
        Assert.Equal(stage, player.Copy.playData.stage);
        player.Win().Good();
        new Bot(server, player, seed: 1).LiveOneDay();
        player.AssertIsUpToDate();
    }

    [Fact]
    public void What_was_won_with_a_clock_ahead_waits_for_its_month()
    {
        using var server = new TestServer { Now = new(2026, 6, 23, 12, 0, 0, DateTimeKind.Utc) };
        var account = TakeOver(server, Latest).Copy.account;
        Assert.Equal(1100, account.rankGameData.rankgame.RankGamePoint);
        Assert.Equal(457, account.battlePass.dbBattlePass.KillCount);
    }

    /// <summary>Signs in to the account of the bot whose store it is.</summary>
    static TestClient TakeOver(TestServer server, string store)
    {
        server.TakeOver(store);
        var player = server.SignInNewPlayer();
        // Nobody has the bot's device any more, so the new player's leads to the bot's account from now on.
        using (var connection = new SingleDBVelmora(server.Folder).GetConnection(0))
            connection.Execute("update GdIdentity set AccountUID=1001");
        player.SignIn();
        return player;
    }

    // ---- the next store ----

    static readonly string? newStore = Environment.GetEnvironmentVariable("NEW_STORE");

    sealed class ByHandAttribute : FactAttribute
    {
        public ByHandAttribute() => Skip = newStore is null ? "Only by hand, with NEW_STORE" : null;
    }

    /// <summary>
    /// Makes such a store with the present release, for this test and its namesake in Game.Tests:
    /// NEW_STORE=Store-1.1.0.sqlite dotnet test tests/Server.Tests -c Release --filter OldStore
    /// </summary>
    [ByHand]
    public void A_bot_leaves_its_store()
    {
        using var server = new TestServer();
        var player = server.SignInNewPlayer();
        var bot = new Bot(server, player, seed: 1);
        bot.LiveOneDay();
        // With a clock that is ahead for a day, there is a season in every table.
        server.Now = server.Now.AddMonths(1);
        bot.LiveOneDay();
        server.Now = server.Now.AddMonths(-1);
        player.SignIn();
        player.Begin().Fight();
        player.GoOn().Good();
        server.Keep(newStore!);
    }
}
