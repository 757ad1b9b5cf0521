using Velmora.Data;

namespace Velmora.Account;

// What an offer of the shop costs this account right now. Cards show it by these rules, and the server charges by them.
public sealed partial class InventoryBase
{
    public OfferState StateOf(ShopInfo offer)
    {
        if (IsLimitUsedUp(offer)) return OfferState.SoldOut;
        if (HoldsTicketOf(offer)) return offer.HasBreakTicket ? OfferState.Break : OfferState.Free;
        if (offer is { PriceTicketItemID: not 0, Price: 0 }) return OfferState.SoldOut;
        return ShopInfoManager.IsEnoughCost(offer, this) ? OfferState.Price : OfferState.Short;
    }

    /// <summary>Whether the offer's limit is used up, or the account has no counter for it yet.</summary>
    public bool IsLimitUsedUp(ShopInfo offer) =>
        offer.LimitTicketItemID != 0 && !(FindAutoRechargeItem_ByItemID(offer.LimitTicketItemID)?.GetCount() > 0);

    bool HoldsTicketOf(ShopInfo offer) =>
        offer.PriceTicketItemID != 0 && GetItemCount(offer.PriceTicketItemID) >= offer.PriceTicketItemCount;
}
