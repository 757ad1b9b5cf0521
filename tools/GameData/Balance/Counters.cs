namespace Velmora.GameData.Balance;

/// <summary>How tickets and other counters refill while the player is away, as the table says.</summary>
static class Counters
{
    const float Hour = 3600, HoursOfDay = 24, HoursOfWeek = 7 * HoursOfDay;

    public static AutoRechargeItemInfo Of(long item) => GameInfoManager.Instance.autoRechargeItem.FindByItemID(item)!;

    /// <summary>What a new account has.</summary>
    public static float AtStart(long item) => Of(item) is { initMaxCount: true } counter ? counter.maxCount : 0;

    /// <summary>What the counter holds some hours later. More than its maximum is kept, but doesn't grow.</summary>
    public static float After(float hours, long item, float count)
    {
        var counter = Of(item);
        return Math.Max(count, Math.Min(counter.maxCount, count + hours * EachHour(counter)));
    }

    /// <summary>Those that refill once a day or week count as if they did so all the time.</summary>
    static float EachHour(AutoRechargeItemInfo counter) => counter.timing switch
    {
        AutoRechargeItemInfo.ETiming.Realtime => Hour / counter.rechargeSec * counter.rechargeUnit,
        AutoRechargeItemInfo.ETiming.Daily => counter.maxCount / HoursOfDay,
        _ => counter.maxCount / HoursOfWeek,
    };
}
