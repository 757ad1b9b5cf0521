namespace Velmora.Data;

/// <summary>What rules ask of the items that an account holds.</summary>
public interface IInventory
{
    /// <summary>With what refills by itself; 0 for an unknown item.</summary>
    long GetItemCount(long itemID);

    DB_Item? GetItem(long uid);
}
