using Dapper;

namespace Velmora.Server;

/// <summary>The rank game's leaderboard lists players and rivals; a hero's shows only the player's own best.</summary>
static class Leaderboards
{
    const int Places = 100;

    public readonly record struct Board(List<RankData> Top, RankData Own);

    public static void Show(RequestScope my, RANK_DATA_REQ ask, RANK_DATA_ACK answer)
    {
        Refusal.Unless(Enum.IsDefined(ask.rankType));
        var (top, own) = ask.rankType == RankTableType.RankGame ? OfRankGame(my) : OfHero(my, (EHeroType)ask.rankType);
        answer.rankType = ask.rankType;
        answer.season = GameInfoManager.GetRankSeason(ask.rankType);
        if (ask.myData) answer.myData = own;
        if (!ask.topData) return;
        int changeNo = NumberOf(top);
        if (changeNo != ask.rankChangeNo) answer.topRank = new() { changeNo = changeNo, rankData = top };
    }

    sealed record Player(long AccountUID, string NickName, string CountryCode, long AccountExp, long RankGamePoint);

    public static Board OfRankGame(RequestScope my)
    {
        var standing = my.BeginRankSeason().rankgame;
        using var connection = my.Store.GetConnection(0);
        const string Query = """
            select a.AccountUID, a.NickName, a.CountryCode, a.AccountExp, r.RankGamePoint
            from GdRankGame r join GdAccount a on a.AccountUID=r.AccountUID
            where r.RankGameSeasonNo=@season and a.NickName<>''
            """;
        var players = connection.Query<Player>(Query, new { season = standing.RankGameSeasonNo });
        var all = players.Select(player => EntryOf(player, my.Now))
            .Concat(Rivals.Standing(my.Content, my.Now))
            .OrderByDescending(r => r.score)
            .ThenByDescending(r => r.accountData.accountUID == my.AccountUID)
            .ToList();
        for (int i = 0; i < all.Count; i++)
        {
            all[i].rank = i + 1;
            all[i].total = all.Count;
        }
        // A player without a nickname is not listed, but still gets a rank.
        var own = all.Find(r => r.accountData.accountUID == my.AccountUID) ?? Unlisted(my, standing.RankGamePoint, all);
        return new([.. all.Take(Places)], own);
    }

    static RankData EntryOf(Player player, DateTime now) => new()
    {
        score = player.RankGamePoint,
        accountData = new()
        {
            accountUID = player.AccountUID, nickName = player.NickName, country = player.CountryCode,
            exp = player.AccountExp, loadTime = now,
        },
    };

    static RankData Unlisted(RequestScope my, int points, List<RankData> all)
    {
        int rank = all.Count(r => r.score > points) + 1;
        return new(rank, all.Count + 1, points) { accountData = my.Account.ToAccountSimpleData() };
    }

    static Board OfHero(RequestScope my, EHeroType type)
    {
        int best = my.Heroes.FindByHeroType(type)?.lstWorldClear.Where(c => c.DungeonType == nameof(DungeonType.WORLD))
            .Select(c => c.World * 1000 + c.ChapterNo * 100 + c.BestClearStage).DefaultIfEmpty().Max() ?? 0;
        var own = new RankData(1, 1, best) { accountData = my.Account.ToAccountSimpleData() };
        return new([own], own);
    }

    /// <summary>A positive hash of the list, so that an unchanged list is not sent again.</summary>
    static int NumberOf(List<RankData> list)
    {
        uint sum = 17;
        foreach (var place in list) sum = (sum * 31 + (uint)place.score) * 31 + (uint)place.accountData.accountUID;
        return (int)(sum % int.MaxValue) + 1;
    }
}
