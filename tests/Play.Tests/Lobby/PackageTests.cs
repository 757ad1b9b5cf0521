/*
 * Buys bundles, tickets, gold and gems through the windows a player would use, and compares the
 * account with what was offered. Card finds an offer by its ID among the visible cards, Buy
 * confirms it, and BuyBundle also checks price and contents. The tests move the clock to see
 * offers restock or run out, often with the window still open. Changes made to the client's data
 * alone come after a comparison with the server, or are undone by the server's next answer.
 */
using System.Text.RegularExpressions;
using static Velmora.Data.ItemInfoManager;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>Bundles, the merchant's hampers and the quick purchases, by pointer against the real server.</summary>
public sealed class PackageTests : IDisposable
{
    const long Hamper = 81, Doormat = 82, Lunchbox = 83, MovingBoxes = 85, Pass = 86;
    const long BookOfTickets = 41, PocketGems = 21, HandfulOfGold = 91;

    readonly Runner player = new();

    public PackageTests() => player.SkipGuide();

    public void Dispose() => player.Dispose();

    [Fact]
    public void Bundles_give_what_they_show_and_come_back_while_the_shop_is_open()
    {
        // Early on a day and in a month: the pass is on sale, and the season outlasts the test.
        player.SkipTo(Midnight.AddMonths(1).AddDays(3 - Midnight.AddMonths(1).Day).AddMinutes(1));
        // Lands on the third of the next month at 00:01: from 20 May, a month on is 20 June, and 3
        // - 20 takes off 17 days. The restart signs in on that date, and the guide has to be
        // skipped again.
        player.Restart();
        player.SkipGuide();
        player.Give(ITEMID_CASH, 3000);
        UISystem.Lobby!.GotoShop("");
        var door = player.UntilOpen<UIComponent_PackageShopButton>();
        Assert.True(door.icon_Reddot.Active);
        player.Press(door.btnShop);
        var shop = player.UntilOpen<UIScene_PackageShop>();
        // Checks the order as well as the contents. The newcomers' hamper, 81, is not among the
        // cards.
        Assert.Equal([Doormat, Lunchbox, 84, MovingBoxes, Pass], Cards(shop).Select(card => card.shopInfo!.ID));

        foreach (long bundle in (long[])[Doormat, Lunchbox])
        {
            BuyBundle(Card(bundle));
            Assert.Equal("Sold out", Card(bundle).price.Content);
        }
        shop.Object.GetBelow<ScrollView>()!.GlideTo(0);
        player.Wait(1);
        Assert.StartsWith("The season ends in ", TimeOn(Pass));
        BuyBundle(Card(Pass));
        Assert.Equal("Sold out", Card(Pass).price.Content);
        Assert.Equal("", TimeOn(MovingBoxes));

        player.Press(Key.Escape);
        // Having seen the shop clears the red dot, and the new day brings it back without a
        // restart.
        player.Until(() => door.IsOn && !door.icon_Reddot.Active);
        player.PassMidnight();
        Assert.True(door.icon_Reddot.Active);

        player.Press(door.btnShop);
        player.UntilOpen<UIScene_PackageShop>();
        BuyBundle(Card(Doormat));
        // The shop stays open for the seven days, so the cards must restock in place. Both show a
        // price again in place of "Sold out".
        player.PassTime(TimeSpan.FromDays(7));
        Assert.Equal("Free", Card(Doormat).price.Content);
        Assert.Equal("500", Card(Lunchbox).price.Content);
        Assert.StartsWith("Restocked in 23h", TimeOn(Doormat));
        player.AssertAccountEqualsFreshSignIn();

        // Who is too poor is led out of the window, to the gems.
        Game.data.inventory.FindItemByID(ITEMID_CASH)!.ItemCount = 1;
        // Only the client's count was lowered, which is why this comes after the comparison with
        // the server. 1 gem cannot pay the 500 on the card.
        player.Press(Card(Lunchbox).clickButton);
        player.Press("btnGoShop");
        player.Until(() => !UISystem.Instance.IsOpen("UIScene_PackageShop") && Velmora_Topbar.current is not null);
        Assert.True(Velmora_Lobby.Instance!.shop.Value);
    }

    [Fact]
    public void The_pets_door_tells_of_a_free_egg_until_it_is_taken()
    {
        player.OpenAll();
        player.Cheat("Velmora_AddExp", new { eHeroType = EHeroType.eAccount, exp = 20_000 });
        player.PassTime(TimeSpan.FromDays(3));
        UISystem.Lobby!.GotoShop("");
        var door = player.UntilOpen<UIComponent_PetShop>();
        Assert.True(door.redDot.Active);
        Assert.True(door.text_Free.Active);
        Assert.StartsWith("pet_", door.image_Product.Sprite!.Name);

        player.Press(door.btnGoPetShop);
        player.Press(player.UntilOpen<UIPopup_PetBook>().compGacha[0].adsButton!);
        player.CloseReveal();
        // The door is the one found before the claim, so it must have updated itself without the
        // shop being built anew.
        Assert.False(door.redDot.Active);
        Assert.False(door.text_Free.Active);
    }

    [Fact]
    public void Gold_gems_and_tickets_are_bought_without_leaving_the_stage_selection()
    {
        player.OpenAll();
        player.Give(ITEMID_CASH, 100);
        long tickets = Owned(ITEMID_TICKET), gems = Owned(ITEMID_CASH), gold = Owned(ITEMID_GOLD);
        long heroTicket = GameInfoManager.Instance.item.GetHeroPlayTicketID(Game.currentHeroType);
        // Emptying both kinds of ticket makes the start lead to the booth. The baselines were read
        // before, as the server still counts the old tickets: the purchase ends at tickets + 30,
        // not at 30.
        foreach (long ticket in (long[])[ITEMID_TICKET, heroTicket])
            Game.data.inventory.FindAutoRechargeItem_ByItemID(ticket)!.UseAll();
        player.Press("play");
        player.Press(player.UntilOpen<Velmora_StageSelect_World>().play);
        player.Press("btnOK");
        var booth = player.UntilOpen<UIPopup_BuyTicket>();
        Assert.True(booth.gem0.IsOn);
        Assert.True(booth.gem1.IsOn);
        Assert.False(booth.ads0.IsOn);
        Buy(Card(BookOfTickets));
        player.CloseReveal();
        Assert.Equal(tickets + 30, Owned(ITEMID_TICKET));
        Assert.Equal(gems - 50, Owned(ITEMID_CASH));

        // The gold shop stays open after a purchase; the gem shop closes, also when its thanks are waved away.
        player.Press(booth.Object.GetBelow<Velmora_InGameTopBar>()!.gold);
        var hatch = player.UntilOpen<UIPopup_InGameShop>();
        Buy(Card(HandfulOfGold));
        player.Press(player.UntilOpen<UIMessageBox_ItemSlotGrid_YesNo>().btnYes);
        Assert.Equal(gold + 6000, Owned(ITEMID_GOLD));
        // 50 gems for the tickets and 30 for the gold make 80.
        Assert.Equal(gems - 80, Owned(ITEMID_CASH));
        Assert.False(hatch.nowClose);

        player.Press(hatch.Object.GetBelow<Velmora_InGameTopBar>()!.cash);
        player.Press(Card(PocketGems).clickButton);
        // The thanks have no No button to press, so the back key is the way to wave them away.
        Assert.False(player.UntilOpen<UIMessageBox_ItemSlotGrid_YesNo>().btnNo!.IsOn);
        player.Press(Key.Escape);
        // The 20 gems bought bring the loss from 80 down to 60. Dismissing the thanks does not
        // take them back.
        Assert.Equal(gems - 60, Owned(ITEMID_CASH));
        Assert.True(hatch.nowClose);

        player.Press(booth.Object.GetAllBelow<Button>().Single(button => button.Name == "Close"));
        player.Until(() => !booth);
        // With this setting the booth offers an advertisement in place of the second gem purchase.
        // The window is closed and shown anew, so that it is built under the new value.
        RemoteConfigInit.Instance.SetABComplete(new() { ["ads"] = true });
        booth = UISystem.Instance.Show<UIPopup_BuyTicket>()!;
        Assert.True(booth.gem0.IsOn);
        Assert.False(booth.gem1.IsOn);
        Assert.True(booth.ads0.IsOn);
    }

    [Fact]
    public void The_newcomers_banner_goes_once_its_hamper_is_bought()
    {
        player.Give(ITEMID_CASH, 150);
        // Seven hours leave just under one, hence "59m". The hamper lasts about eight hours, which
        // the next test lets pass in full.
        player.PassTime(TimeSpan.FromHours(7));
        var banner = player.UntilOpen<UIComponent_NewUserLimitPack>();
        Assert.StartsWith("59m", banner.resetTime.Object.Get<Text>()!.Content);
        player.Press(banner.btnPopup);
        var popup = player.UntilOpen<UIPopup_PackageRecommend>();
        BuyBundle(Card(Hamper));
        player.Press(popup.btnClose);
        player.Until(() => !popup);
        Assert.False(banner.body.Active);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_hamper_that_runs_out_closes_its_popup_and_is_refused()
    {
        player.Give(ITEMID_CASH, 150);
        long gems = Owned(ITEMID_CASH);
        var banner = player.UntilOpen<UIComponent_NewUserLimitPack>();
        player.Press(banner.btnPopup);
        var popup = player.UntilOpen<UIPopup_PackageRecommend>();
        player.Press(Card(Hamper).clickButton);
        // Time runs out while the question is still open. The popup behind it closes, but Yes can
        // still be pressed.
        player.PassTime(TimeSpan.FromHours(8));
        Assert.True(popup.nowClose);
        Assert.False(banner.body.Active);

        player.Press("btnYes");
        // The late Yes gets a message instead of the hamper, and the gems stay as they were.
        player.UntilOpen<UIMessageBox_OK>();
        Assert.Equal(gems, Owned(ITEMID_CASH));
    }

    [Fact]
    public void The_merchant_recommends_a_bundle_once_in_an_accounts_life()
    {
        Velmora_Lobby.ShowPackageRecommend();
        var offer = player.UntilOpen<UIPopup_PackageRecommend>();
        player.Press("Bubble");
        // The pattern spans the whole text and allows no "<" after the number, so a leftover
        // markup tag fails the match.
        var boast = Regex.Match(offer.textDesc.Object.Get<Text>()!.Content, @"^I tied (\d+) knots[^<]*$");
        Assert.InRange(int.Parse(boast.Groups[1].Value), 37, 58);
        Assert.False(offer.compPackage.resetTime.IsOn);
        player.Press(Key.Escape);

        player.AssertAccountEqualsFreshSignIn();      // a notice has no answer that could be waited for
        // A fresh start shows that the recommendation is remembered with the account and not just
        // by the running client.
        player.Restart();
        Velmora_Lobby.ShowPackageRecommend();
        Assert.False(UISystem.Instance.IsOpen("UIPopup_PackageRecommend"));
    }

    // ---- helpers ----

    static List<UIComponent_ShopTab_Item_Base> Cards(Component window) =>
        [.. window.Object.GetAllBelow<UIComponent_ShopTab_Item_Base>()];

    /// <summary>
    /// Searches anew at each call, so a card rebuilt after a purchase or a restock is not missed.
    /// Several windows may hold the same offer, and the last visible one is taken. Last throws if
    /// there is none.
    /// </summary>
    static UIComponent_ShopTab_Item_Base Card(long offer) =>
        Scenes.FindAll<UIComponent_ShopTab_Item_Base>().Last(card => card.IsOn && card.shopInfo?.ID == offer);

    /// <summary>
    /// The cast holds for the bundle cards of the shop only. Another kind of card would throw here.
    /// </summary>
    static string TimeOn(long offer) =>
        ((UIComponent_PackageGridItem)Card(offer)).resetTime.Object.Get<Text>()!.Content;

    /// <summary>
    /// Confirms with a double click, so each purchase also tests that a second click on Yes buys
    /// nothing more. Returns when the server has answered, but leaves any reveal to the caller.
    /// </summary>
    void Buy(UIComponent_ShopTab_Item_Base card)
    {
        player.Press(card.clickButton);
        player.DoubleClick(player.UntilOpen<UIMessageBox_YesNo>().btnYes);
        player.UntilAnswered();
    }

    /// <summary>The account must lose the price on the button, and gain what the slots show.</summary>
    void BuyBundle(UIComponent_ShopTab_Item_Base card)
    {
        // The slots and the price are read before buying, as the price turns to "Sold out"
        // afterwards.
        var shown = card.Object.GetAllBelow<UIComponent_ItemSlot>().Select(slot => slot.data!.itemData!).ToList();
        Assert.NotEmpty(shown);
        Dictionary<long, long> expected = new() { [ITEMID_CASH] = Owned(ITEMID_CASH) };
        foreach (var item in shown) expected[item.ItemID] = Owned(item.ItemID) + item.ItemCount;
        // The price comes off last, because gems may be among the contents: 3000 owned, 100 shown
        // and a price of 500 give 2600. Any price but "Free" must be a plain number, or Parse
        // throws.
        if (card.price.Content != "Free") expected[ITEMID_CASH] -= long.Parse(card.price.Content);

        Buy(card);
        player.CloseReveal();
        // Reads the same items again and compares whole dictionaries, so one wrong count fails the
        // bundle.
        Assert.Equal(expected, expected.Keys.ToDictionary(item => item, Owned));
    }
}
