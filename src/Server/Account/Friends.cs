namespace Velmora.Server;

static class Friends
{
    /// <summary>Makes a new player who enters an invite code a friend of its owner.</summary>
    public static void NameInviter(RequestScope my, REGISTER_INVITER_REQ ask, REGISTER_INVITER_ACK answer)
    {
        long inviter = ask.InviteAccountUID;
        Refusal.Unless(my.Account.MayNameInviter());
        var name = Rivals.Find(my.Content, inviter)?.nickName ?? AccountOf(my, inviter)?.GetDisplayName();
        Refusal.Unless(name is not null, No.BadCode);
        Refusal.Unless(inviter != my.AccountUID, No.BadCode);
        Refusal.Unless(my.Friends.FindFriend(inviter) is null);
        Refusal.Unless(HasRoom(my.Friends));
        bool isRival = inviter <= my.Content.rivals.Count;
        Refusal.Unless(isRival || HasRoom(new(inviter, my.Store)));

        my.Friends.OnRegisterInviter(inviter, name!).OrRefuse(No.Busy);
        Rivals.Refresh(my.Content, my.Friends, my.Now);
        answer.friendData = my.Friends.FindFriend(inviter)!;
        my.Account.UpdateInviterUID(inviter, my.Store);
    }

    static bool HasRoom(AccountFriendData friends) => friends.lstFriend.Count < AccountFriendData.MAX_FRIEND_COUNT;

    static DB_Account? AccountOf(RequestScope my, long uid)
    {
        using var connection = my.Store.GetConnection(0);
        return connection.SelectSP(DB_Account.SP_Select, new DB_Account { AccountUID = uid });
    }
}
