namespace Velmora.Data;

/// <summary>Maps a sign-in identity to an account. An account can have several.</summary>
[Table("GdIdentity")]
public sealed class DB_Identity
{
    /// <summary>The channel by which the player signs in, as in "Guest".</summary>
    [ExplicitKey] public string ChannelCode { get; set; } = "";

    /// <summary>The user's id on that channel. For a guest, the hash of the secret device id.</summary>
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
