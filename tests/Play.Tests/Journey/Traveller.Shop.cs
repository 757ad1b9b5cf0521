/*
 * Collects the shop's dotted gifts and buys offers by pressing cards as a player would.
 * TakeShopGifts hands one errand per dot to Follow, which repeats it while the dot is on and adds
 * up the rounds. Buy puts a price check around the same TakeOffer. The errands leave windows open,
 * so Follow or Buy must call GoHome after them.
 */
namespace Velmora.Play.Tests;

// What he gets in the shop.
sealed partial class Traveller
{
    public const long RoyalRummage = 13, DustyChest = 14, RunePouch = 31, Scrolls = 51;
    const long PocketGems = 21, FreeTickets = 43, Doormat = 82;

    static Velmora_ShopTab Shop => Velmora_Lobby.Instance!.shopTab;

    public int TakeShopGifts() =>
        Follow("Shop/FreeTicket/2040", TurnGearMachine)
        + Follow("Shop/FreeTicket/2041", TakeFreeEgg)
        + Follow("Shop/FreeTicket/2043", LookAtDoormat)
        + Follow("RechargeItem/2042", () => TakeOffer("젬", PocketGems))
        + Follow("RechargeItem/2013", () => TakeOffer("에너지", FreeTickets));

    /// <returns>False if he can't pay it and keep his savings.</returns>
    public bool Buy(string category, long offer, long savings = 0)
    {
        var price = Cost.PriceOf(Tables.shop.table.Find(offer)!);
        // Held is read again after the purchase, so it must give the holding of that moment. With
        // 500 held, a price of 300 and savings of 250, left is 200 and nothing is pressed.
        long left = price.Held - price.Count;
        if (left < savings) return false;
        TakeOffer(category, offer);
        GoHome();
        Assert.Equal(left, price.Held);
        return true;
    }

    void OpenShop(string category)
    {
        Tap("Shop tab");
        Tap(category);
    }

    void TakeOffer(string category, long offer)
    {
        OpenShop(category);
        Accept(CardOf(offer, Shop).clickButton);
    }

    static UIComponent_ShopTab_Item_Base CardOf(long offer, Component shelf) =>
        shelf.Object.GetAllBelow<UIComponent_ShopTab_Item_Base>().First(card => card.shopInfo?.ID == offer);

    void TurnGearMachine()
    {
        OpenShop("Equip");
        Accept(Shop.goEquipGacha.Get<UIComponent_ShopTab_Item_TreasureBoxAds>()!.adsButton);
    }

    void TakeFreeEgg()
    {
        OpenShop("골드상점");
        // First throws when no nest offers its button, so the dot must be on.
        Accept(Open<UIPopup_PetBook>("Pet").compGacha.First(nest => nest.adsButton.IsOn).adsButton);
    }

    void LookAtDoormat()
    {
        OpenShop("Equip");
        Tap(Shop.doors.GetBelow<UIComponent_PackageShopButton>()!.btnShop);
        Accept(CardOf(Doormat, Opened<UIScene_PackageShop>()).clickButton);
    }
}
