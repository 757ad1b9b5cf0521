/*
 * Sorts the merchant's offers into two weighted lotteries, by whether an ad pays for them, and
 * draws a visit's single offer from those with ads. InitCollection must fill the lotteries before
 * MakeNewData draws.
 */
namespace Velmora.Data;

/// <summary>What the merchant in a stage offers.</summary>
public sealed class MerchantInfoInfoManager : IGameInfoCollection
{
    readonly Lottery<MerchantInfo> lottery = new(templateMode: true), lotteryAds = new(templateMode: true);

    public GameInfoLoader<MerchantInfo> table { get; private set; } = null!;

    public void InitCollection()
    {
        table = GameInfoLoader<MerchantInfo>.Load("Merchant");
        // AddCase refuses a ratio of 0 or less, so such an offer never comes up.
        foreach (var offer in table.GetCurrent().Values) (offer.ads ? lotteryAds : lottery).AddCase(offer, offer.ratio);
    }

    /// <summary>Draws the offers of one visit. Without adverts the merchant has none.</summary>
    public List<MerchantSelectData> MakeNewData(bool bAds)
    {
        // A draw removes the offer from its lottery; drawing from a clone keeps every offer
        // available for later visits.
        if (!bAds || !lotteryAds.Clone().Decision(out var offer)) return [];
        long itemID = offer.itemID != 0
            ? offer.itemID
            : GameInfoManager.Instance.item.SelectByEquipType(offer.equipType).RandomSelect()?.ID ?? 0;
        // Still 0 when the slot yielded no item.
        if (itemID == 0) return [];
        return
        [
            new()
            {
                itemID = itemID, itemGrade = offer.itemGrade, itemAmount = offer.itemAmount,
                priceItemID = offer.priceItemID, price = offer.price, ads = offer.ads,
            },
        ];
    }
}
