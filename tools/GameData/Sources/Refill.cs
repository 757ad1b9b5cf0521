using static Velmora.Data.AutoRechargeItemInfo;

namespace Velmora.GameData;

/// <summary>How a counter refills.</summary>
/// <param name="Row">Its number, which accounts remember.</param>
/// <param name="Seconds">Between two of them, where it refills all the time.</param>
sealed record Refill(long Row, ETiming Timing, int Most, long Seconds = 0)
{
    /// <summary>What players get of it elsewhere goes on the same counter.</summary>
    public bool Energy { get; init; }

    /// <summary>A new account begins with none.</summary>
    public bool Empty { get; init; }

    /// <summary>Of the account, from which on it is there.</summary>
    public int Level { get; init; }

    public AutoRechargeItemInfo Of(long item) => new()
    {
        ID = Row, itemID = item, timing = Timing,
        rechargeSec = Seconds, rechargeUnit = Timing == ETiming.Realtime ? 1 : 0,
        maxCount = Most, initMaxCount = !Empty, IsEnergyType = Energy,
        AccountLv = Level, Difficulty = EDifficulty.eEnd, World = EWorld.eEnd,
    };
}
