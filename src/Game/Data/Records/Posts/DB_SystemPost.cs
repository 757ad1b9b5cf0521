/*
 * Holds one row of `db_systemposts`, with its delivery window and one optional enclosed item. The
 * subject and message are keys into the string table, so the readable text is looked up on each
 * call and not stored with the letter.
 */
namespace Velmora.Data;

/// <summary>A system letter: delivered to every account between its start and end dates.</summary>
public sealed class DB_SystemPost
{
    public const string SP_SelectAll = "P_GdPostSystemSend_SEL_200101";

    /// <summary>
    /// The database assigns this number on insert (AUTOINCREMENT), unlike the account records,
    /// whose keys the caller sets.
    /// </summary>
    [Key] public long SystemSendUID { get; set; }
    public string PostSubject { get; set; } = "";
    public string PostMessage { get; set; } = "";
    public DateTime SendStartDate { get; set; }
    public DateTime SendEndDate { get; set; }
    public DateTime DeltionDate { get; set; }

    // The item that is enclosed; 0 = none.
    public long ItemID { get; set; }
    public long ItemCount { get; set; }
    public long ItemLevel { get; set; }
    public long ItemGrade { get; set; }
    public string ItemGradeAbility { get; set; } = "";

    public DateTime startDate { get; set; }

    /// <summary>
    /// PostSubject must be a key of the string table, not the finished title.
    /// </summary>
    public string GetTitle() => StringManager.GetJsonTableString(PostSubject);
    public string GetContent() => StringManager.GetJsonTableString(PostMessage);

    /// <summary>
    /// An existing table is left as it is, so a column added here does not reach a database that
    /// already has the table.
    /// </summary>
    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `db_systemposts` (
            `SystemSendUID` INTEGER PRIMARY KEY AUTOINCREMENT,
            `PostSubject` TEXT NOT NULL,
            `PostMessage` TEXT NOT NULL,
            `SendStartDate` DATETIME NOT NULL,
            `SendEndDate` DATETIME NOT NULL,
            `DeltionDate` DATETIME NOT NULL,
            `ItemID` INTEGER NOT NULL,
            `ItemCount` INTEGER NOT NULL,
            `ItemLevel` INTEGER NOT NULL,
            `ItemGrade` INTEGER NOT NULL,
            `ItemGradeAbility` TEXT NOT NULL,
            `startDate` DATETIME NOT NULL)
        """;
}
