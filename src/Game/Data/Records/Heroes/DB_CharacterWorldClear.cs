/*
 * Records a hero's best result for one chapter, difficulty and kind of dungeon.
 * DB_Character.FindWorldClearData searches these rows by the same three values, comparing
 * DungeonType as text, so renaming an enum member would leave its stored rows unfound. A missing
 * row counts there as stage 0.
 */
namespace Velmora.Data;

/// <summary>How far a hero has cleared a chapter of a world.</summary>
[Table("GdWorldClear")]
public sealed class DB_CharacterWorldClear : IRecord<DB_CharacterWorldClear>
{
    public const string SP_SelectAll = "P_GdWorldClear_SEL_200101";
    public const string SP_Merge = "P_GdWorldClear_MER_200101";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public long CharacterUID { get; set; }

    /// <summary>The name of a <see cref="Data.DungeonType"/>.</summary>
    [ExplicitKey] public string DungeonType { get; set; } = "";

    [ExplicitKey] public int Difficulty { get; set; }

    /// <summary>The <see cref="Chapter.WorldID"/> of the chapter.</summary>
    [ExplicitKey] public int WorldID { get; set; }

    /// <summary>The highest stage that the hero has cleared; 0 = none.</summary>
    public int BestClearStage { get; set; }
    public float BestClearTime { get; set; }

    /// <summary>
    /// Stored procedures never write these two counters from the record, and the action log leaves
    /// them out.
    /// </summary>
    [DBReadOnly] public int PlayCount { get; set; }
    [DBReadOnly] public int FailCount { get; set; }

    /// <summary>
    /// Worked out from WorldID and Difficulty on each read, so it follows CopyFrom; without a
    /// setter it is not a column.
    /// </summary>
    public Chapter Chapter => Chapter.FromWorldID(WorldID, (EDifficulty)Difficulty);
    public int World => (int)Chapter.World;
    public int ChapterNo => Chapter.No;

    public void CopyFrom(DB_CharacterWorldClear other)
    {
        DungeonType = other.DungeonType;
        Difficulty = other.Difficulty;
        WorldID = other.WorldID;
        // Overwrites without comparing, so a lower stage in the other row replaces a higher one
        // here.
        BestClearStage = other.BestClearStage;
        BestClearTime = other.BestClearTime;
        PlayCount = other.PlayCount;
        FailCount = other.FailCount;
    }

    /// <summary>
    /// The counters default to 0, so an insert may omit them.
    /// </summary>
    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdWorldClear` (
            `AccountUID` INTEGER NOT NULL,
            `CharacterUID` INTEGER NOT NULL,
            `DungeonType` STRING NOT NULL,
            `Difficulty` INTEGER NOT NULL,
            `WorldID` INTEGER NOT NULL,
            `BestClearStage` INTEGER NOT NULL,
            `BestClearTime` FLOAT NOT NULL,
            `PlayCount` INTEGER NOT NULL DEFAULT 0,
            `FailCount` INTEGER NOT NULL DEFAULT 0,
            PRIMARY KEY (`AccountUID`, `CharacterUID`, `DungeonType`, `Difficulty`, `WorldID`))
        """;
}
