namespace Velmora.Data;

/// <summary>Something that the merchant in a stage may offer.</summary>
public sealed class MerchantInfo : GameInfoBase
{
    /// <summary>The item on offer; 0 = any item of the slot.</summary>
    public long itemID;
    public EEquipType equipType;

    public EItemGrade itemGrade;
    public long itemAmount;
    public long priceItemID, price;

    /// <summary>
    /// The weight of this offer when the merchant draws his offers: one with 2 comes up twice as often as one with 1.
    /// </summary>
    public long ratio;

    /// <summary>The offer is paid for by watching an ad.</summary>
    public bool ads;
}
