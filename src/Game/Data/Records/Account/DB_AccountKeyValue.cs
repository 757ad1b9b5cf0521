/*
 * Keeps at most one text for each account and key: uid is only the row number, and the UNIQUE pair
 * prevents duplicates.
 */
namespace Velmora.Data;

/// <summary>A text that an account keeps under a key.</summary>
public sealed class DB_AccountKeyValue : IRecord<DB_AccountKeyValue>
{
    [Key] public long uid { get; set; }
    public long accountUID { get; set; }
    public string key { get; set; } = "";
    public string value { get; set; } = "";

    public void CopyFrom(DB_AccountKeyValue other) => value = other.value;

    /// <summary>
    /// The class has no Table mark, so this name must stay the lower-case class name plus an s.
    /// </summary>
    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `db_accountkeyvalues` (
            `uid` INTEGER PRIMARY KEY AUTOINCREMENT,
            `accountUID` INTEGER NOT NULL,
            `key` TEXT NOT NULL,
            `value` TEXT NOT NULL,
            UNIQUE (`accountUID`, `key`))
        """;
}
