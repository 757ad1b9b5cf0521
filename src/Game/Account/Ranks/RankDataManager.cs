using Velmora.Data;

namespace Velmora.Account;

/// <summary>What the server last said of each leaderboard. Screens ask for news as often as they like; the server is asked once a minute at most.</summary>
public sealed class RankDataManager
{
    static readonly TimeSpan betweenRequests = TimeSpan.FromMinutes(1);

    public sealed class RankCache
    {
        public RankTableType rankType;
        public int seaon;
        public TopRankList? topRank;

        /// <summary>The player's own place.</summary>
        public RankData? myRank;

        public DateTime lastUpdate;
    }

    readonly Dictionary<RankTableType, RankCache> dicTables = [];
    readonly Dictionary<RankTableType, ZDataFlag> dicTablesChange = [];

    /// <summary>The latest season that the server has spoken of; 0 = none yet.</summary>
    public int monthRankSeason { get; private set; }

    public RankCache? GetRankData(RankTableType type) => dicTables.GetValueOrDefault(type);
    public RankData? GetMyRankData(RankTableType type) => GetRankData(type)?.myRank;

    /// <summary>Grows with every answer about the board.</summary>
    public ZDataFlag GetDataFlag(RankTableType type) => dicTablesChange.TryGetValue(type, out var flag) ? flag : dicTablesChange[type] = new();

    /// <summary>Asks the server for a board. Beside it stands the number of the list that is known already, -1 = none.</summary>
    public Action<RankTableType, int>? SendRequest { get; set; }

    /// <summary>Asks for news, unless that was done just now. Without an answer the next question waits for two minutes.</summary>
    public void RequestNewRankData(RankTableType type)
    {
        var now = LocalDateTime.UtcNow;
        if (GetRankData(type) is not { } board) dicTables[type] = board = new() { rankType = type, seaon = GameInfoManager.GetRankSeason(type) };
        // In both directions: the device's clock may have been set back.
        if ((now - board.lastUpdate).Duration() <= betweenRequests) return;
        board.lastUpdate = now + betweenRequests;
        SendRequest?.Invoke(type, board.topRank?.changeNo ?? -1);
    }

    public void Merge(RankTableType type, int season, TopRankList? topRank, RankData? myData)
    {
        monthRankSeason = Math.Max(monthRankSeason, season);
        if (GetRankData(type) is not { } board) dicTables[type] = board = new() { rankType = type, seaon = season };
        if (topRank is not null)
        {
            if (board.topRank?.changeNo != topRank.changeNo) board.topRank = topRank;
            board.lastUpdate = LocalDateTime.UtcNow;
        }
        board.myRank = myData ?? board.myRank;
        // The player knows best who he is.
        if (board.myRank is { } mine) mine.accountData = GameDataManager.Instance.data.account.dbAccount.ToAccountSimpleData();
        GetDataFlag(type).Dirty();
    }

    /// <summary>Forgets all boards: they show the places of another account.</summary>
    public void Clear()
    {
        dicTables.Clear();
        foreach (var flag in dicTablesChange.Values) flag.Dirty();
    }
}
