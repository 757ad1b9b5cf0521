using Velmora.Data;

namespace Velmora.Account;

// Server side: taking and equipping items.
public sealed partial class InventoryBase
{
    /// <summary>
    /// Takes this many (the sign is ignored), from the counter first. False, taking none, when there are fewer.
    /// </summary>
    public bool DecreaseItem(long itemID, long amount)
    {
        long missing = Math.Abs(amount);
        var rows = FindItemsByID(itemID, EItemGrade.eEnd);
        long refilled = FindAutoRechargeItem_ByItemID(itemID)?.GetCount() ?? 0;
        if (refilled + rows.Sum(r => r.ItemCount) < missing) return false;

        if (counters.Spend(itemID, missing) is > 0 and var used)
        {
            missing -= used;
            dfItem.Dirty();
        }
        foreach (var row in rows)
            if (Math.Min(row.ItemCount, missing) is > 0 and var taken)
            {
                DecreaseItem(row, -taken);
                missing -= taken;
            }
        return true;
    }

    /// <param name="deltaAmount">How many to take, as a number below 0.</param>
    /// <returns>Null when there is nothing to take, or not enough.</returns>
    public DB_Item? DecreaseItem(DB_Item? item, long deltaAmount)
    {
        var store = Store;
        if (deltaAmount >= 0)
        {
            Debug.LogError("DecreaseItem deltaAmount >= 0");
            return null;
        }
        if (item?.info is null || item.ItemCount + deltaAmount < 0) return null;
        item.ItemCount += deltaAmount;
        if (item.ItemCount > 0) store.UpdateItem(item, deltaAmount);
        else
        {
            store.DeleteItem(item, deltaAmount);
            items.Remove(item);
        }
        dfItem.Dirty();
        return item;
    }

    // ---- what is worn ----

    public void EquipItem(EHeroType hero, EEquipType slot, long uid) => EquipItem(PlaceOf(hero, slot), uid);

    /// <summary>Unequips what was in the slot. The caller must check that the item fits there.</summary>
    /// <param name="place">The slot, as in <see cref="DB_Item.EquipSlot"/>.</param>
    public void EquipItem(int place, long uid)
    {
        Put(FindWorn(place), -1);
        Put(GetItem(uid), place);
    }

    public void UnequipItem(long uid) => Put(GetItem(uid), -1);

    void Put(DB_Item? item, int place)
    {
        if (item is null) return;
        item.EquipSlot = place;
        database?.UpdateItem(item, 0);
        dfItem.Dirty();
    }
}
