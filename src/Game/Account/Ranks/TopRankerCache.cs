namespace Velmora.Account;

/// <summary>A thread-safe cache of one leaderboard's top entries.</summary>
public sealed class TopRankerCache(string rankTable, int capacity)
{
    readonly ThreadSafeObject<List<RankData>> tops = new(10);

    public string rankTable { get; } = rankTable;

    public void Publish(IEnumerable<RankData> best) => tops.Change([.. best.Take(capacity)]);

    /// <summary>The first places. A caller that has the current list gets only its change number.</summary>
    public TopRankList GetRankData(int count, int knownChangeNo)
    {
        int changeNo = tops.ChangeNo;
        var list = tops.Current;
        return new()
        {
            changeNo = changeNo, rankData = knownChangeNo < changeNo && list.Count > 0 ? [.. list.Take(count)] : null,
        };
    }
}
