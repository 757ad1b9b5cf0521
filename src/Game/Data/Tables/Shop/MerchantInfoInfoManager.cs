namespace Velmora.Data;

/// <summary>Something that the merchant in a stage may offer.</summary>
public sealed class MerchantInfo : GameInfoBase
{
    /// <summary>0 = any item of the slot.</summary>
    public long itemID;
    public EEquipType equipType;

    public EItemGrade itemGrade;
    public long itemAmount;
    public long priceItemID, price;

    /// <summary>Its weight among the offers.</summary>
    public long ratio;

    /// <summary>It is for those who watch an advert.</summary>
    public bool ads;
}

/// <summary>One offer of one visit. It travels with the run.</summary>
public sealed class MerchantSelectData
{
    /// <summary>Place among the offers of the visit.</summary>
    public long tempUID;

    public long itemID;
    public EItemGrade itemGrade;
    public long itemAmount, priceItemID, price;

    /// <summary>It has been bought.</summary>
    public bool complete;

    public bool ads;
}

/// <summary>What the merchant in a stage offers.</summary>
public sealed class MerchantInfoInfoManager : IGameInfoCollection
{
    readonly Lottery<MerchantInfo> lottery = new(templateMode: true), lotteryAds = new(templateMode: true);

    public GameInfoLoader<MerchantInfo> table { get; private set; } = null!;

    public void InitCollection()
    {
        table = GameInfoLoader<MerchantInfo>.Load("Merchant");
        foreach (var offer in table.GetCurrent().Values) (offer.ads ? lotteryAds : lottery).AddCase(offer, offer.ratio);
    }

    /// <summary>The offers of one visit. Without adverts the merchant has none.</summary>
    public List<MerchantSelectData> MakeNewData(bool bAds)
    {
        if (!bAds || !lotteryAds.Clone().Decision(out var offer)) return [];
        long itemID = offer.itemID != 0 ? offer.itemID : GameInfoManager.Instance.item.SelectByEquipType(offer.equipType).RandomSelect()?.ID ?? 0;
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
