namespace Velmora.Account;

/// <summary>A place on a leaderboard.</summary>
public sealed class RankData
{
    /// <summary>From 1 on, out of how many.</summary>
    public long rank, total;

    public double score;
    public AccountSimpleData accountData = new();

    public RankData() { }
    public RankData(long rank, long total, double score) => (this.rank, this.total, this.score) = (rank, total, score);

    public double Rate() => (double)rank / total;
}

/// <summary>The first places of a leaderboard.</summary>
public sealed class TopRankList
{
    /// <summary>Another number is another list.</summary>
    public int changeNo;

    /// <summary>None when the asker has this list already.</summary>
    public List<RankData>? rankData;
}
