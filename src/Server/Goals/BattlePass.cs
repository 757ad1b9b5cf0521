using static Velmora.Data.BattlePassInfoManager;

namespace Velmora.Server;

/// <summary>The battle pass: its monthly season, and the rewards of its levels.</summary>
static class BattlePass
{
    /// <summary>
    /// The account's pass. In a new month its season begins, and what the last one still owed is posted. Both rows are
    /// sent even when nothing changed, since the client may have those of another month.
    /// </summary>
    public static AccountBattlePass BeginSeason(RequestScope my)
    {
        var pass = new AccountBattlePass(my.AccountUID, my.Content.battlePassStartTime, my.Store, my.Inventory);
        UnclaimedRewards.Post(my, pass.Unclaimed);
        var changes = AssetChangeData.assetChangeData;
        changes.battlePass = pass.dbBattlePass;
        changes.battlePassClearData = pass.dbBattlePassClear;
        return pass;
    }

    public static void TakeReward(RequestScope my, BATTLE_PASS_REWARD_REQ ask, BATTLE_PASS_REWARD_ACK answer)
    {
        var pass = my.BeginPassSeason();
        var track = (BPRewardType)ask.rewardType;
        var level = GameInfoManager.Instance.battlePass.GetPassInfo(pass.dbBattlePass.SeasonNumber, ask.ID).OrRefuse();
        Refusal.Unless(Enum.IsDefined(track));
        Refusal.Unless(GetRewardState(level, pass, track, my.Inventory.BattlePassTicket) == BPRewardState.UnLock);
        var (item, count) = level.RewardOf(track);
        my.DemandRoomFor(item);
        my.Give(item, count);
        pass.UpdateClearData(level.PassID, ask.rewardType);
    }

    public static void UpdateSeason(
        RequestScope my, BATTLEPASS_UPDATE_SEASON_REQ ask, BATTLEPASS_UPDATE_SEASON_ACK answer) => my.BeginPassSeason();
}
