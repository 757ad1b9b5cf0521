namespace Velmora.Data;

/// <summary>A player's name in the form in which names are compared. Who has not chosen one has no row.</summary>
[Table("GdNickName")]
public sealed class DB_NickName
{
    [ExplicitKey] public long AccountUID { get; set; }

    /// <summary>The <see cref="FormOf"/> of the name.</summary>
    public string Form { get; set; } = "";

    /// <summary>Names that differ only in case have the same form. SQLite could tell that only for ASCII.</summary>
    public static string FormOf(string name) => name.ToUpperInvariant();

    // The index is not unique, since stores of earlier releases may hold names that are equal by now.
    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdNickName` (
            `AccountUID` INTEGER PRIMARY KEY,
            `Form` TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS `GdNickName_Form` ON `GdNickName` (`Form`)
        """;
}
