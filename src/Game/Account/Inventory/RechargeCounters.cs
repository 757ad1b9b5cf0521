using Velmora.Data;

namespace Velmora.Account;

/// <summary>The counters of an account that refill by themselves, such as play tickets.</summary>
public sealed class RechargeCounters : AccountPart
{
    public List<DB_AutoRechargeItem> Rows { get; set; } = [];

    /// <summary>The player's UTC offset in hours.</summary>
    public int UtcOffset { get; set; }

    public RechargeCounters() { }
    public RechargeCounters(long accountUID, IDatabase database, int utcOffset) : base(accountUID, database)
    {
        UtcOffset = utcOffset;
        Rows = Load<DB_AutoRechargeItem>(DB_AutoRechargeItem.SP_SelectAll);
        foreach (var counter in Rows) counter.utcOffset = utcOffset;
    }

    public DB_AutoRechargeItem? Find(long rechargeID) => Rows.Find(c => c.ReChargeID == rechargeID);
    public DB_AutoRechargeItem? FindByItem(long itemID)
    {
        // The shop's cards ask every second: a lambda would allocate.
        foreach (var counter in Rows) if (counter.ItemID == itemID) return counter;
        return null;
    }

    /// <summary>What all counters of that item hold now.</summary>
    public long CountOf(long itemID)
    {
        long count = 0;
        foreach (var counter in Rows) if (counter.ItemID == itemID) count += counter.GetCount();
        return count;
    }

    public void Upsert(DB_AutoRechargeItem row) => Upsert(Rows, Find(row.ReChargeID), row);

    // ---- with a store ----

    /// <summary>Adds the counters that the account has earned and does not have yet.</summary>
    public void Unlock(Predicate<AutoRechargeItemInfo> isEarned)
    {
        foreach (var info in GameInfoManager.Instance.autoRechargeItem.table.GetCurrent().Values)
            if (isEarned(info) && Find(info.ID) is null) Add(info);
    }

    DB_AutoRechargeItem Add(AutoRechargeItemInfo info)
    {
        var counter = new DB_AutoRechargeItem { AccountUID = accountUID, ReChargeID = info.ID, utcOffset = UtcOffset };
        // A counter starts full unless its charge date is set.
        if (!info.initMaxCount) counter.LastChargeDate = LocalDateTime.UtcNow;
        Rows.Add(Store.InsertAutoRechargeItem(counter));
        return counter;
    }

    /// <summary>Adds to the counter, also beyond its maximum.</summary>
    public void Charge(AutoRechargeItemInfo info, long amount)
    {
        var counter = Find(info.ID) ?? Add(info);
        counter.Use(0);
        counter.LastCount += amount;
        Store.UpdateAutoRechargeItem(counter, amount, amount);
    }

    /// <summary>Takes as much as there is, at most that many.</summary>
    /// <returns>How many were taken.</returns>
    public long Spend(long itemID, long most)
    {
        var store = Store;
        if (FindByItem(itemID) is not { } counter) return 0;
        long refilled = counter.GetCount(), before = counter.LastCount, used = Math.Min(refilled, most);
        if (used <= 0) return 0;
        counter.Use(used);
        store.UpdateAutoRechargeItem(counter, refilled - before, -used);
        return used;
    }
}
