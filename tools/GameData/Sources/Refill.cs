using static Velmora.Data.AutoRechargeItemInfo;

namespace Velmora.GameData;

/// <summary>How a counter refills.</summary>
/// <param name="Row">The number of the counter's row, which accounts remember.</param>
/// <param name="Seconds">Seconds until the counter rises by one, where it refills all the time.</param>
sealed record Refill(long Row, ETiming Timing, int Most, long Seconds = 0)
{
    /// <summary>Whether items that players get elsewhere go on the same counter.</summary>
    public bool Energy { get; init; }

    /// <summary>Whether a new account begins with an empty counter.</summary>
    public bool Empty { get; init; }

    /// <summary>The account level from which on the counter is there.</summary>
    public int Level { get; init; }

    public AutoRechargeItemInfo Of(long item) => new()
    {
        ID = Row, itemID = item, timing = Timing,
        rechargeSec = Seconds, rechargeUnit = Timing == ETiming.Realtime ? 1 : 0,
        maxCount = Most, initMaxCount = !Empty, IsEnergyType = Energy,
        AccountLv = Level, Difficulty = EDifficulty.eEnd, World = EWorld.eEnd,
    };
}
