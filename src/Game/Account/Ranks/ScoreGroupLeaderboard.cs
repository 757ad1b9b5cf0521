using System.Collections.Concurrent;
using Velmora.Data;

namespace Velmora.Account;

/// <summary>The leaderboards of a server that keeps its scores in a database. Thread-safe.</summary>
public sealed class ScoreGroupLeaderboard : MonoSingleton<ScoreGroupLeaderboard>
{
    const int PlacesOfBoard = 150;

    readonly ConcurrentDictionary<string, TopRankerCache> dicCache = new();

    public TopRankList GetRankData(int season, RankTableType type, int count, int knownChangeNo) =>
        dicCache.GetOrAdd($"{type}@{season}", static key => new(key, PlacesOfBoard)).GetRankData(count, knownChangeNo);

    // These are placeholders: only the top lists are kept, so a single score gets no rank.

    public RankData UpdateScore(int season, long accountUID, RankTableType type, long score) => new();
    public RankData UpdateScoreOnlyNewRecord(int season, long accountUID, RankTableType type, long score) => new();

    public RankData GetAccountRankData(int season, RankTableType type, long accountUID) =>
        new() { accountData = new() { accountUID = accountUID, exp = 1000, country = "JP" } };

    /// <summary>Stores a score, replacing the account's previous one of the season.</summary>
    public void _UpdateScoreToDB(int season, long accountUID, RankTableType type, long score)
    {
        using var connection = IDatabase.Instance.GetConnection(0);
        var row =
            new DB_LeaderboardItem { SeasonID = season, AccountUID = accountUID, BoardType = (int)type, Score = score };
        connection.MergeSP(row, DB_LeaderboardItem.SP_Merge);
    }
}
