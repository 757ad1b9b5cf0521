namespace Velmora.Data;

/// <summary>The release counter of a server table. A cache reloads the table when it changes.</summary>
[Table("GdReleaseTick")]
public sealed class DB_ReleaseTick
{
    public const string SP_SelectAll = "P_GdReleaseTick_SEL_200101";

    [ExplicitKey] public string TargetTable { get; set; } = "";
    public int TickCount { get; set; }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdReleaseTick` (
            `TargetTable` TEXT NOT NULL PRIMARY KEY,
            `TickCount` INTEGER NOT NULL)
        """;
}
