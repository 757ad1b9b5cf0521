namespace Velmora.Data;

/// <summary>One offer of the merchant. It is stored and sent with the run.</summary>
public sealed class MerchantSelectData
{
    /// <summary>Its index among the merchant's offers.</summary>
    public long tempUID;

    public long itemID;
    public EItemGrade itemGrade;
    public long itemAmount, priceItemID, price;

    /// <summary>It has been bought.</summary>
    public bool complete;

    public bool ads;
}
