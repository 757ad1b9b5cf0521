namespace Velmora.Server;

/// <summary>
/// The large parts of an account that only its own requests change. While its player is connected they stay in memory;
/// a request that fails leaves none behind, since they may hold what was never stored.
/// </summary>
sealed class KnownParts
{
    public DB_Account? Account;
    public AccountCharacters? Heroes;
    public InventoryBase? Inventory;
    public AccountAchieve? Goals;
}
