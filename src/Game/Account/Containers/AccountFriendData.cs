using Dapper;
using Velmora.Data;
using static Velmora.Data.DB_Friend;

namespace Velmora.Account;

/// <summary>An account's friends and friend requests.</summary>
public sealed class AccountFriendData : AccountPart
{
    public const long MAX_FRIEND_COUNT = 20;

    public List<DB_FriendRequest> lstRequest = [];
    public List<DB_Friend> lstFriend = [];

    /// <summary>The number in the player's own invite code. The sign-in brings it.</summary>
    public long inviteNumber;

    public AccountFriendData() { }
    public AccountFriendData(long accountUID, IDatabase? database) : base(accountUID, database)
    {
        lstRequest = Load<DB_FriendRequest>(DB_FriendRequest.SP_SelectAll);
        lstFriend = Load<DB_Friend>(DB_Friend.SP_SelectAll);
    }

    public DB_Friend? FindFriend(long friendUID) => lstFriend.Find(f => f.FriendAccountUID == friendUID);

    public void MergeFriendData(DB_Friend friend)
    {
        if (FindFriend(friend.FriendAccountUID) is null) lstFriend.Add(friend);
    }

    // These do nothing, since friends are made only by invite code.
    public void RequestFriend(long friendUID) { }
    public void AcceptFriend(long friendUID) { }

    /// <summary>Makes the two players friends, with the inviter as the parent. Null when the store refused.</summary>
    public DB_Friend? OnRegisterInviter(long inviterUID, string inviterNickName)
    {
        if (database is null) return null;
        var param = new DynamicParameters();
        param.Add("AccountUID", accountUID);
        param.Add("FriendAccountUID", inviterUID);
        param.Add("FriendRelation_Me", (int)ERelationship.Parent);
        param.Add("FriendRelation_Friend", (int)ERelationship.Child);
        using (var connection = database.GetConnection(0))
            if (connection.InsertSP_WithParamResult(SP_Insert, param) != 0) return null;

        var friend = new DB_Friend
        {
            AccountUID = accountUID, FriendAccountUID = inviterUID, FriendNickName = inviterNickName,
            FriendLastLoginTime = DateTime.UtcNow,
        };
        MergeFriendData(friend);
        return friend;
    }
}
