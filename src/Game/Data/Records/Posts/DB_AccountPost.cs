namespace Velmora.Data;

/// <summary>A letter in an account's post box, with one item or none.</summary>
[Table("GdPost")]
public class DB_AccountPost
{
    const int LengthOfShort = 30;

    public const string SP_DeleteState = "P_GdPost_UPD_PostState_200201";
    public const string SP_DeleteByDate = "P_GdPost_DEL_ByDeltionDate_200201";
    public const string SP_INSERT = "P_GdPost_INS_200201";
    public const string SP_Select = "P_GdPost_SEL_200201";

    [Key] public long PostUID { get; set; }
    public long AccountUID { get; set; }

    // The subject and the message are plain text, or one text for each language.
    public string PostSubject { get; set; } = "";
    public string PostMessage { get; set; } = "";

    /// <summary>The system letter from which this one was made; 0 = none.</summary>
    public long SystemSendUID { get; set; }

    public long ItemID { get; set; }
    public long ItemCount { get; set; }
    public long ItemLevel { get; set; }
    public long ItemGrade { get; set; }
    public string ItemGradeAbility { get; set; } = "";

    /// <summary>Whether the enclosed item has been taken: 1 = yes, 0 = no.</summary>
    [DBLog(false)] public byte PostState { get; set; }

    public DateTime DeltionDate { get; set; }
    [DBLog(true), DBReadOnly] public DateTime RegDate { get; set; }

    public bool IsDeleted() => DeltionDate < LocalDateTime.UtcNow;

    public string GetTitle() => StringManager.GetJsonTableString(PostSubject);
    public string GetContent() => StringManager.GetJsonTableString(PostMessage).Replace("\\n", "\n");

    /// <summary>The first line of the letter, cut to what fits into a list.</summary>
    public string GetContentShort()
    {
        var line = GetContent().Split('\n')[0];
        if (line.Length < LengthOfShort) return line;
        // A cut right after a full stop would leave four dots.
        return line[..(LengthOfShort - 3)].TrimEnd(' ', ',', '.') + "...";
    }

    /// <summary>Does nothing: a letter never changes.</summary>
    public void CopyFrom(DB_AccountPost other) { }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdPost` (
            `PostUID` INTEGER PRIMARY KEY AUTOINCREMENT,
            `AccountUID` INTEGER NOT NULL,
            `PostSubject` TEXT NOT NULL,
            `PostMessage` TEXT NOT NULL,
            `SystemSendUID` INTEGER NOT NULL,
            `ItemID` INTEGER NOT NULL,
            `ItemCount` INTEGER NOT NULL,
            `ItemLevel` INTEGER NOT NULL,
            `ItemGrade` INTEGER NOT NULL,
            `PostState` INTEGER NOT NULL,
            `ItemGradeAbility` String,
            `DeltionDate` DATETIME,
            `RegDate` DATETIME);
        CREATE INDEX IF NOT EXISTS `GdPost_AccountUID` ON `GdPost` (`AccountUID`)
        """;
}
