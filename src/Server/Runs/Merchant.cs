/*
 * Sells an offer kept in the run; item and price come from there, and the request only names its
 * tempUID.
 */
namespace Velmora.Server;

/// <summary>The merchant whom heroes meet during a run.</summary>
static class Merchant
{
    public static void Buy(RequestScope my, MERCHANT_BUY_REQ ask, MERCHANT_BUY_ACK answer)
    {
        var offer = my.Run.historyData.merchantData.Find(o => o.tempUID == ask.data.tempUID && !o.complete).OrRefuse();
        Refusal.Unless(my.Run.IsValid());
        my.DemandRoomFor(offer.itemID);
        my.Take(offer.priceItemID, offer.price);
        my.Give(offer.itemID, offer.itemAmount, offer.itemGrade);
        // Set before Keep, so that a repeated request no longer finds the offer.
        offer.complete = true;
        my.Keep(my.Run);
        answer.changeData = offer;
    }
}
