namespace Velmora.Account;

/// <summary>The first places of one leaderboard. Whoever counts them publishes them here.</summary>
public sealed class TopRankerCache(string rankTable, int capacity)
{
    readonly ThreadSafeObject<List<RankData>> tops = new(10);

    public string rankTable { get; } = rankTable;

    public void Publish(IEnumerable<RankData> best) => tops.Change([.. best.Take(capacity)]);

    /// <summary>Who knows the present list gets its number only.</summary>
    public TopRankList GetRankData(int count, int knownChangeNo)
    {
        int changeNo = tops.ChangeNo;
        var list = tops.Current;
        return new() { changeNo = changeNo, rankData = knownChangeNo < changeNo && list.Count > 0 ? [.. list.Take(count)] : null };
    }
}
