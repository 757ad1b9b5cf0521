namespace Velmora.Data;

/// <summary>An e-mail user. Only a salted hash of the password is stored.</summary>
[Table("GdEmailUser")]
public sealed class DB_EmailUser
{
    /// <summary>The user's id. It is random, and so says nothing about the person.</summary>
    [ExplicitKey] public string UserID { get; set; } = "";

    public string Email { get; set; } = "";
    public byte[] Salt { get; set; } = [];
    public byte[] Hash { get; set; } = [];

    /// <summary>How often the password was hashed. Stored for each user, so that it can be raised later.</summary>
    public int Iterations { get; set; }

    public DateTime RegDate { get; set; }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdEmailUser` (
            `UserID` TEXT NOT NULL PRIMARY KEY,
            `Email` TEXT NOT NULL COLLATE NOCASE UNIQUE,
            `Salt` BLOB NOT NULL,
            `Hash` BLOB NOT NULL,
            `Iterations` INTEGER NOT NULL,
            `RegDate` DATETIME NOT NULL)
        """;
}

/// <summary>An e-mail user's session on one device.</summary>
[Table("GdEmailSession")]
public sealed class DB_EmailSession
{
    [ExplicitKey] public string UserID { get; set; } = "";

    /// <summary>The hash of the id of the device on which the session runs.</summary>
    [ExplicitKey] public string DeviceKey { get; set; } = "";

    public string TokenHash { get; set; } = "";
    public DateTime LastUse { get; set; }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdEmailSession` (
            `UserID` TEXT NOT NULL,
            `DeviceKey` TEXT NOT NULL,
            `TokenHash` TEXT NOT NULL,
            `LastUse` DATETIME NOT NULL,
            PRIMARY KEY (`UserID`, `DeviceKey`))
        """;
}
