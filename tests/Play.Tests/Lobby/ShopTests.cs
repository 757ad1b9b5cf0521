/*
 * Buys, claims and browses on the lobby's Shop page and checks that price, amount and limit on a
 * card agree with what the account gains and loses. Open switches to a category, CardOf then finds
 * an offer among the cards of that category, and Buy goes through the question box to the reveal.
 * Balances are read before a press and compared afterwards, and other tests cover the gear
 * machine, refused or lost purchases and the guide. Cards stay on the page while time passes, so
 * tests keep them and read their labels again.
 */
using System.Globalization;
using static Velmora.Data.ItemInfoManager;
using static Velmora.Play.Tests.Runner;
using Card = Velmora.Screens.UIComponent_ShopTab_Item_Small;

namespace Velmora.Play.Tests;

/// <summary>The lobby's Shop page, by pointer against the real server.</summary>
public sealed class ShopTests : IDisposable
{
    const long Gems = ITEMID_CASH, Gold = ITEMID_GOLD;
    /// <summary>
    /// Offer IDs as in the shop table, not item IDs; CardOf matches them with shopInfo.
    /// </summary>
    const long PocketGems = 21, JewellersSwap = 22, ButtonCollector = 23, BossFanClub = 24;
    const long Handful = 26, Hatful = 27, Bathtub = 28;

    readonly Runner player = new();

    public ShopTests() => player.SkipGuide();

    public void Dispose() => player.Dispose();

    static Velmora_ShopTab Page => Velmora_Lobby.Instance!.shopTab;
    static List<Card> Cards => Page.contentRoot.GetAllBelow<Card>();
    static UIComponent_ShopTab_Item_TreasureBoxAds Machine =>
        Page.goEquipGacha.Get<UIComponent_ShopTab_Item_TreasureBoxAds>()!;

    /// <summary>
    /// Finds cards of the open category and throws for an offer from another one, so Open has to
    /// come first.
    /// </summary>
    static Card CardOf(long offer) => Cards.Single(card => card.shopInfo!.ID == offer);

    /// <summary>
    /// Turns "×1,200" into 1200. A text such as "Free" or "Sold out" throws, so it must be a card
    /// with a number.
    /// </summary>
    static long Number(Text text) => long.Parse(text.Content.TrimStart('×'), NumberStyles.AllowThousands);

    [Fact]
    public void Every_card_takes_the_price_and_gives_the_amount_that_it_shows()
    {
        var table = GameInfoManager.Instance.shop.table.GetCurrent().Values;
        // The set gives a currency once, however many offers share it.
        foreach (long currency in table.Select(offer => offer.PriceItemID).ToHashSet()) player.Give(currency, 200_000);
        foreach (string view in (string[])["Equip", "젬", "골드상점", "에너지", "룬상점", "강화상점"])
        {
            Open(view);
            Assert.NotEmpty(Cards);
            foreach (var (place, card) in Cards.Where(card => card.price.Content != "Free").Index())
            {
                // From the seventh paid card on, the page is scrolled to its foot so that the
                // pointer can reach the card.
                if (place >= 6) Page.scroll.VerticalPosition = 0;
                var offer = card.shopInfo!;
                // A card without a count sells a single piece.
                long amount = card.textCount.IsOn ? Number(card.textCount) : 1;
                // Both balances are worked out from the card's labels before buying, as the
                // purchase may change them.
                long money = Owned(offer.PriceItemID) - Number(card.price);
                long goods = Owned(offer.ItemID) + amount;
                Buy(card);
                Assert.Equal(money, Owned(offer.PriceItemID));
                // An offer with item 0 has nothing to count in the inventory, so just its payment
                // is checked.
                if (offer.ItemID != 0) Assert.Equal(goods, Owned(offer.ItemID));
            }
        }
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void Free_offers_cost_nothing_run_out_and_come_back_while_the_page_is_open()
    {
        player.PassMidnight();
        // Enough for the four swaps below: 4 times 40,000 is 160,000.
        player.Give(Gold, 200_000);
        Open("젬");
        var pocket = CardOf(PocketGems);
        var swap = CardOf(JewellersSwap);
        long gems = Owned(Gems);
        Assert.Equal("Free", pocket.price.Content);
        Assert.False(pocket.priceItem.IsOn);
        Assert.Equal("Today 0/3", pocket.textDailyLimit.Content);
        player.DoubleClick(pocket.clickButton);
        player.CloseReveal();
        Assert.Equal(gems + 20, Owned(Gems));
        Assert.Equal("Today 1/3", pocket.textDailyLimit.Content);

        player.Press(pocket.clickButton);
        player.CloseReveal();

        // With breaks on, the goods come only after one.
        RemoteConfigInit.Instance.SetABComplete(new() { ["ads"] = true });
        // The break has to be loaded before the press, or there would be none to show.
        UIScene_RewardAds.PreLoad();
        player.Until(UIScene_RewardAds.IsReady);
        player.Press(pocket.clickButton);
        player.Wait(2);
        // Two earlier claims of 20 make 40; the third 20 must wait until the break is over.
        Assert.Equal(gems + 40, Owned(Gems));
        player.CloseReveal();
        Assert.Equal(gems + 60, Owned(Gems));

        for (int i = 0; i < 3; i++) Buy(swap);
        Assert.All([pocket, swap], card =>
        {
            Assert.Equal("Sold out", card.price.Content);
            Assert.False(card.clickButton.Interactable);
        });
        Assert.False(HasDot("젬"));

        // Seven days pass both the daily and the weekly limit, whatever the weekday.
        player.PassTime(TimeSpan.FromDays(7));
        Assert.Equal("Free", pocket.price.Content);
        // With breaks on, the free card shows the icon that it lacked before.
        Assert.True(pocket.priceItem.IsOn);
        Assert.Equal("40,000", swap.price.Content);
        Assert.Equal("This week 0/3", swap.textDailyLimit.Content);
        player.Until(() => HasDot("젬"));

        // Gems alone are reason enough to visit the shop.
        GuidePathManager.Instance.RemovePath("Shop");
        player.Wait(0.1f);
        Assert.False(HasDot("Equip"));
        Assert.True(HasDot("Shop tab"));
        Buy(swap);
    }

    [Fact]
    public void The_gear_machine_turns_for_free_from_its_level_on_and_again_after_its_wait()
    {
        Open("Equip");
        var wait = Machine.freeTicketRemainTime.text!;
        Assert.Equal("Free from level 3", wait.Content);
        Assert.True(Machine.buyButton.IsOn);

        player.ReachLevel(3);
        player.Give(Gems, 500);
        long gems = Owned(Gems);
        // A new piece of gear takes a row of its own, so one row more means that the double click
        // turned the machine once.
        var rows = Game.data.inventory.items.Count;
        player.DoubleClick(Machine.adsButton);
        player.CloseReveal();
        Assert.Equal(gems, Owned(Gems));
        Assert.Equal(rows + 1, Game.data.inventory.items.Count);
        // The wait is 20 hours, and a moment has already passed.
        Assert.StartsWith("Free again in 19h", wait.Content);

        player.Press(Machine.buyButton);
        player.Press("btnYes");
        player.CloseReveal();
        Assert.Equal(gems - Number(Machine.price.amount), Owned(Gems));

        player.PassTime(TimeSpan.FromHours(20));
        Assert.True(Machine.adsButton.IsOn);
        Assert.False(Machine.buyButton.IsOn);
        Assert.False(wait.IsOn);
    }

    [Fact]
    public void Who_is_short_is_led_to_the_right_category_and_a_refusal_gives_the_button_back()
    {
        var buttons = Velmora_Lobby.Instance!.goLobbyRoot.GetAllBelow<Button>();
        player.Press(buttons.Single(button => button.Object.Path.EndsWith("Gold/Plus")));
        player.Wait(0.5f);
        Assert.Equal([Handful, Hatful, Bathtub], Cards.Select(card => card.shopInfo!.ID));
        // The price is coloured as too high while the account lacks the gems; further down, with
        // enough of them, it is white.
        Assert.Equal(TextColours.LackOnNight, CardOf(Bathtub).price.Colour);
        player.Press(CardOf(Bathtub).clickButton);
        player.Press("btnGoShop");
        player.Until(() => Page.currentCategory == "젬");

        // Nobody sells odd buttons, so the way to the shop is no help.
        player.Wait(0.5f);
        player.Press(CardOf(ButtonCollector).clickButton);
        var box = player.UntilOpen<UIMessageBox_ProductOK>();
        Assert.Contains("Take costumes apart", box.textDesc.Content);
        Assert.False(box.btnGoShop.IsOn);
        player.Wait(0.5f);
        player.Press(Key.Enter);
        Assert.True(box.nowClose);
        player.Wait(0.5f);
        // Empties the currency that refills by itself, so that this offer can't be paid either.
        Game.data.inventory.FindAutoRechargeItem_ByItemID(CardOf(BossFanClub).shopInfo!.PriceItemID)!.UseAll();
        player.Press(CardOf(BossFanClub).clickButton);
        player.Press("btnGoShop");
        player.Until(() => Page.currentCategory == "에너지");

        // The client believes in gems that the server knows nothing of.
        player.Give(Gems, 1).ItemCount = 1000;
        // The client lets the purchase through, and it is the server's refusal that has to give
        // the button back.
        Open("골드상점");
        Assert.Equal(Colour.White, CardOf(Bathtub).price.Colour);
        player.ExpectedErrors.Add("SHOP_BUYITEM");
        player.Press(CardOf(Bathtub).clickButton);
        player.Press("btnYes");
        player.Press("btnOK");
        Assert.True(CardOf(Bathtub).clickButton.Interactable);

        // A tag shows its offer only while it names a flag's value, letter for letter.
        var table = GameInfoManager.Instance.shop.table;
        // The flag is false here, so the first tag names the wrong value and the third fails on
        // its capital letter; Hatful alone remains.
        table.Find(Handful)!.ABTag = "ads:true";
        table.Find(Hatful)!.ABTag = "ads:false";
        table.Find(Bathtub)!.ABTag = "Ads:false";
        Open("골드상점");
        Assert.Equal(Hatful, Assert.Single(Cards).shopInfo!.ID);

        // Category names match by case as well: "equip" isn't "Equip", and the page stays without
        // cards or machine.
        Velmora_Lobby.Instance.GotoShop("equip");
        Assert.Empty(Cards);
        Assert.False(Machine.IsOn);
        Velmora_Lobby.Instance.GotoShop("");
        Assert.Equal(3, Cards.Count);
        Assert.True(Machine.IsOn);
    }

    [Fact]
    public void The_counter_leads_to_the_other_windows_and_a_lost_server_leaves_the_card_usable()
    {
        player.Give(Gems, 100);
        Open("골드상점");
        player.Press("Pet");
        player.Leave(player.UntilOpen<UIPopup_PetBook>());
        player.Press("Avatar");
        player.Leave(player.UntilOpen<UIPopup_Avatar>());
        player.Press("Package");
        player.Leave(player.UntilOpen<UIScene_PackageShop>());

        // Signing in again replaces Game.data, so the old reference tells when that has happened.
        var account = Game.data;
        player.Press(CardOf(Handful).clickButton);
        player.ReadBox();
        // Stops the server between the question and the answer, so that the purchase itself gets
        // lost.
        player.Server.Stop();
        player.Press("btnYes");
        player.Wait(1);
        player.Server.Start();
        player.Presses = ["btnOK"];
        player.Until(() => Game.data != account && !ClientSession.IsWaiting);
        player.Presses = [];
        // Looks the card up on each poll, as the page may have been built anew after the new
        // sign-in.
        player.Until(() => CardOf(Handful).clickButton.Interactable);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_guide_leads_to_the_doormat_from_any_category()
    {
        Velmora_Lobby.Instance!.GotoShop("강화상점");
        Velmora_Lobby.ShowLobby(focusToBattle: true);
        player.ReachLevel(7);
        player.FollowsGuides = true;
        // Ends whichever guide is running and waits for the next, until the one under test has its
        // turn.
        while (UIGuideFocus.Running != "ShopMailBox")
        {
            UIGuideFocus.Instance!.ForceEnd();
            UIGuideFocus.newGuideEnable = true;
            player.Until(() => UIGuideFocus.Running is not null);
        }
        player.FollowGuide(() => Velmora_Lobby.Instance.shop);
        player.FollowGuide(() => Page.doors.GetBelow<UIComponent_PackageShopButton>()!.btnShop);
        // Skips the guide's texts while its focus is shown, until no guide is running.
        player.Until(() =>
        {
            if (UIGuideFocus.Instance!.goFocus.Object.IsActive) UIGuideFocus.Instance.SkipText();
            return UIGuideFocus.Running is null;
        });
        player.UntilOpen<UIScene_PackageShop>();
        Assert.True(UIGuideFocus.IsSystemOpen("ShopMailBox", out _));
    }

    /// <summary>
    /// Reads the dot drawn on the button itself, not the path behind it; a button that isn't found
    /// fails the test.
    /// </summary>
    bool HasDot(string button) => player.Find<Widget>(button)!.Object.GetBelow<GuideRedDot>()!.activeObject!.Active;

    void Open(string category)
    {
        player.Press("Shop tab");
        player.Wait(0.5f);
        player.Press(category);
        player.Wait(0.4f);
    }

    /// <summary>
    /// Fits paid offers, which ask first. The space after the price keeps a question about 40,000
    /// from passing with more digits behind it.
    /// </summary>
    void Buy(Card card)
    {
        player.Press(card.clickButton);
        var question = player.ReadBox().Split('\n');
        Assert.Equal($"Buy {card.title!.Content}?", question[0]);
        Assert.StartsWith($"Price: {card.price.Content} ", question[1]);
        player.Press("btnYes");
        player.CloseReveal();
    }
}
