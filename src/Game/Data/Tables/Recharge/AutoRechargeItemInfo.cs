namespace Velmora.Data;

/// <summary>How a counter recharges. An account gets the counter when it reaches the row's level or world.</summary>
public sealed class AutoRechargeItemInfo : GameInfoBase
{
    /// <summary>Recharges step by step, or refills completely each day or week.</summary>
    public enum ETiming { Realtime, Daily, Weekly }

    /// <summary>0 = a counter without an item.</summary>
    public long itemID;

    public ETiming timing;
    public int daily_UTCHour;

    /// <summary>Seconds of a step, and what it adds.</summary>
    public long rechargeSec, rechargeUnit;

    /// <summary>It refills up to here.</summary>
    public long maxCount;

    /// <summary>Gains of the item from any source are added to the counter, not to a stack.</summary>
    public bool IsEnergyType;

    /// <summary>A new counter starts full.</summary>
    public bool initMaxCount;

    /// <summary>The account gets the counter at this level…</summary>
    public long AccountLv;

    /// <summary>…or by clearing this world; both eEnd = no world unlocks it.</summary>
    public EDifficulty Difficulty;
    public EWorld World;
}
