using Velmora.Account;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Ui;

/// <summary>
/// Buying from the shop, from the press to the answer: a question or a short break, then the request.
/// A card or a window keeps one; a double click pays once.
/// </summary>
/// <param name="locks">Disabled while the server is asked.</param>
public sealed class Purchase(params Widget[] locks)
{
    readonly WindowRequest request = new();

    /// <summary>Whether the purchase waits for its answer.</summary>
    public bool IsOpen => request.IsOpen;

    /// <summary>Whether offers cost a short break. If not, such offers come at once.</summary>
    public static bool AreBreaksOn => RemoteConfigInit.Instance.GetBool("ads");

    /// <summary>How an offer stands for the player.</summary>
    public static OfferState StateOf(ShopInfo offer)
    {
        var data = GameDataManager.Instance.data;
        bool isWithheld = offer.IsPass && !data.account.battlePass.IsOnSale(data.inventory);
        return isWithheld ? OfferState.SoldOut : data.inventory.StateOf(offer);
    }

    /// <summary>Buys an offer: asks first, takes a break or pays by ticket, as the offer's state demands.</summary>
    /// <param name="then">Called with the answer, when the account has the goods.</param>
    public void Begin(ShopInfo offer, Action<SHOP_BUYITEM_ACK> then)
    {
        if (request.IsBusy) return;
        switch (StateOf(offer))
        {
            case OfferState.Short: Cost.PriceOf(offer).ShowGotoShopDialog(); break;
            case OfferState.Break when AreBreaksOn: AfterBreak(offer, then); break;
            case OfferState.Break: ForTicket(offer, then); break;
            case OfferState.Free or OfferState.Price: Ask(offer, then); break;
        }
    }

    /// <summary>Buys after a Yes. The server takes a ticket that makes the offer free in place of the price.</summary>
    public void Ask(ShopInfo offer, Action<SHOP_BUYITEM_ACK> then) => Ask(offer, new("상인_구매확정", offer.Name), then);

    /// <summary>Buys after a Yes to a question of the window's own.</summary>
    public void Ask(ShopInfo offer, LocalizedKeyArgs question, Action<SHOP_BUYITEM_ACK> then)
    {
        var price = StateOf(offer) == OfferState.Free ? default : Cost.PriceOf(offer);
        price.Ask(question, () => Send(offer, ticket: false, then));
    }

    /// <summary>Buys with the offer's ticket, without question or break. Without a ticket nothing happens.</summary>
    public void ForTicket(ShopInfo offer, Action<SHOP_BUYITEM_ACK> then)
    {
        if (!request.IsBusy && StateOf(offer) is OfferState.Free or OfferState.Break) Send(offer, ticket: true, then);
    }

    void AfterBreak(ShopInfo offer, Action<SHOP_BUYITEM_ACK> then) => request.SendAfterBreak(
        (log, ok, fail) => ClientSession.Instance.Send_SHOP_BUYITEM_REQ(offer.ID, ticket: true, ok, log, fail),
        then, locks: locks);

    void Send(ShopInfo offer, bool ticket, Action<SHOP_BUYITEM_ACK> then) => request.Send(
        (ok, fail) => ClientSession.Instance.Send_SHOP_BUYITEM_REQ(offer.ID, ticket, ok, onFail: fail),
        then, locks: locks);
}
