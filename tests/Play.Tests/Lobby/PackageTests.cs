using System.Text.RegularExpressions;
using Velmora.Account;
using Velmora.Core;
using Velmora.Data;
using Velmora.Engine;
using Velmora.Net;
using Velmora.Screens;
using Velmora.Stage;
using Velmora.Ui;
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
    public void Gold_gems_and_tickets_are_bought_without_leaving_the_stage_selection()
    {
        player.OpenAll();
        player.Give(ITEMID_CASH, 100);
        long tickets = Owned(ITEMID_TICKET), gems = Owned(ITEMID_CASH), gold = Owned(ITEMID_GOLD);
        foreach (long ticket in (long[])[ITEMID_TICKET, GameInfoManager.Instance.item.GetHeroPlayTicketID(Game.currentHeroType)])
            Game.data.inventory.FindAutoRechargeItem_ByItemID(ticket)!.UseAll();
        player.Press("play");
        player.Press(Shown<Velmora_StageSelect_World>().play);
        player.Press("btnOK");
        var booth = Shown<UIPopup_BuyTicket>();
        Assert.Equal((true, true, false), (booth.gem0.IsOn, booth.gem1.IsOn, booth.ads0.IsOn));
        Buy(Card(BookOfTickets));
        player.CloseReveal();
        Assert.Equal((tickets + 30, gems - 50), (Owned(ITEMID_TICKET), Owned(ITEMID_CASH)));

        // The gold shop stays open after a purchase; the gem shop closes, also when its thanks are waved away.
        player.Press(booth.Object.GetBelow<Velmora_InGameTopBar>()!.gold);
        var hatch = Shown<UIPopup_InGameShop>();
        Buy(Card(HandfulOfGold));
        player.Press(Shown<UIMessageBox_ItemSlotGrid_YesNo>().btnYes);
        Assert.Equal((gold + 6000, gems - 80, false), (Owned(ITEMID_GOLD), Owned(ITEMID_CASH), hatch.nowClose));

        player.Press(hatch.Object.GetBelow<Velmora_InGameTopBar>()!.cash);
        player.Press(Card(PocketGems).clickButton);
        Assert.False(Shown<UIMessageBox_ItemSlotGrid_YesNo>().btnNo!.IsOn);
        player.Press(Key.Escape);
        Assert.Equal((gems - 60, true), (Owned(ITEMID_CASH), hatch.nowClose));

        player.Press(booth.Object.GetAllBelow<Button>().Single(button => button.Name == "Close"));
        player.Until(() => !booth);
        RemoteConfigInit.Instance.SetABComplete(new() { ["ads"] = true });
        booth = UISystem.Instance.Show<UIPopup_BuyTicket>("UIPopup_BuyTicket")!;
        Assert.Equal((true, false, true), (booth.gem0.IsOn, booth.gem1.IsOn, booth.ads0.IsOn));
    }

    [Fact]
    public void The_newcomers_banner_goes_once_its_hamper_is_bought()
    {
        player.Give(ITEMID_CASH, 150);
        player.PassTime(TimeSpan.FromHours(7));
        var banner = Shown<UIComponent_NewUserLimitPack>();
        Assert.StartsWith("59m", banner.resetTime.Object.Get<Text>()!.Content);
        player.Press(banner.btnPopup);
        var popup = Shown<UIPopup_PackageRecommend>();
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
        var banner = Shown<UIComponent_NewUserLimitPack>();
        player.Press(banner.btnPopup);
        var popup = Shown<UIPopup_PackageRecommend>();
        player.Press(Card(Hamper).clickButton);
        player.PassTime(TimeSpan.FromHours(8));
        Assert.Equal((true, false), (popup.nowClose, banner.body.Active));

        player.Press("btnYes");
        Shown<UIMessageBox_OK>();
        Assert.Equal(gems, Owned(ITEMID_CASH));
    }

    [Fact]
    public void The_merchant_recommends_a_bundle_once_in_an_accounts_life()
    {
        Velmora_Lobby.ShowPackageRecommend();
        var offer = Shown<UIPopup_PackageRecommend>();
        player.Press("Bubble");
        var boast = Regex.Match(offer.textDesc.Object.Get<Text>()!.Content, @"^(\d+) neighbours[^<]*$");
        Assert.InRange(int.Parse(boast.Groups[1].Value), 37, 58);
        Assert.False(offer.compPackage.resetTime.IsOn);
        player.Press(Key.Escape);

        player.Restart();
        Velmora_Lobby.ShowPackageRecommend();
        Assert.False(UISystem.Instance.IsOpen("UIPopup_PackageRecommend"));
    }

    // ---- helpers ----

    T Shown<T>() where T : Component
    {
        player.Until(() => Scenes.Find<T>() is { IsOn: true });
        player.Wait(0.4f);
        return Scenes.Find<T>()!;
    }

    static List<UIComponent_ShopTab_Item_Base> Cards(Component window) =>
        [.. window.Object.GetAllBelow<UIComponent_ShopTab_Item_Base>()];

    static UIComponent_ShopTab_Item_Base Card(long offer) =>
        Scenes.FindAll<UIComponent_ShopTab_Item_Base>().Last(card => card.IsOn && card.shopInfo?.ID == offer);

    static string TimeOn(long offer) => ((UIComponent_PackageGridItem)Card(offer)).resetTime.Object.Get<Text>()!.Content;

    void Buy(UIComponent_ShopTab_Item_Base card)
    {
        player.Press(card.clickButton);
        player.Press("btnYes");
        player.UntilAnswered();
    }

    /// <summary>The account must lose the price on the button, and gain what the slots show.</summary>
    void BuyBundle(UIComponent_ShopTab_Item_Base card)
    {
        var shown = card.Object.GetAllBelow<UIComponent_ItemSlot>().Select(slot => slot.data!.itemData!).ToList();
        Assert.NotEmpty(shown);
        Dictionary<long, long> expected = new() { [ITEMID_CASH] = Owned(ITEMID_CASH) };
        foreach (var item in shown) expected[item.ItemID] = Owned(item.ItemID) + item.ItemCount;
        if (card.price.Content != "Free") expected[ITEMID_CASH] -= long.Parse(card.price.Content);

        Buy(card);
        player.CloseReveal();
        Assert.Equal(expected, expected.Keys.ToDictionary(item => item, Owned));
    }
}
