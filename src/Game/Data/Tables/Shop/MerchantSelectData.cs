namespace Velmora.Data;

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
