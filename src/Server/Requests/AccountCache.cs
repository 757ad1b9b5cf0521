namespace Velmora.Server;

/// <summary>
/// A per-connection cache of the large parts of an account that only its own requests change.
/// A failed request discards it, since it may hold changes that were rolled back.
/// </summary>
sealed class AccountCache
{
    public DB_Account? Account;
    public AccountCharacters? Heroes;
    public InventoryBase? Inventory;
    public AccountAchieve? Goals;
}
