namespace Velmora.Data;

/// <summary>A level of the battle pass, with a reward on each track.</summary>
public sealed class BattlePassInfo : GameInfoBase
{
    /// <summary>The number of the battle pass level, from 1 on.</summary>
    public long PassID;

    /// <summary>The last season in which this row counts.</summary>
    public long LimitSeason;

    /// <summary>How many foes must be killed in the season to reach the level.</summary>
    public long KillCount;

    public long CashRewardID, CashRewardCount, FreeRewardID, FreeRewardCount, SpecialRewardID, SpecialRewardCount;

    public (long ItemID, long Count) RewardOf(BattlePassInfoManager.BPRewardType track) => track switch
    {
        BattlePassInfoManager.BPRewardType.Free => (FreeRewardID, FreeRewardCount),
        BattlePassInfoManager.BPRewardType.Cash => (CashRewardID, CashRewardCount),
        _ => (SpecialRewardID, SpecialRewardCount),
    };
}
