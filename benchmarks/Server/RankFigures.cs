using Dapper;
using Microsoft.Data.Sqlite;
using Velmora.Data;
using Velmora.Server.Tests;

namespace Velmora.Benchmarks;

/// <summary>Measures the ranking with many players in its season.</summary>
static class RankFigures
{
    const int Players = 100_000;

    /// <summary>Makes players with names and different points, all of the server's present season.</summary>
    const string MakePlayers = """
        create temp table Player as
            with recursive n(i) as (select 1 union all select i+1 from n where i<@Players) select 1000000+i id from n;
        insert into GdAccount (AccountUID, LastLoginTime, RegDate, AccountExp, NickName, CountryCode)
            select id, @now, @now, id, 'P'||id, 'kr' from Player;
        insert into GdRankGame (AccountUID, RankGameSeasonNo, RankGamePoint)
            select id, @season, 1000+id%30*100 from Player;
        """;

    public static Figure Request()
    {
        using var server = new TestServer();
        var player = server.SignInNewPlayer();
        using (var store = new SqliteConnection($"Data Source={SingleDBVelmora.FileIn(server.Folder)}"))
            store.Execute(MakePlayers, new { Players, now = server.Now, season = server.Now.GetMonthID() });
        // The next start lists their names.
        server.Restart();
        player.SignIn();
        var look = new RANK_DATA_REQ { rankType = RankTableType.RankGame, rankChangeNo = -1 };
        return new("ranks.request", Figure.MedianTime(200, () => player.Ask<RANK_DATA_ACK>(look).Good()), "ms");
    }
}
