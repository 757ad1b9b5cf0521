namespace Velmora.Server;

static class Friends
{
    /// <summary>Makes a new player who enters an invite code a friend of its owner, who is told at once.</summary>
    public static void NameInviter(RequestScope my, REGISTER_INVITER_REQ ask, REGISTER_INVITER_ACK answer)
    {
        Refusal.Unless(my.Account.MayNameInviter());
        var rival = Rivals.Find(my.Content, ask.InviteAccountUID);
        var inviter = rival is null ? InviteNumbers.Find(my.Store, ask.InviteAccountUID) : Rivals.AccountOf(rival);
        Refusal.Unless(inviter is not null && inviter.AccountUID != my.AccountUID, No.BadCode);
        Refusal.Unless(my.Friends.FindFriend(inviter!.AccountUID) is null);
        Refusal.Unless(HasRoom(my.Friends));
        Refusal.Unless(rival is not null || HasRoom(new(inviter.AccountUID, my.Store)));

        my.Friends.OnRegisterInviter(inviter.AccountUID, inviter.GetDisplayName()).OrRefuse(No.Busy);
        my.Account.UpdateInviterUID(inviter.AccountUID, my.Store);
        answer.friendData = Find(my, my.AccountUID, inviter.AccountUID);
        if (rival is null) Tell(my, inviter.AccountUID);
    }

    static bool HasRoom(AccountFriendData friends) => friends.lstFriend.Count < AccountFriendData.MAX_FRIEND_COUNT;

    /// <summary>A friend as an account's list shows him, with his level and last sign-in.</summary>
    static DB_Friend Find(RequestScope my, long account, long friend) =>
        my.ReadFriends(account).FindFriend(friend).OrRefuse(No.Busy);

    /// <summary>Shows the inviter his new friend, if he is playing.</summary>
    static void Tell(RequestScope my, long inviter)
    {
        var news = new CONFIRM_FRIEND_ACK { friendUID = my.AccountUID, friendData = Find(my, inviter, my.AccountUID) };
        my.Afterwards(() => my.Desk.Players.Tell(inviter, news));
    }
}
