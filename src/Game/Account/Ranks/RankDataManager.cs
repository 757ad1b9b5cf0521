using Velmora.Data;

namespace Velmora.Account;

/// <summary>
/// The client's leaderboard cache. Screens may ask at any time; the server is asked at most once a minute.
/// </summary>
public sealed class RankDataManager
{
    static readonly TimeSpan betweenRequests = TimeSpan.FromMinutes(1);

    public sealed class RankCache
    {
        public RankTableType rankType;
        public int seaon;
        public TopRankList? topRank;

        /// <summary>The player's own place on the board.</summary>
        public RankData? myRank;

        public DateTime lastUpdate;
    }

    readonly Dictionary<RankTableType, RankCache> dicTables = [];
    readonly Dictionary<RankTableType, ZDataFlag> dicTablesChange = [];

    /// <summary>The latest season that the server has named; 0 = none yet.</summary>
    public int monthRankSeason { get; private set; }

    public RankCache? GetRankData(RankTableType type) => dicTables.GetValueOrDefault(type);
    public RankData? GetMyRankData(RankTableType type) => GetRankData(type)?.myRank;

    /// <summary>The leaderboard's change flag, raised by every answer.</summary>
    public ZDataFlag GetDataFlag(RankTableType type) =>
        dicTablesChange.TryGetValue(type, out var flag) ? flag : dicTablesChange[type] = new();

    /// <summary>Sends the request for a leaderboard, with the cached list's change number (-1 = none).</summary>
    public Action<RankTableType, int>? SendRequest { get; set; }

    /// <summary>
    /// Asks for an update, at most once a minute. If no answer comes, the next try waits two minutes.
    /// </summary>
    public void RequestNewRankData(RankTableType type)
    {
        var now = LocalDateTime.UtcNow;
        if (GetRankData(type) is not { } board)
            dicTables[type] = board = new() { rankType = type, seaon = GameInfoManager.GetRankSeason(type) };
        // The difference counts in both directions, since the device's clock may have been set back.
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
            board.seaon = season;
            board.lastUpdate = LocalDateTime.UtcNow;
        }
        board.myRank = myData ?? board.myRank;
        // The client's own profile is newer than the leaderboard's copy.
        if (board.myRank is { } mine)
            mine.accountData = GameDataManager.Instance.data.account.dbAccount.ToAccountSimpleData();
        GetDataFlag(type).Dirty();
    }

    /// <summary>Clears the cache, for a change of account.</summary>
    public void Clear()
    {
        dicTables.Clear();
        foreach (var flag in dicTablesChange.Values) flag.Dirty();
    }
}
