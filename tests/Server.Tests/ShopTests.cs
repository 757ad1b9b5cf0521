namespace Velmora.Server.Tests;

public sealed class ShopTests : IDisposable
{
    readonly TestServer server = new(allowCheats: true);

    public void Dispose() => server.Dispose();

    [Fact]
    public void The_shop_takes_its_own_price()
    {
        var player = server.SignInNewPlayer();
        player.GiveItem(ItemInfoManager.ITEMID_GOLD, 200_000);
        var bag = player.Copy.inventory;

        // Offer 54 takes a ticket, whether the client says so or not; offer 22 can be had three times a week.
        Assert.Null(Buy(54).errorDesc);
        Assert.Equal(0, bag.GetItemCount(2017));
        Assert.NotNull(Buy(54, ticket: true).errorDesc);
        for (int i = 0; i < 3; i++) Assert.Null(Buy(22).errorDesc);
        Assert.Equal(81_000, bag.Gold);
        Assert.Equal(300, bag.Cash);
        Assert.NotNull(Buy(22).errorDesc);

        // Dungeon entries have a request of their own, with a daily limit. A second pass would bring nothing.
        player.GiveItem(ItemInfoManager.ITEMID_CASH, 2000);
        Assert.NotNull(Buy(71).errorDesc);
        Assert.NotNull(Buy(72).errorDesc);
        Assert.Null(Buy(86).errorDesc);
        Assert.NotNull(Buy(86).errorDesc);
        Assert.Equal(2300 - 680, bag.Cash);
        player.AssertIsUpToDate();

        SHOP_BUYITEM_ACK Buy(long offer, bool ticket = false) =>
            player.Ask<SHOP_BUYITEM_ACK>(new SHOP_BUYITEM_REQ { shopInfoID = offer, ticket = ticket });
    }
}
