namespace Velmora.Data;

/// <summary>The account's points in the rank game.</summary>
[Table("GdRankGame")]
public sealed class DB_AccountRankGame
{
    public const int MIN_SCORE = 1000;

    /// <summary>
    /// The points that a change of season costs, and the highest <see cref="RankGameMaxPoint"/> that is left after it.
    /// </summary>
    const int LossOfSeason = 500, HighestStart = 3500;

    public const string SP_Select = "P_GdRankGame_SEL_200715";
    public const string SP_Merge = "P_GdRankGame_MER_200715";

    [ExplicitKey] public long AccountUID { get; set; }

    /// <summary>The season to which the points belong; 0 = none yet.</summary>
    public int RankGameSeasonNo { get; set; }

    public int RankGamePoint { get; set; } = MIN_SCORE;
    public int RankGameMaxPoint { get; set; } = MIN_SCORE;

    /// <summary>The points of this season. A row of an earlier season is first moved to it, and loses points.</summary>
    public int GetRankGamePoint(int curSeason)
    {
        if (RankGameSeasonNo == 0 || RankGameSeasonNo >= curSeason) return RankGamePoint;
        RankGameSeasonNo = curSeason;
        RankGamePoint = Math.Max(RankGamePoint - LossOfSeason, MIN_SCORE);
        RankGameMaxPoint = Math.Min(RankGamePoint, HighestStart);
        return RankGamePoint;
    }

    /// <summary>
    /// The points won in this season; 0 when it began with more than <see cref="RankGameMaxPoint"/> can tell.
    /// </summary>
    public int Won => RankGameMaxPoint < HighestStart ? RankGamePoint - RankGameMaxPoint : 0;

    /// <summary>Goes back to the points before this season: with them it would begin again as it did.</summary>
    public void UndoSeasonStart()
    {
        int start = RankGamePoint - Won, before = start + LossOfSeason;
        // With the lowest start there may have been any points up to that.
        RankGamePoint = start > MIN_SCORE ? before : Math.Min(RankGamePoint, before);
        RankGameMaxPoint = Math.Min(RankGamePoint, HighestStart);
    }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdRankGame` (
            `AccountUID` INTEGER PRIMARY KEY,
            `RankGameSeasonNo` INTEGER NOT NULL DEFAULT 0,
            `RankGamePoint` INTEGER NOT NULL DEFAULT 1000,
            `RankGameMaxPoint` INTEGER NOT NULL DEFAULT 1000)
        """;
}
