namespace Velmora.Data;

/// <summary>Somebody who would like to be a friend of the account.</summary>
[Table("GdFriendRequest")]
public sealed class DB_FriendRequest
{
    public const string SP_SelectAll = "P_GdFriendRequest_SEL_200420";
    public const string SP_INSERT = "P_GdFriendRequest_INS_200420";
    public const string SP_DELETE = "P_GdFriendRequest_DEL_200420";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public long RequestAccountUID { get; set; }
    [DBReadOnly] public string RequestNickName { get; set; } = "";
    public DateTime RegDate { get; set; }

    /// <summary>The level that lists show for the sender: always 1, since a request does not carry it.</summary>
    public long GetLevel() => 1;

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdFriendRequest` (
            `AccountUID` INTEGER NOT NULL,
            `RequestAccountUID` INTEGER NOT NULL,
            `RequestNickName` Text NOT NULL,
            `RegDate` DateTime NOT NULL,
            PRIMARY KEY (`AccountUID`, `RequestAccountUID`))
        """;
}
