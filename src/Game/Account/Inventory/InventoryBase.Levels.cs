using Velmora.Data;

namespace Velmora.Account;

// Calculates how far an item can be levelled up, and the cost. Changes nothing.
public sealed partial class InventoryBase
{
    /// <summary>The cost of several levels at once.</summary>
    /// <param name="material">Null when the item can't be levelled up.</param>
    /// <param name="level">The level that the item reaches.</param>
    public readonly record struct LevelupInfo(ItemInfo? material, long materialCount, long gold, int level);

    /// <summary>The cost of all levels up to this one, whether the account can pay it or not.</summary>
    public LevelupInfo GetItemLevelupInfo_10(DB_Item item, int levelLimit) => Raise(item, levelLimit, _ => true);

    /// <summary>The highest level that the account's scrolls and gold pay for.</summary>
    /// <param name="extraGold">Gold that counts as if the account had it too.</param>
    /// <param name="extraScrolls">Scrolls that count as if the account had them too.</param>
    public LevelupInfo GetMaxItemLevelupInfo(DB_Item item, int levelLimit, long extraGold = 0, long extraScrolls = 0)
    {
        long gold = Gold + extraGold;
        return Raise(item, levelLimit, cost =>
            cost.gold <= gold && cost.materialCount <= GetItemCount(cost.material!.ID) + extraScrolls);
    }

    static LevelupInfo Raise(DB_Item item, int levelLimit, Predicate<LevelupInfo> mayGoOn)
    {
        var raised = new DB_Item();
        raised.CopyFrom(item);
        var total = new LevelupInfo(null, 0, 0, item.ItemLevel);
        while (raised.ItemLevel < Math.Min(raised.maxLevel, levelLimit))
        {
            var (material, scrolls, gold) = GameInfoManager.Instance.item.GetLevelupItemInfo(raised);
            if (material is null) break;
            raised.ItemLevel++;
            var next = new LevelupInfo(material, total.materialCount + scrolls, total.gold + gold, raised.ItemLevel);
            if (!mayGoOn(next)) break;
            total = next;
        }
        return total;
    }
}
