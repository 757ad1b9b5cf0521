using Dapper;

namespace Velmora.Server;

/// <summary>
/// The rank game's leaderboard: the players of a season who have a name, and the rivals. Who has the same points as
/// others stands first among them on his own board.
/// </summary>
static class RankGameBoard
{
    const int Places = 100;

    /// <summary>The player's own place. Without a name he is not listed, but still has one.</summary>
    public static RankData OwnPlace(RequestScope my)
    {
        var standing = my.BeginRankSeason().rankgame;
        var (players, better) = Count(my, standing);
        var rivals = Rivals.Standing(my.Content, my.Now).ToList();
        int betterRivals = rivals.Count(rival => rival.score > standing.RankGamePoint);
        int unlisted = IsListed(my) ? 0 : 1;
        return new(better + betterRivals + 1, players + rivals.Count + unlisted, standing.RankGamePoint)
        {
            accountData = my.Account.ToAccountSimpleData(),
        };
    }

    static bool IsListed(RequestScope my) => !string.IsNullOrEmpty(my.Account.NickName);

    /// <summary>How many players are listed, and how many of them have more points.</summary>
    static (long All, long Better) Count(RequestScope my, DB_AccountRankGame standing)
    {
        const string Query = """
            select coalesce(sum(Players), 0), coalesce(sum(Players) filter (where RankGamePoint>@RankGamePoint), 0)
            from GdRankCount where RankGameSeasonNo=@RankGameSeasonNo
            """;
        using var connection = my.Store.GetConnection(0);
        return connection.QuerySingle<(long, long)>(Query, standing);
    }

    /// <summary>The first places of the board.</summary>
    public static List<RankData> Top(RequestScope my, RankData own)
    {
        var listed = Others(my).Concat(Rivals.Standing(my.Content, my.Now));
        if (IsListed(my)) listed = listed.Prepend(own);
        List<RankData> top = [.. listed.OrderByDescending(place => place.score).Take(Places)];
        long total = IsListed(my) ? own.total : own.total - 1;
        foreach (var (index, place) in top.Index())
        {
            place.rank = index + 1;
            place.total = total;
        }
        return top;
    }

    sealed record Player(long AccountUID, string NickName, string CountryCode, long AccountExp, long RankGamePoint);

    /// <summary>The best of the other players, in order.</summary>
    static IEnumerable<RankData> Others(RequestScope my)
    {
        const string Query = """
            select a.AccountUID, a.NickName, a.CountryCode, a.AccountExp, p.RankGamePoint
            from GdRankPlace p join GdAccount a using (AccountUID)
            where p.RankGameSeasonNo=@season and p.AccountUID<>@me
            order by p.RankGamePoint desc, p.AccountUID limit @Places
            """;
        using var connection = my.Store.GetConnection(0);
        var values = new { season = my.BeginRankSeason().rankgame.RankGameSeasonNo, me = my.AccountUID, Places };
        return connection.Query<Player>(Query, values).Select(player => PlaceOf(player, my.Now));
    }

    static RankData PlaceOf(Player player, DateTime now) => new()
    {
        score = player.RankGamePoint,
        accountData = new()
        {
            accountUID = player.AccountUID, nickName = player.NickName, country = player.CountryCode,
            exp = player.AccountExp, loadTime = now,
        },
    };
}
