namespace Velmora.Server;

/// <summary>The rank game's leaderboard lists players and rivals; a hero's shows only the player's own best.</summary>
static class Leaderboards
{
    public static void Show(RequestScope my, RANK_DATA_REQ ask, RANK_DATA_ACK answer)
    {
        Refusal.Unless(Enum.IsDefined(ask.rankType));
        bool isRankGame = ask.rankType == RankTableType.RankGame;
        var own = isRankGame ? RankGameBoard.OwnPlace(my) : OwnBest(my, (EHeroType)ask.rankType);
        answer.rankType = ask.rankType;
        answer.season = GameInfoManager.GetRankSeason(ask.rankType);
        if (ask.myData) answer.myData = own;
        if (!ask.topData) return;
        var top = isRankGame ? RankGameBoard.Top(my, own) : [own];
        int changeNo = NumberOf(top);
        if (changeNo != ask.rankChangeNo) answer.topRank = new() { changeNo = changeNo, rankData = top };
    }

    static RankData OwnBest(RequestScope my, EHeroType type)
    {
        int best = my.Heroes.FindByHeroType(type)?.lstWorldClear
            .Where(clear => clear.DungeonType == nameof(DungeonType.WORLD))
            .Select(clear => new FurthestStage(clear.Chapter, clear.BestClearStage).Score)
            .DefaultIfEmpty().Max() ?? 0;
        return new(1, 1, best) { accountData = my.Account.ToAccountSimpleData() };
    }

    /// <summary>A positive hash of the list, so that an unchanged list is not sent again.</summary>
    static int NumberOf(List<RankData> list)
    {
        uint sum = 17;
        foreach (var place in list) sum = (sum * 31 + (uint)place.score) * 31 + (uint)place.accountData.accountUID;
        return (int)(sum % int.MaxValue) + 1;
    }
}
