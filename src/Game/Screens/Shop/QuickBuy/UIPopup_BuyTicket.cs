using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Offers play tickets to a player who has too few: two offers for gems, or one and a short break.</summary>
public sealed class UIPopup_BuyTicket : UIPopup
{
    /// <summary>The ids of the shop's offers on the three cards.</summary>
    [Authored] public long produceID_Gem0, produceID_Gem1, produceID_Ads0;
    [Authored] public UIComponent_ShopTab_Item_Base gem0 = null!, gem1 = null!, ads0 = null!;

    protected override void OnCreated()
    {
        Offer(gem0, produceID_Gem0, isShown: true);
        Offer(gem1, produceID_Gem1, isShown: !_IsEnableAds());
        Offer(ads0, produceID_Ads0, isShown: _IsEnableAds());
    }

    static bool _IsEnableAds() => Purchase.AreBreaksOn;

    /// <summary>Shows an offer on a card. If the shop lacks it, the card is hidden.</summary>
    static void Offer(UIComponent_ShopTab_Item_Base card, long offerID, bool isShown)
    {
        var offer = GameInfoManager.Instance.shop.table.Find(offerID);
        card.SetVisible(isShown && offer is not null);
        if (offer is not null) card.SetData(offer, null);
    }
}
