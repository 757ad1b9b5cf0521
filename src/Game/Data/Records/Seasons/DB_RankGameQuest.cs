/*
 * Maps an account's count and reward state for one quest to a table row, which
 * IDatabase.Update_RankGameQuest merges by the two explicit keys.
 */
namespace Velmora.Data;

/// <summary>An account's progress towards a season reward of the rank game.</summary>
[Table("GdRankGameQuest")]
public sealed class DB_RankGameQuest : IRecord<DB_RankGameQuest>
{
    public const string SP_SelectAll = "P_GdRankGameQuest_SEL_200715";
    public const string SP_Merge = "P_GdRankGameQuest_MER_200715";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public int QuestID { get; set; }
    public int EventCount { get; set; }

    /// <summary>Whether the reward has been taken: 0 = not yet.</summary>
    public int RewardState { get; set; }

    public int RankGameSeasonNo { get; set; }

    /// <summary>
    /// Leaves both keys alone, so this object still stands for the same row afterwards.
    /// </summary>
    public void CopyFrom(DB_RankGameQuest other)
    {
        EventCount = other.EventCount;
        RewardState = other.RewardState;
        RankGameSeasonNo = other.RankGameSeasonNo;
    }

    /// <summary>
    /// The season is not part of the key: quest 5 in season 4 takes over the row it had in season
    /// 3.
    /// </summary>
    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdRankGameQuest` (
            `AccountUID` INTEGER NOT NULL,
            `QuestID` INTEGER NOT NULL,
            `EventCount` INTEGER DEFAULT 0,
            `RewardState` INTEGER DEFAULT 0,
            `RankGameSeasonNo` INTEGER DEFAULT 0,
            PRIMARY KEY (`AccountUID`, `QuestID`))
        """;
}
