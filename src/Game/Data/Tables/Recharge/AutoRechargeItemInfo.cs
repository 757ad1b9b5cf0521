namespace Velmora.Data;

/// <summary>How a counter recharges. An account gets the counter when it reaches the row's level or world.</summary>
public sealed class AutoRechargeItemInfo : GameInfoBase
{
    /// <summary>When the counter recharges: step by step as time passes, or fully at each new day or week.</summary>
    public enum ETiming { Realtime, Daily, Weekly }

    /// <summary>The item that the counter counts; 0 = a counter without an item.</summary>
    public long itemID;

    public ETiming timing;
    public int daily_UTCHour;

    /// <summary>Seconds that a step takes, and how much it adds to the counter.</summary>
    public long rechargeSec, rechargeUnit;

    /// <summary>The count at which the counter stops to recharge.</summary>
    public long maxCount;

    /// <summary>Items of this kind, wherever the account gains them, go into the counter, not into a stack.</summary>
    public bool IsEnergyType;

    /// <summary>A new counter starts full. If not, it starts at 0.</summary>
    public bool initMaxCount;

    /// <summary>The account level that brings the counter, unless clearing a world brings it sooner.</summary>
    public long AccountLv;

    /// <summary>The world whose clear brings the counter, and at which difficulty; both eEnd = no world does.</summary>
    public EDifficulty Difficulty;
    public EWorld World;
}
