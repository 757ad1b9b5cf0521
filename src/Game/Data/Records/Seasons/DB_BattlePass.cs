/*
 * Keeps a season's battle pass in two tables with the same key of account and season: one row
 * counts kills, the other remembers how far each reward track has been claimed.
 * IBattlePassProgress hands out both together.
 */
namespace Velmora.Data;

/// <summary>The account's battle pass of a season.</summary>
[Table("GdBattlePass")]
public sealed class DB_BattlePass : IRecord<DB_BattlePass>
{
    public const string SP_Select = "P_GdBattlePass_SEL_200201";
    public const string SP_Merge = "P_GdBattlePass_MER_200201";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public long SeasonNumber { get; set; }
    public DateTime SeasonStartDate { get; set; }
    public long KillCount { get; set; }

    /// <summary>Whether this was the present season when the account was last in use.</summary>
    public bool IsOpen { get; set; }

    /// <summary>
    /// AccountUID stays, but the season number is overwritten, so one object can move on to another
    /// season's row. Code that indexes records by season must allow for that.
    /// </summary>
    public void CopyFrom(DB_BattlePass other)
    {
        SeasonNumber = other.SeasonNumber;
        SeasonStartDate = other.SeasonStartDate;
        KillCount = other.KillCount;
        IsOpen = other.IsOpen;
    }

    /// <summary>
    /// The key pair gives each season its own row, so a new season does not overwrite the kills of
    /// an earlier one.
    /// </summary>
    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdBattlePass` (
            `AccountUID` INTEGER NOT NULL,
            `SeasonNumber` INTEGER NOT NULL,
            `SeasonStartDate` DATETIME NOT NULL,
            `KillCount` INTEGER NOT NULL DEFAULT 0,
            PRIMARY KEY (`AccountUID`, `SeasonNumber`))
        """;
}

/// <summary>The last reward that was taken on each track of a season's battle pass.</summary>
[Table("GdBattlePassClear")]
public sealed class DB_BattlePassClearData : IRecord<DB_BattlePassClearData>
{
    public const string SP_Select = "P_GdBattlePassClear_SEL_200201";
    public const string SP_Merge = "P_GdBattlePassClear_MER_200201";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public long SeasonNumber { get; set; }
    /// <summary>
    /// One mark per track is enough only if rewards are taken in rising order: a mark of 5 can't
    /// tell that level 3 was skipped.
    /// </summary>
    public long LastCashID { get; set; }
    public long LastFreeID { get; set; }
    public long LastSpecialID { get; set; }

    /// <summary>The highest level whose reward has been taken on that track.</summary>
    public long LastOf(BattlePassInfoManager.BPRewardType track) => track switch
    {
        BattlePassInfoManager.BPRewardType.Free => LastFreeID,
        BattlePassInfoManager.BPRewardType.Cash => LastCashID,
        _ => LastSpecialID,
    };

    /// <summary>
    /// Stores the level without comparing it to the old one, so a lower level would move the mark
    /// back. Any track other than Free and Cash lands in LastSpecialID, which must match the
    /// fallback in LastOf. SetLast(Cash, 7) makes LastOf(Cash) 7 and leaves the other two alone.
    /// </summary>
    public void SetLast(BattlePassInfoManager.BPRewardType track, long level)
    {
        if (track == BattlePassInfoManager.BPRewardType.Free) LastFreeID = level;
        else if (track == BattlePassInfoManager.BPRewardType.Cash) LastCashID = level;
        else LastSpecialID = level;
    }

    public void CopyFrom(DB_BattlePassClearData other)
    {
        SeasonNumber = other.SeasonNumber;
        LastCashID = other.LastCashID;
        LastFreeID = other.LastFreeID;
        LastSpecialID = other.LastSpecialID;
    }

    /// <summary>
    /// The defaults of 0 mean that nothing has been taken on a track yet.
    /// </summary>
    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdBattlePassClear` (
            `AccountUID` INTEGER NOT NULL,
            `SeasonNumber` INTEGER NOT NULL,
            `LastCashID` INTEGER NOT NULL DEFAULT 0,
            `LastFreeID` INTEGER NOT NULL DEFAULT 0,
            `LastSpecialID` INTEGER NOT NULL DEFAULT 0,
            PRIMARY KEY (`AccountUID`, `SeasonNumber`))
        """;
}

/// <summary>How far an account has got in its battle pass.</summary>
public interface IBattlePassProgress
{
    /// <summary>
    /// Both records carry their own SeasonNumber, so code that combines them needs the two to name
    /// the same season.
    /// </summary>
    DB_BattlePass dbBattlePass { get; }
    DB_BattlePassClearData dbBattlePassClear { get; }
}
