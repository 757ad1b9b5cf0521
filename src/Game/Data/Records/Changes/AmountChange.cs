namespace Velmora.Data;

/// <summary>A changed row, with the amount gained or spent.</summary>
public abstract class AmountChange
{
    /// <summary>The amount gained; negative when it was spent.</summary>
    public long deltaAmount;

    /// <summary>The <see cref="AssetChangeData.changeComment"/> at the moment of the change.</summary>
    public string? comment;

    internal bool Gave(string? comment) => deltaAmount > 0 && (this.comment ?? "") == (comment ?? "");
}

public sealed class ItemChangeData : AmountChange
{
    /// <summary>The item after the change. One that was deleted has the count 0.</summary>
    public DB_Item item = new();
}

public sealed class AutoRechargeItemChangeData : AmountChange
{
    public DB_AutoRechargeItem autoRechargeItemData = new();
}
