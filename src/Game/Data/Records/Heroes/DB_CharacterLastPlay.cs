namespace Velmora.Data;

/// <summary>The world that a hero played last in a kind of dungeon.</summary>
[Table("GdCharacterLastPlay")]
public sealed class DB_CharacterLastPlay : IRecord<DB_CharacterLastPlay>
{
    public const string SP_SelectAll = "P_GdCharacterLastPlay_SEL_200101";
    public const string SP_Merge = "P_GdCharacterLastPlay_MER_200101";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public long CharacterUID { get; set; }

    /// <summary>The name of a <see cref="Data.DungeonType"/>.</summary>
    [ExplicitKey] public string DungeonType { get; set; } = "";

    // The difficulty is no part of the key: a hero has one row for each dungeon.
    public int PalyDifficulty { get; set; }

    public int PlayWorldID { get; set; }

    public void CopyFrom(DB_CharacterLastPlay other)
    {
        DungeonType = other.DungeonType;
        PalyDifficulty = other.PalyDifficulty;
        PlayWorldID = other.PlayWorldID;
    }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdCharacterLastPlay` (
            `AccountUID` INTEGER NOT NULL,
            `CharacterUID` INTEGER NOT NULL,
            `DungeonType` STRING NOT NULL,
            `PalyDifficulty` INTEGER NOT NULL,
            `PlayWorldID` INTEGER NOT NULL,
            PRIMARY KEY (`AccountUID`, `CharacterUID`, `DungeonType`))
        """;
}
