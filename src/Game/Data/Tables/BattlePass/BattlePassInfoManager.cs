namespace Velmora.Data;

/// <summary>The steps of the battle pass.</summary>
public sealed class BattlePassInfoManager : IGameInfoCollection
{
    public enum BPRewardType { Free, Cash, Special }
    public enum BPRewardState { Lock, UnLock, Received, NoReward }

    /// <summary>The item that unlocks the paid rewards.</summary>
    public const long CASH_REWARD_TICKET_ID = ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET;

    SeasonGroups<BattlePassInfo> seasons = SeasonGroups<BattlePassInfo>.None;

    public GameInfoLoader<BattlePassInfo> table { get; private set; } = null!;

    /// <summary>The highest level of the battle pass, as of the last season in the table.</summary>
    public long LastID { get; private set; }

    public void InitCollection()
    {
        table = GameInfoLoader<BattlePassInfo>.Load("BattlePass");
        seasons = new(table, level => level.LimitSeason, level => level.PassID);
        LastID = seasons.Of(long.MaxValue)?[^1].PassID ?? 0;
    }

    public List<BattlePassInfo>? GetBattlePassInfos(long season_) => seasons.Of(season_);

    public BattlePassInfo? GetPassInfo(long season_, long passID_) =>
        GetBattlePassInfos(season_)?.Find(level => level.PassID == passID_);

    /// <summary>
    /// Where that many kills stand: the level reached, the kills that the
    /// next one needs, and those made towards it (both 0 at the last level).
    /// </summary>
    /// <returns>Progress towards the next level, 0 to 1.</returns>
    public float GetKillRatio(
        long seasonNum_, long killCount_, out long curLevel_, out long nextKillCount_, out long curLevelKillCount_)
    {
        nextKillCount_ = 0;
        curLevelKillCount_ = 0;
        var levels = GetBattlePassInfos(seasonNum_) ?? [];
        int next = levels.FindIndex(Math.Min(1, levels.Count), level => killCount_ < level.KillCount);
        if (next < 0)
        {
            curLevel_ = levels.LastOrDefault()?.PassID ?? 1;
            return 1;
        }
        curLevel_ = levels[next].PassID - 1;
        curLevelKillCount_ = killCount_ - levels[next - 1].KillCount;
        nextKillCount_ = levels[next].KillCount - levels[next - 1].KillCount;
        return (float)curLevelKillCount_ / nextKillCount_;
    }

    /// <summary>
    /// What can be done with a reward. They are taken level by level: the free one first, then the paid one, which
    /// needs a ticket, then the special one.
    /// </summary>
    public static BPRewardState GetRewardState(
        BattlePassInfo info_, IBattlePassProgress battlePass_, BPRewardType rewardType_, long ticketCount_)
    {
        var taken = battlePass_.dbBattlePassClear;
        var (reward, last, mayTake) = rewardType_ switch
        {
            BPRewardType.Free => (info_.FreeRewardID, taken.LastFreeID, true),
            BPRewardType.Cash =>
                (info_.CashRewardID, taken.LastCashID, taken.LastFreeID >= info_.PassID && ticketCount_ >= 1),
            BPRewardType.Special => (info_.SpecialRewardID, taken.LastSpecialID, taken.LastCashID >= info_.PassID),
            _ => (1, 0, false),
        };
        if (reward <= 0) return BPRewardState.NoReward;
        if (!mayTake || last + 1 < info_.PassID || battlePass_.dbBattlePass.KillCount < info_.KillCount)
            return BPRewardState.Lock;
        return last < info_.PassID ? BPRewardState.UnLock : BPRewardState.Received;
    }
}
