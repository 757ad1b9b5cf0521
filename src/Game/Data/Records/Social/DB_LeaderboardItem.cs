namespace Velmora.Data;

/// <summary>An account's score on a board. The local store keeps none.</summary>
public sealed class DB_LeaderboardItem
{
    public const string SP_SelectAll = "P_GdLeaderBoardAccount_SEL_200101";
    public const string SP_Merge = "P_GdLeaderBoard_MER_200101";
    public const string SP_SelectAllSeason = "P_GdLeaderBoardAccount_SEL_ByBoardType_200715";

    public long AccountUID { get; set; }

    /// <summary>The number of the board's <see cref="RankTableType"/>.</summary>
    public int BoardType { get; set; }

    public int SeasonID { get; set; }
    public long Score { get; set; }
}

/// <summary>How many accounts have the same score on a board.</summary>
public sealed class DB_LeaderboardRank
{
    public const string SP_SelectAllSeason = "P_GdLeaderBoardRank_SEL_200101";

    public int BoardType { get; set; }
    public int SeasonID { get; set; }
    public long Score { get; set; }
    public int AccountCount { get; set; }
}
