namespace Velmora.Data;

/// <summary>One offer of the merchant. It is stored and sent with the run.</summary>
public sealed class MerchantSelectData
{
    /// <summary>The number of the offer among those of the visit.</summary>
    public long tempUID;

    public long itemID;
    public EItemGrade itemGrade;
    public long itemAmount, priceItemID, price;

    /// <summary>The player has bought the offer.</summary>
    public bool complete;

    public bool ads;
}
