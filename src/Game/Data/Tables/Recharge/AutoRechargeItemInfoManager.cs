/*
 * Loads the recharge counters and finds them by item, through an index built once from the rows
 * visible at loading.
 */
namespace Velmora.Data;

/// <summary>The table of recharge counters.</summary>
public sealed class AutoRechargeItemInfoManager : IGameInfoCollection
{
    Dictionary<long, AutoRechargeItemInfo> dicItemId = [];

    public GameInfoLoader<AutoRechargeItemInfo> table { get; private set; } = null!;

    public void InitCollection()
    {
        table = GameInfoLoader<AutoRechargeItemInfo>.Load("AutoRechargeItem");
        // Counters without an item are left out, as they would all repeat the key 0.
        dicItemId = table.IndexBy(r => r.itemID, r => r.itemID != 0);
    }

    public AutoRechargeItemInfo? FindByItemID(long itemID) => dicItemId.GetValueOrDefault(itemID);
}
