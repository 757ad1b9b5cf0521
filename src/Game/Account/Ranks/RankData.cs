using Velmora.Data;

namespace Velmora.Account;

/// <summary>A place on a leaderboard.</summary>
public sealed class RankData
{
    /// <summary>The rank, counted from 1, and the number of entries.</summary>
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
    /// <summary>A number that changes whenever the list does.</summary>
    public int changeNo;

    /// <summary>The places; null when the client has this list already.</summary>
    public List<RankData>? rankData;
}
