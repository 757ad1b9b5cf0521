namespace Velmora.Data;

/// <summary>The hashed login key of an account's last sign-in. Requests and reconnects must present that key.</summary>
[Table("GdLoginKey")]
public sealed class DB_LoginKey
{
    [ExplicitKey] public long AccountUID { get; set; }
    public string KeyHash { get; set; } = "";
    public string DeviceKey { get; set; } = "";
    public DateTime IssueDate { get; set; }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdLoginKey` (
            `AccountUID` INTEGER PRIMARY KEY,
            `KeyHash` TEXT NOT NULL,
            `DeviceKey` TEXT NOT NULL,
            `IssueDate` DATETIME NOT NULL);
        CREATE INDEX IF NOT EXISTS `GdLoginKey_KeyHash` ON `GdLoginKey` (`KeyHash`)
        """;
}
