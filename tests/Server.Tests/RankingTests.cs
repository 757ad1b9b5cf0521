namespace Velmora.Server.Tests;

public sealed class RankingTests : IDisposable
{
    readonly TestServer server = new(allowCheats: true) { Now = new(2026, 5, 31, 12, 0, 0, DateTimeKind.Utc) };

    public void Dispose() => server.Dispose();

    static string? Name(TestClient player, string name) =>
        player.Ask<REGISTER_NICKNAME_ACK>(new REGISTER_NICKNAME_REQ { NickName = name }).errorDesc;

    static void Win(TestClient player)
    {
        player.Begin(DungeonType.RANKGAME);
        var told = player.Win().Good().rank!;
        var (_, own) = Board(player);
        Assert.Equal((own.rank, own.total, own.score), (told.rank, told.total, told.score));
    }

    static (List<RankData> Top, RankData Own) Board(TestClient player)
    {
        var answer = player.Ask<RANK_DATA_ACK>(
            new RANK_DATA_REQ { rankType = RankTableType.RankGame, rankChangeNo = -1 }).Good();
        return (answer.topRank!.rankData!, answer.myData!);
    }

    /// <summary>Checks a player's board, and returns the players on it with their points.</summary>
    static string PlayersOn(TestClient player)
    {
        var (top, own) = Board(player);
        Assert.Equal(top.OrderByDescending(place => place.score), top);
        Assert.Equal(Enumerable.Range(1, top.Count), top.Select(place => (int)place.rank));
        Assert.All(top, place => Assert.Equal(top.Count, place.total));

        // The player stands before all others with the same points, also if he is not listed.
        bool isListed = top.Exists(place => place.accountData.accountUID == player.Way.AccountUID);
        Assert.Equal(player.Copy.account.dbAccount.NickName != "", isListed);
        Assert.Equal(top.Count(place => place.score > own.score) + 1, own.rank);
        Assert.Equal(top.Count + (isListed ? 0 : 1), own.total);
        if (isListed) Assert.Equal(player.Way.AccountUID, top[(int)own.rank - 1].accountData.accountUID);

        const int LastRival = 50;
        return string.Join(' ', top.Where(place => place.accountData.accountUID > LastRival)
            .Select(place => $"{place.accountData.nickName}:{place.score}"));
    }

    [Fact]
    public void The_ladder_follows_names_games_seasons_and_restarts()
    {
        var (mara, tobin, zef) = (server.SignInNewPlayer(), server.SignInNewPlayer(), server.SignInNewPlayer());
        Win(tobin);
        Assert.Equal("", PlayersOn(mara));
        Assert.Null(Name(mara, "Mara"));
        Assert.Null(Name(tobin, "Tobin"));
        Assert.Null(Name(zef, "Zef"));
        Assert.NotNull(Name(zef, "Zefania"));
        Assert.Equal("Tobin:1100 Mara:1000 Zef:1000", PlayersOn(mara));
        Assert.Equal("Tobin:1100 Zef:1000 Mara:1000", PlayersOn(zef));
        Win(mara);
        Assert.Equal("Mara:1100 Tobin:1100 Zef:1000", PlayersOn(zef));

        server.Now = server.Now.AddDays(1);
        server.Restart();
        foreach (var player in new[] { zef, tobin }) player.SignIn();
        Win(zef);
        Assert.Equal("Zef:1100 Tobin:1000", PlayersOn(tobin));
        zef.Cheat("Velmora_ResetAccount");
        Assert.Equal("Tobin:1000", PlayersOn(tobin));
    }

    [Fact]
    public void Players_of_an_earlier_release_keep_their_places_and_names()
    {
        server.TakeOver("Store-1.0.0.sqlite");
        var player = server.SignInNewPlayer();
        Assert.Equal("Bot1001:1200", PlayersOn(player));
        Assert.Equal("Server:NameTaken", Name(player, "bOT1001"));
    }
}
