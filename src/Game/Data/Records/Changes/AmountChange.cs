namespace Velmora.Data;

/// <summary>A changed row, with the amount gained or spent.</summary>
public abstract class AmountChange
{
    /// <summary>Negative for what was spent.</summary>
    public long deltaAmount;

    /// <summary>The <see cref="AssetChangeData.changeComment"/> of that moment.</summary>
    public string? comment;

    internal bool Gave(string? comment) => deltaAmount > 0 && (this.comment ?? "") == (comment ?? "");
}

public sealed class ItemChangeData : AmountChange
{
    /// <summary>A deleted item has the count 0.</summary>
    public DB_Item item = new();
}

public sealed class AutoRechargeItemChangeData : AmountChange
{
    public DB_AutoRechargeItem autoRechargeItemData = new();
}
