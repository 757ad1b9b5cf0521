namespace Velmora.Data;

/// <summary>A cell of the account's bingo board.</summary>
[Table("GdEventBingoCell")]
public sealed class DB_EventBingoCell : IRecord<DB_EventBingoCell>
{
    public const string SP_SelectAll = "P_GdEventBingoCell_SEL_200601";
    public const string SP_Merge = "P_GdEventBingoCell_MER_200601";

    [ExplicitKey] public long AccountUID { get; set; }

    // Column and row of the cell on the board, counted from 1.
    [ExplicitKey] public int CellX { get; set; }
    [ExplicitKey] public int CellY { get; set; }

    public int BingoRewardID { get; set; }
    public int MissionType { get; set; }
    public int HeroType { get; set; }
    public int WorldID { get; set; }
    public int EventCount { get; set; }

    /// <summary>Whether the cell's reward has been taken: 0 = not yet.</summary>
    public int RewardState { get; set; }

    /// <summary>The time at which the cell's mission can be drawn anew once more.</summary>
    public DateTime ChangeTime { get; set; } = new(1990, 1, 1);

    public BingoEventInfoManager.EBingoMissionType eMissionType =>
        ChangeTime > LocalDateTime.UtcNow
            ? BingoEventInfoManager.EBingoMissionType.Changing
            : (BingoEventInfoManager.EBingoMissionType)MissionType;

    public bool IsComplete() => EventCount > 0;
    public bool IsTaken() => RewardState != 0;

    /// <summary>Whether the cell holds the reward of a row, a column or the diagonal, and no mission.</summary>
    public bool IsLine() => MissionType == (int)BingoEventInfoManager.EBingoMissionType.LineComplete;

    /// <summary>The key of the cell's reward in the reward table.</summary>
    public string RewardKey() => $"Bingo3x3_{(IsLine() ? "Bingo" : "Cell")}_{BingoRewardID}";

    public void CopyFrom(DB_EventBingoCell other)
    {
        BingoRewardID = other.BingoRewardID;
        MissionType = other.MissionType;
        HeroType = other.HeroType;
        WorldID = other.WorldID;
        EventCount = other.EventCount;
        RewardState = other.RewardState;
        ChangeTime = other.ChangeTime;
    }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdEventBingoCell` (
            `AccountUID` INTEGER NOT NULL,
            `CellX` INTEGER NOT NULL,
            `CellY` INTEGER NOT NULL,
            `BingoRewardID` INTEGER NOT NULL DEFAULT 0,
            `MissionType` INTEGER NOT NULL,
            `HeroType` INTEGER NOT NULL,
            `WorldID` INTEGER NOT NULL,
            `EventCount` INTEGER NOT NULL DEFAULT 0,
            `RewardState` INTEGER NOT NULL DEFAULT 0,
            `ChangeTime` DATETIME NOT NULL,
            PRIMARY KEY (`AccountUID`, `CellX`, `CellY`))
        """;
}
