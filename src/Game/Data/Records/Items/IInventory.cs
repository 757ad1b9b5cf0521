namespace Velmora.Data;

/// <summary>The parts of an inventory that the table rules need.</summary>
public interface IInventory
{
    /// <summary>How many the player has of an item, with its recharge counter; 0 for an unknown item.</summary>
    long GetItemCount(long itemID);

    DB_Item? GetItem(long uid);
}
