namespace Velmora.Data;

/// <summary>How something refills. Each row becomes a counter of the account once it is far enough.</summary>
public sealed class AutoRechargeItemInfo : GameInfoBase
{
    /// <summary>Step by step all the time, or full again each day or week.</summary>
    public enum ETiming { Realtime, Daily, Weekly }

    /// <summary>0 = it is a counter only.</summary>
    public long itemID;

    public ETiming timing;
    public int daily_UTCHour;

    /// <summary>Seconds of a step, and what it adds.</summary>
    public long rechargeSec, rechargeUnit;

    /// <summary>It refills up to here.</summary>
    public long maxCount;

    /// <summary>More of the item, wherever it comes from, goes on the counter.</summary>
    public bool IsEnergyType;

    /// <summary>A new counter starts full.</summary>
    public bool initMaxCount;

    /// <summary>The account gets the counter at this level…</summary>
    public long AccountLv;

    /// <summary>…or by clearing this world; both eEnd = by no clear.</summary>
    public EDifficulty Difficulty;
    public EWorld World;
}
