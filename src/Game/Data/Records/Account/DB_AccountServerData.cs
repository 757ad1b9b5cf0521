namespace Velmora.Data;

/// <summary>
/// A number that the server keeps for an account, such as "Guide" (the guides done and the heroes presented, one bit
/// each) or "UTC_Offset" (hours).
/// </summary>
[Table("GdAccountServerData")]
public sealed class DB_AccountServerData
{
    public const string SP_SelectAll = "P_GdAccountServerData_SEL_200101";
    public const string SP_Merge = "P_GdAccountServerData_MER_200101";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public string ServerDataType { get; set; } = "";
    public int ServerDataValue { get; set; }
    public DateTime ServerUpdateDate { get; set; }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdAccountServerData` (
            `AccountUID` INTEGER NOT NULL,
            `ServerDataType` TEXT NOT NULL,
            `ServerDataValue` INTEGER NOT NULL,
            `ServerUpdateDate` DATETIME NOT NULL,
            PRIMARY KEY (`AccountUID`, `ServerDataType`))
        """;
}
