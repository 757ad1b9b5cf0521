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

    /// <summary>The offer is paid by watching an ad.</summary>
    public bool ads;
}
