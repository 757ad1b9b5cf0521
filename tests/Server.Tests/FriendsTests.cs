/*
 * Covers becoming friends by an invite number: what each side sees, which numbers are refused, and
 * what a repeated request gets. Each test starts with an inviter who has a name and experience,
 * and lets new players enter his number through Enter. Results are read from the answer, from the
 * message that the inviter hears, and from his own copy after signing in.
 */
namespace Velmora.Server.Tests;

public sealed class FriendsTests : IDisposable
{
    readonly TestServer server = new(allowCheats: true);
    readonly TestClient inviter;

    /// <summary>
    /// The 5000 points and the name are what the tests expect to find in the friend's row, so they
    /// change together.
    /// </summary>
    public FriendsTests()
    {
        inviter = server.SignInNewPlayer();
        inviter.Cheat("Velmora_AddExp", new { exp = 5000, eHeroType = (int)EHeroType.eAccount });
        inviter.Ask<REGISTER_NICKNAME_ACK>(new REGISTER_NICKNAME_REQ { NickName = "Mara" }).Good();
    }

    public void Dispose() => server.Dispose();

    static long NumberOf(TestClient player) => player.Copy.account.friendData.inviteNumber;

    static REGISTER_INVITER_ACK Enter(TestClient newcomer, long number) =>
        newcomer.Ask<REGISTER_INVITER_ACK>(new REGISTER_INVITER_REQ { InviteAccountUID = number });

    [Fact]
    public void Both_friends_see_each_other_at_once_as_they_are()
    {
        // Noted before the clock moves on two days. The inviter does not sign in meanwhile, so his
        // row must show this time, while the newcomer's shows the present.
        var lastSeen = server.Now;
        server.Now = server.Now.AddDays(2);
        var newcomer = server.SignInNewPlayer();
        var friend = Enter(newcomer, NumberOf(inviter)).Good().friendData;
        Assert.Equal((inviter.Way.AccountUID, "Mara", 5000, lastSeen, DB_Friend.ERelationship.Parent), Read(friend));

        var told = inviter.Hear<CONFIRM_FRIEND_ACK>().friendData;
        Assert.Equal((newcomer.Way.AccountUID, "", 0, server.Now, DB_Friend.ERelationship.Child), Read(told));
        // Signing in brings the list anew from the server. It must hold exactly the row that the
        // inviter was told of, compared as JSON so that the content counts and not the object.
        inviter.SignIn();
        Assert.Equal(Json.Write(inviter.Copy.account.friendData.lstFriend), Json.Write(new[] { told }));

        static (long, string, long, DateTime, DB_Friend.ERelationship) Read(DB_Friend row) =>
            (row.FriendAccountUID, row.FriendNickName, row.FriendAccountExp, row.FriendLastLoginTime, row.FriendType);
    }

    [Fact]
    public void Nobody_is_befriended_without_having_given_his_code()
    {
        long code = NumberOf(inviter);
        // The number must outlast a restart, or codes already given to friends would stop working.
        server.Restart();
        inviter.SignIn();
        Assert.Equal(code, NumberOf(inviter));

        // All of these follow from what everybody can see, or from another code.
        var stranger = server.SignInNewPlayer();
        long[] guesses = [inviter.Way.AccountUID, code + 1, code - 1, NumberOf(stranger) + 1, 0];
        foreach (long guess in guesses) Assert.Equal("Server:BadCode", Enter(stranger, guess).errorDesc);
        // The same stranger succeeds with the real code, so the refusals before were due to the
        // numbers and not to him.
        Enter(stranger, code).Good();
    }

    [Fact]
    public void Whoever_asks_again_because_the_answer_was_lost_has_his_name_and_his_friend()
    {
        var newcomer = server.SignInNewPlayer();
        for (int i = 0; i < 2; i++)
        {
            // Empties the client's copy as if no answer had come. In the second round the server
            // already knows the name and the friendship, and must still answer in full instead of
            // refusing.
            newcomer.Copy.account.dbAccount = new();
            newcomer.Ask<REGISTER_NICKNAME_ACK>(new REGISTER_NICKNAME_REQ { NickName = "Thistle" }).Good();
            Assert.Equal("Thistle", newcomer.Copy.account.dbAccount.NickName);
            Assert.Equal("Mara", Enter(newcomer, NumberOf(inviter)).Good().friendData.FriendNickName);
        }
    }
}
