/*
 * Checks rewards that ripen with time by moving server.Now by hand and comparing what the player's
 * copy promises with what the server pays. Requests merge their changes into that copy, so the
 * inventory taken at the start of a test stays current.
 */
namespace Velmora.Server.Tests;

public sealed class TimeRewardTests : IDisposable
{
    readonly TestServer server = new(allowCheats: true);

    public void Dispose() => server.Dispose();

    [Fact]
    public void The_time_reward_pays_what_the_client_has_shown()
    {
        var player = server.SignInNewPlayer();

        // The odd fraction of a second would show up any difference in rounding between preview
        // and payment.
        server.Now += TimeSpan.FromHours(10) + TimeSpan.FromMilliseconds(999.9);
        var first = Preview();
        Assert.Equal(first, Claim());

        // The next reward is another one; while its box stands open it can only grow.
        server.Now += TimeSpan.FromHours(10);
        var second = Preview();
        Assert.NotEqual(first, second);
        server.Now += TimeSpan.FromMinutes(30);
        var paid = Claim();
        // An item that was shown but not paid fails too, because the lookup throws on a missing
        // key.
        Assert.All(second, shown => Assert.InRange(paid[shown.Key], shown.Value, long.MaxValue));

        // Works on the player's copy alone and sends no request, as a client would for its
        // display.
        Dictionary<long, long> Preview() => Counts(ItemInfoManager.CalcTimeReward(
            player.Copy.inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.TIME_REWARD_TICKET_ID)!));

        Dictionary<long, long> Claim() =>
            Counts(player.Ask<TIME_REWARD_ACK>(new TIME_REWARD_REQ()).Good().changes.listObtainedItem);

        // The same item can come in several entries; without the grouping ToDictionary would throw
        // on the second.
        static Dictionary<long, long> Counts(IEnumerable<DB_Item> items) =>
            items.GroupBy(item => item.ItemID).ToDictionary(same => same.Key, same => same.Sum(item => item.ItemCount));
    }

    [Fact]
    public void Time_boxes_open_one_after_the_other()
    {
        const long Box = 29011, LongBox = 29012;     // an hour and 15 gems; three hours
        var player = server.SignInNewPlayer();
        player.GiveItem(Box, 4);
        player.GiveItem(ItemInfoManager.ITEMID_CASH, 100);
        var bag = player.Copy.inventory;
        var info = GameInfoManager.Instance.timeRewardBox.GetInfoByItemID(Box)!;

        // Four boxes were given but only three are held: the first is running, the others wait.
        Assert.Equal([false, true, true], Boxes().Select(TimeRewardBoxInfo.IsStandBy));
        server.Now = server.Now.AddMinutes(20);
        Assert.NotNull(Open(Boxes()[0]).errorDesc);
        // 40 of the 60 minutes are left, so the price is 15 * 40 / 60 = 10 gems, and 100 becomes
        // 90.
        Assert.Null(Open(Boxes()[0], cash: true).errorDesc);
        Assert.Equal(90, bag.Cash);
        Assert.Equal(server.Now.AddMinutes(60), info.GetEndTime(Boxes()[0]));
        Assert.Null(Open(Boxes()[1], ads: true).errorDesc);      // still queued
        server.Now = server.Now.AddMinutes(60);
        Assert.Null(Open(Boxes()[0]).errorDesc);
        Assert.Equal(90, bag.Cash);

        player.GiveItem(LongBox, 1);
        // An advertisement isn't enough with three hours to go, but it is with two.
        Assert.NotNull(Open(Boxes()[0], ads: true).errorDesc);
        server.Now = server.Now.AddMinutes(60);
        Assert.Null(Open(Boxes()[0], ads: true).errorDesc);
        player.AssertIsUpToDate();

        // Read anew after each opening: the opened box is gone and the next one has moved to index
        // 0.
        DB_Item[] Boxes() =>
            [.. bag.FindItemsByItemType(EItemType.eTimeRewardBox).OrderBy(box => box.ServerUpdateDate)];

        TIME_REWARD_BOX_REWARD_ACK Open(DB_Item box, bool cash = false, bool ads = false) =>
            player.Ask<TIME_REWARD_BOX_REWARD_ACK>(
                new TIME_REWARD_BOX_REWARD_REQ { uid = box.ItemUID, openByCash = cash, openByAds = ads });
    }
}
