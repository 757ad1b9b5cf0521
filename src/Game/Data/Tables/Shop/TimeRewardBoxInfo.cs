namespace Velmora.Data;

/// <summary>
/// A time reward box. It is sealed until its timer starts, and can be opened when the timer ends, or sooner for gems.
/// The item's dates hold the state: sealed while RegDate equals ServerUpdateDate; else ServerUpdateDate is the start.
/// </summary>
public sealed class TimeRewardBoxInfo : GameInfoBase
{
    /// <summary>Minutes: with no more than these left to wait, a short break opens a box.</summary>
    const double MinutesOfBreak = 120;

    public long BoxItemID;
    public double WaitMinutes = 240;

    /// <summary>The key of the reward in the box.</summary>
    public string StringKey = "";

    /// <summary>The gems that opening the box at once costs. The price falls as the timer runs.</summary>
    public long CashCount;

    public override long OwnerID() => BoxItemID;

    public RewardInfo? rewardInfo => field ??= FindReward();

    public static bool IsSealed(DB_Item item_) => item_.RegDate.Ticks == item_.ServerUpdateDate.Ticks;

    /// <summary>Whether the box waits in the queue: its timer will start, but has not yet.</summary>
    public static bool IsStandBy(DB_Item item_) => !IsSealed(item_) && item_.ServerUpdateDate > LocalDateTime.UtcNow;

    public DateTime GetEndTime(DB_Item item_) => item_.ServerUpdateDate.AddMinutes(WaitMinutes);

    public bool IsComplete(DB_Item item_) => !IsSealed(item_) && GetEndTime(item_) <= LocalDateTime.UtcNow;

    /// <summary>
    /// Whether a short break opens the box. One in the queue has its whole time left, however long the queue is.
    /// </summary>
    public bool OpensAfterBreak(DB_Item item_) =>
        (IsStandBy(item_) ? WaitMinutes : (GetEndTime(item_) - LocalDateTime.UtcNow).TotalMinutes) <= MinutesOfBreak;

    /// <summary>How many gems open the box now.</summary>
    public int CalcCashCount(DB_Item item_) =>
        IsSealed(item_) || IsStandBy(item_) ? (int)CashCount : CalcCashCount(GetEndTime(item_));

    public int CalcCashCount(DateTime endTime_)
    {
        double left = (endTime_ - LocalDateTime.UtcNow).TotalMinutes;
        return left <= 0 ? 0 : (int)MathF.Ceiling((float)(left / WaitMinutes * CashCount));
    }

    RewardInfo? FindReward()
    {
        var reward = GameInfoManager.Instance.reward.GetRewardInfo(StringKey);
        if (reward is null) Debug.LogError($"{StringKey} 리워드 정보를 찾을 수 없음");
        return reward;
    }
}
