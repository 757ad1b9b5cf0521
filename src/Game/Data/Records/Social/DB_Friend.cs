namespace Velmora.Data;

/// <summary>A friend of an account, with what the list shows of that player.</summary>
[Table("GdFriend")]
public sealed class DB_Friend
{
    /// <summary>How two players became friends: the friend invited this one, was invited by him, or neither.</summary>
    public enum ERelationship { Parent, Child, Friend }

    public const string SP_SelectAll = "P_GdFriend_SEL_200420";
    public const string SP_Insert = "P_GdFriend_INS_200420";
    public const string SP_Delete = "P_GdFriend_DEL_200420";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public long FriendAccountUID { get; set; }

    /// <summary>The number of the <see cref="ERelationship"/>.</summary>
    public int FriendRelation { get; set; }

    [DBReadOnly] public string FriendNickName { get; set; } = "";
    [DBReadOnly] public DateTime FriendLastLoginTime { get; set; }
    [DBReadOnly] public long FriendAccountExp { get; set; }

    public ERelationship FriendType => (ERelationship)FriendRelation;

    public long GetLevel() => GameInfoManager.Instance.accountExp.TotalExpToLevel(FriendAccountExp);

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdFriend` (
            `AccountUID` INTEGER NOT NULL,
            `FriendAccountUID` INTEGER NOT NULL,
            `FriendNickName` Text NOT NULL,
            `FriendRelation` INTEGER NOT NULL,
            `FriendLastLoginTime` DATETIME NOT NULL,
            `FriendAccountExp` INTEGER NOT NULL DEFAULT 0,
            PRIMARY KEY (`AccountUID`, `FriendAccountUID`))
        """;
}
