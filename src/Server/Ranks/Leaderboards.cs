using Dapper;

namespace Velmora.Server;

/// <summary>The boards: on that of the rank game players and rivals stand together, those of the heroes show the player his own best.</summary>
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
        if (ask.topData && NumberOf(top) is var number && number != ask.rankChangeNo) answer.topRank = new() { changeNo = number, rankData = top };
    }

    sealed record Player(long AccountUID, string NickName, string CountryCode, long AccountExp, long RankGamePoint);

    public static Board OfRankGame(RequestScope my)
    {
        using var connection = my.Store.GetConnection(0);
        var players = connection.Query<Player>("""
            select a.AccountUID, a.NickName, a.CountryCode, a.AccountExp, r.RankGamePoint from GdRankGame r join GdAccount a on a.AccountUID=r.AccountUID
            where r.RankGameSeasonNo=@season and a.NickName<>''
            """, new { season = my.Now.GetMonthID() }).Select(p => new RankData
        {
            score = p.RankGamePoint,
            accountData = new() { accountUID = p.AccountUID, nickName = p.NickName, country = p.CountryCode, exp = p.AccountExp, loadTime = my.Now },
        });
        var all = players.Concat(Rivals.Standing(my.Content, my.Now)).OrderByDescending(r => r.score).ThenByDescending(r => r.accountData.accountUID == my.AccountUID).ToList();
        for (int i = 0; i < all.Count; i++) (all[i].rank, all[i].total) = (i + 1, all.Count);
        // Without a name the player is on no board, but still has his place.
        var own = all.Find(r => r.accountData.accountUID == my.AccountUID) ?? Unlisted(my, all);
        return new([.. all.Take(Places)], own);
    }

    static RankData Unlisted(RequestScope my, List<RankData> all)
    {
        int points = my.RankGame.rankgame.RankGamePoint;
        return new(all.Count(r => r.score > points) + 1, all.Count + 1, points) { accountData = my.Account.ToAccountSimpleData() };
    }

    static Board OfHero(RequestScope my, EHeroType type)
    {
        int best = my.Heroes.FindByHeroType(type)?.lstWorldClear.Where(c => c.DungeonType == nameof(DungeonType.WORLD))
            .Select(c => c.World * 1000 + c.ChapterNo * 100 + c.BestClearStage).DefaultIfEmpty().Max() ?? 0;
        var own = new RankData(1, 1, best) { accountData = my.Account.ToAccountSimpleData() };
        return new([own], own);
    }

    /// <summary>The same for the same list, and never 0 or less.</summary>
    static int NumberOf(List<RankData> list)
    {
        uint sum = 17;
        foreach (var place in list) sum = (sum * 31 + (uint)place.score) * 31 + (uint)place.accountData.accountUID;
        return (int)(sum % int.MaxValue) + 1;
    }
}
