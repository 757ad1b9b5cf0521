namespace Velmora.Server;

static class Friends
{
    /// <summary>
    /// Makes a new player who enters an invite code a friend of its owner. If he is that already, he asks again because
    /// the answer was lost, and gets it again.
    /// </summary>
    public static void NameInviter(RequestScope my, REGISTER_INVITER_REQ ask, REGISTER_INVITER_ACK answer)
    {
        var rival = Rivals.Find(my.Content, ask.InviteAccountUID);
        var inviter = rival is null ? InviteNumbers.Find(my.Store, ask.InviteAccountUID) : Rivals.AccountOf(rival);
        Refusal.Unless(inviter is not null && inviter.AccountUID != my.AccountUID, No.BadCode);
        if (inviter!.AccountUID != my.Account.InviteAccountUID) Befriend(my, inviter, isRival: rival is not null);
        my.Account.UpdateInviterUID(inviter.AccountUID, my.Store);
        answer.friendData = Find(my, my.AccountUID, inviter.AccountUID);
    }

    /// <summary>Makes both friends, and tells the inviter at once.</summary>
    /// <param name="isRival">The inviter belongs to the content, and not to a player.</param>
    static void Befriend(RequestScope my, DB_Account inviter, bool isRival)
    {
        Refusal.Unless(my.Account.MayNameInviter());
        Refusal.Unless(my.Friends.FindFriend(inviter.AccountUID) is null);
        Refusal.Unless(HasRoom(my.Friends));
        Refusal.Unless(isRival || HasRoom(new(inviter.AccountUID, my.Store)));
        my.Friends.OnRegisterInviter(inviter.AccountUID, inviter.GetDisplayName()).OrRefuse(No.Busy);
        if (!isRival) Tell(my, inviter.AccountUID);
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
