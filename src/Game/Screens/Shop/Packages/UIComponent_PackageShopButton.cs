using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The door to the package shop, with a red dot while a bundle is free to take.</summary>
public sealed class UIComponent_PackageShopButton : UiComponent
{
    [Authored] public Button btnShop = null!;
    [Authored] public SceneObject icon_Reddot = null!;

    /// <summary>The bundles that only a ticket pays for.</summary>
    List<(ShopInfo Offer, OfferWatch Watch)> gifts = [];

    protected override void OnCreated()
    {
        btnShop.Click.Listen(OnClickButton);
        gifts = [.. UIScene_PackageShop.Offers
            .Where(offer => offer is { Price: 0, PriceTicketItemID: not 0 })
            .Select(offer => (offer, new OfferWatch()))];
    }

    protected override void OnFrame()
    {
        foreach (var (offer, watch) in gifts)
            if (watch.HasChanged(offer)) icon_Reddot.Active = IsAnyGiftLeft;
    }

    bool IsAnyGiftLeft => gifts.Exists(gift => Purchase.StateOf(gift.Offer) != OfferState.SoldOut);

    public void OnClickButton() => UISystem.Instance.Show("UIScene_PackageShop");
}
