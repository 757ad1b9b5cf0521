/*
 * Follows letters through a GameServer whose clock the test moves. Signing in hands out the
 * letters that are due, a claim made on the server is merged into the client, and later sign-ins
 * show what is left. The steps share one server state, so their order matters.
 */
using Velmora.Data;

namespace Velmora.Account.Tests;

public class PostTests
{
    // Letters to everybody: sent from, sent until and kept until, in days from now.
    static readonly (int From, int Until, int Gone)[] letters = [(-1, 9, 3), (1, 9, 9), (-9, -1, 9), (-9, 9, -1)];

    [Fact]
    public void A_letter_to_everybody_comes_once_and_its_item_is_taken_once()
    {
        using var server = new GameServer();
        // Numbered from 1 in the order of letters. At first only number 1 is due: 2 starts
        // tomorrow, 3 ended yesterday and 4 is past its deletion.
        SystemPostManager.Instance.systemPosts.Change([.. letters.Select((letter, no) => new DB_SystemPost
        {
            SystemSendUID = no + 1, PostSubject = "Welcome", ItemID = ItemInfoManager.ITEMID_GOLD, ItemCount = 5,
            SendStartDate = server.Now.AddDays(letter.From), SendEndDate = server.Now.AddDays(letter.Until),
            DeltionDate = server.Now.AddDays(letter.Gone),
        })]);
        server.Request(a => a.account.postBox.Send("Hello", "", [new() { ItemID = 1 }, new() { ItemID = 2 }], days: 2));
        var client = server.SignIn();
        var received = client.account.postBox.accountPosts;
        Assert.Equal(
            ["Hello 1", "Hello 2", "Welcome 10002"],
            received.Select(letter => $"{letter.PostSubject} {letter.ItemID}").Order());

        long welcome = received.Find(letter => letter.SystemSendUID != 0)!.PostUID;
        client.MergeAssetChange(server.Request(a =>
        {
            var box = a.account.postBox;
            Assert.True(box.ChangeToClaimed(box.FindAccountPost(welcome)!));
        }));
        Assert.Null(client.account.postBox.FindAccountPost(welcome));
        Assert.Equal(2, server.SignIn().account.postBox.accountPosts.Count);

        // Loaded before the clock moves, so it still holds letters whose two days then run out;
        // the claim itself has to notice.
        var late = server.Load().account.postBox;
        server.Now = server.Now.AddDays(4);     // still being sent, but everybody's copy has had its time
        Assert.False(late.ChangeToClaimed(late.accountPosts[0]));
        // By day 4 the Hello letters are over and number 2, sent from day 1 on, has come.
        Assert.Equal(2, server.SignIn().account.postBox.accountPosts.Single().SystemSendUID);
    }
}
