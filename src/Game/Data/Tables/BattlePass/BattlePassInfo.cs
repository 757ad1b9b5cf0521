namespace Velmora.Data;

/// <summary>A level of the battle pass, with a reward on each track.</summary>
public sealed class BattlePassInfo : GameInfoBase
{
    /// <summary>The number of the level.</summary>
    public long PassID;

    /// <summary>The last season to which the row applies.</summary>
    public long LimitSeason;

    /// <summary>Kills of the season that reach the level.</summary>
    public long KillCount;

    public long CashRewardID, CashRewardCount, FreeRewardID, FreeRewardCount, SpecialRewardID, SpecialRewardCount;

    public (long ItemID, long Count) RewardOf(BattlePassInfoManager.BPRewardType track) => track switch
    {
        BattlePassInfoManager.BPRewardType.Free => (FreeRewardID, FreeRewardCount),
        BattlePassInfoManager.BPRewardType.Cash => (CashRewardID, CashRewardCount),
        _ => (SpecialRewardID, SpecialRewardCount),
    };
}
