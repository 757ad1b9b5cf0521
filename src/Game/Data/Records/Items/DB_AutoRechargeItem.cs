namespace Velmora.Data;

/// <summary>
/// A counter that recharges over time. Only a count and its date are stored; the current count is computed from the
/// clock.
/// </summary>
[Table("GdAutoreReCharge")]
public class DB_AutoRechargeItem : IRecord<DB_AutoRechargeItem>
{
    public const string SP_Merge = "P_GdAutoreReCharge_MER_200101";
    public const string SP_SelectAll = "P_GdAutoreReCharge_SEL_200101";

    [ExplicitKey] public long AccountUID { get; set; }
    [ExplicitKey] public long ReChargeID { get; set; }

    /// <summary>The time from which the recharge is counted.</summary>
    public DateTime LastChargeDate { get; set; } = new(1900, 1, 1);

    /// <summary>The count at <see cref="LastChargeDate"/>.</summary>
    public long LastCount { get; set; }

    /// <summary>The player's UTC offset in hours. Sent with the row, but stored only once for the account.</summary>
    [Computed] public int utcOffset { get; set; }

    public AutoRechargeItemInfo? rechargeInfo =>
        field ??= GameInfoManager.Instance.autoRechargeItem.table.Find(ReChargeID);
    public long ItemID => rechargeInfo?.itemID ?? 0;

    /// <summary>The current count. A count above the maximum is kept, but does not recharge.</summary>
    public long GetCount() => CountAt(LocalDateTime.UtcNow);

    /// <summary>Spends this many (the sign is ignored). False, and no change, when there are fewer.</summary>
    public bool Use(long useCount)
    {
        if (rechargeInfo is not { } info) return false;
        var now = LocalDateTime.UtcNow;
        long count = CountAt(now), used = Math.Abs(useCount);
        if (count < used) return false;
        LastChargeDate = info.timing switch
        {
            // The clock was set back. If the date followed it, the same time would refill the counter twice.
            _ when now < LastChargeDate => LastChargeDate,
            AutoRechargeItemInfo.ETiming.Daily => LocalDaily00(now),
            // Keeps the progress towards the next recharge step, unless the counter was full.
            AutoRechargeItemInfo.ETiming.Realtime when count < info.maxCount => now.AddSeconds(-SecondsOfStep(now)),
            _ => now,
        };
        LastCount = count - used;
        return true;
    }

    /// <summary>Spends everything; the next refill is a whole step away.</summary>
    public bool UseAll()
    {
        if (!Use(GetCount())) return false;
        var now = LocalDateTime.UtcNow;
        if (rechargeInfo!.timing == AutoRechargeItemInfo.ETiming.Realtime && now > LastChargeDate) LastChargeDate = now;
        return true;
    }

    /// <summary>
    /// Corrects a date that a clock ahead has left, or nothing would refill until then: what was spent counts as spent
    /// today, or just now if it refills all the time. False, and no change, when there is nothing to correct.
    /// </summary>
    public bool ReturnToToday()
    {
        var now = LocalDateTime.UtcNow;
        bool isRealtime = rechargeInfo?.timing == AutoRechargeItemInfo.ETiming.Realtime;
        // What was spent tomorrow stays spent tomorrow: a clock set back by seconds must not pay that day twice.
        if (LastChargeDate <= (isRealtime ? now : now.AddDays(1))) return false;
        LastChargeDate = isRealtime ? now : LocalDaily00(now);
        return true;
    }

    /// <summary>The time until the counter next rises; zero when it is full.</summary>
    public TimeSpan GetNextChargeTime()
    {
        var now = LocalDateTime.UtcNow;
        if (rechargeInfo is not { } info || CountAt(now) >= info.maxCount) return TimeSpan.Zero;
        return info.timing switch
        {
            AutoRechargeItemInfo.ETiming.Realtime =>
                TimeSpan.FromSeconds(Math.Max(info.rechargeSec, 0) - SecondsOfStep(now)),
            AutoRechargeItemInfo.ETiming.Daily => LastChargeDate.AddDays(1) - now,
            _ => NextWeek(LastChargeDate) - now,
        };
    }

    /// <summary>When the next day or week begins for the player.</summary>
    public DateTime ResetTime()
    {
        var now = LocalDateTime.UtcNow;
        return rechargeInfo?.timing switch
        {
            AutoRechargeItemInfo.ETiming.Daily => LocalDaily00(now).AddDays(1),
            AutoRechargeItemInfo.ETiming.Weekly => NextWeek(now),
            _ => DateTime.UtcNow,
        };
    }

    long CountAt(DateTime now)
    {
        if (rechargeInfo is not { } info) return LastCount;
        if (LastChargeDate == DateTime.MinValue) return info.maxCount;
        return LastCount >= info.maxCount ? LastCount : Math.Min(LastCount + Refilled(info, now), info.maxCount);
    }

    long Refilled(AutoRechargeItemInfo info, DateTime now) => info.timing switch
    {
        AutoRechargeItemInfo.ETiming.Realtime =>
            info.rechargeSec > 0 ? SecondsSince(now) / info.rechargeSec * info.rechargeUnit : 0,
        AutoRechargeItemInfo.ETiming.Daily => LastChargeDate.AddDays(1) <= now ? info.maxCount : 0,
        AutoRechargeItemInfo.ETiming.Weekly =>
            Local(LastChargeDate).GetWeekID() < Local(now).GetWeekID() ? info.maxCount : 0,
        _ => 0,
    };

    /// <summary>The seconds since the counter's date; never negative, even when the clock was set back.</summary>
    long SecondsSince(DateTime now) => Math.Max((long)(now - LastChargeDate).TotalSeconds, 0);

    long SecondsOfStep(DateTime now) =>
        rechargeInfo is { rechargeSec: > 0 } info ? SecondsSince(now) % info.rechargeSec : 0;

    // ---- the player's days ----

    DateTime Local(DateTime utc) => utc.AddHours(utcOffset);
    DateTime Utc(DateTime local) => local.AddHours(-utcOffset);

    DateTime LocalDaily00(DateTime utc) => Utc(Local(utc).Date);
    DateTime NextWeek(DateTime utc) => Utc(Local(utc).GetWeekBegin().AddDays(7));

    public void CopyFrom(DB_AutoRechargeItem other)
    {
        LastChargeDate = other.LastChargeDate;
        LastCount = other.LastCount;
        utcOffset = other.utcOffset;
    }

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdAutoreReCharge` (
            `AccountUID` INTEGER NOT NULL,
            `ReChargeID` INTEGER NOT NULL,
            `LastChargeDate` DATETIME NOT NULL,
            `LastCount` INTEGER NOT NULL,
            PRIMARY KEY (`AccountUID`, `ReChargeID`))
        """;
}
