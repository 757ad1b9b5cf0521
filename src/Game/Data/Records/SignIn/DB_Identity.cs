namespace Velmora.Data;

/// <summary>Who may sign in to which account. An account can have several.</summary>
[Table("GdIdentity")]
public sealed class DB_Identity
{
    /// <summary>The way of signing in, as in "Guest".</summary>
    [ExplicitKey] public string ChannelCode { get; set; } = "";

    /// <summary>Who it is on that way. Of a guest's secret id only the hash is kept.</summary>
    [ExplicitKey] public string AccountKey { get; set; } = "";

    public long AccountUID { get; set; }
    public string Email { get; set; } = "";
    public DateTime RegDate { get; set; }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdIdentity` (
            `ChannelCode` TEXT NOT NULL,
            `AccountKey` TEXT NOT NULL,
            `AccountUID` INTEGER NOT NULL,
            `Email` TEXT NOT NULL,
            `RegDate` DATETIME NOT NULL,
            PRIMARY KEY (`ChannelCode`, `AccountKey`));
        CREATE INDEX IF NOT EXISTS `GdIdentity_AccountUID` ON `GdIdentity` (`AccountUID`)
        """;
}
