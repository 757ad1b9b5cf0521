using Velmora.Account;
using Velmora.Core;
using Velmora.Data;
using Velmora.Engine;
using Velmora.Screens;
using Velmora.Ui;

namespace Velmora.Play.Tests;

/// <summary>The package shop, the merchant's hampers and the quick purchases: on offer, too dear and sold out.</summary>
static class PackageVisits
{
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Packages sold out", () => Poor(PackagesAtTheEnd)),
        ("Package recommended", () => Poor(Recommended)),
        ("Package for newcomers, too dear", () => Poor(Hamper)),
        ("Quick gems", () => Poor(() => QuickShop("젬"))),
        ("Quick tickets, too dear", () => Poor(() => UISystem.Instance.Show("UIPopup_BuyTicket"))),
        ("The rich account after the packages", () =>
        {
            RichAccount.SignIn();
            return Velmora_Lobby.Instance!.goLobbyRoot;
        }),
    ];

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    public static SceneObject QuickShop(string category)
    {
        var popup = UISystem.Instance.Show<UIPopup_InGameShop>("UIPopup_InGameShop")!;
        popup.SetData(category, closeUI: false);
        return popup.Object;
    }

    public static SceneObject Hamper()
    {
        var popup = UISystem.Instance.Show<UIPopup_PackageRecommend>("UIPopup_PackageRecommend")!;
        var left = new TimeSpan(6, 12, 30);
        LocalizedKeyArgs words = new("UI_신규유저시간제한팩", TimeUtil.RemainTimeToString(left));
        popup.SetData(NewUserPack.FindOffer()!, words, LocalDateTime.UtcNow + left);
        popup.OnClick();
        return popup.Object;
    }

    static SceneObject? Poor(Func<SceneObject?> visit)
    {
        RichAccount.SignIn();
        Inventory.FindItemByID(ItemInfoManager.ITEMID_CASH)!.ItemCount = 60;
        return visit();
    }

    static SceneObject? Recommended()
    {
        Velmora_Lobby.ShowPackageRecommend();
        var popup = Scenes.Find<UIPopup_PackageRecommend>();
        popup?.OnClick();
        return popup?.Object;
    }

    static SceneObject PackagesAtTheEnd()
    {
        foreach (var offer in UIScene_PackageShop.Offers.Take(2))
            Inventory.FindAutoRechargeItem_ByItemID(Math.Max(offer.LimitTicketItemID, offer.PriceTicketItemID))?.UseAll();
        var shop = UISystem.Instance.Show("UIScene_PackageShop")!;
        Runtime.Step(0.1f);
        shop.GetBelow<ScrollView>()!.GlideTo(0);
        return shop;
    }
}
