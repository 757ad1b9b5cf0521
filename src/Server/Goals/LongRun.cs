using static Velmora.Data.BattlePassInfoManager;

namespace Velmora.Server;

/// <summary>Rewards of long-term goals: achievements and the battle pass.</summary>
static class LongRun
{
    public static void TakeAchievement(RequestScope my, ACHIEVE_REWARD_REQ ask, ACHIEVE_REWARD_ACK answer)
    {
        var achievement = my.Goals.Find(ask.groupID).OrRefuse();
        var step = GameInfoManager.Instance.quest.GetAchieveInfo(ask.groupID, achievement.RewardCount + 1).OrRefuse();
        Refusal.Unless(achievement.AchieveCount >= step.GetCountFactor());
        my.GiveReward(step.RewardStringKey);
        if (step.RewardItemID != 0) my.Give(step.RewardItemID, 1);
        achievement.RewardCount++;
        my.Store.UpdateAchieve(achievement);
    }

    /// <summary>
    /// The first reading in a month begins its season, and posts what the last one still owed. Both rows are sent even
    /// when nothing changed, since the client may have those of another month.
    /// </summary>
    public static AccountBattlePass ReadPass(RequestScope my)
    {
        var pass = new AccountBattlePass(my.AccountUID, my.Content.battlePassStartTime, my.Store, my.Inventory);
        Leftovers.Post(my, pass.Unclaimed);
        var changes = AssetChangeData.assetChangeData;
        (changes.battlePass, changes.battlePassClearData) = (pass.dbBattlePass, pass.dbBattlePassClear);
        return pass;
    }

    public static void TakePassReward(RequestScope my, BATTLE_PASS_REWARD_REQ ask, BATTLE_PASS_REWARD_ACK answer)
    {
        var (pass, track) = (my.BattlePass, (BPRewardType)ask.rewardType);
        var level = GameInfoManager.Instance.battlePass.GetPassInfo(pass.dbBattlePass.SeasonNumber, ask.ID).OrRefuse();
        Refusal.Unless(Enum.IsDefined(track));
        Refusal.Unless(GetRewardState(level, pass, track, my.Inventory.BattlePassTicket) == BPRewardState.UnLock);
        var (item, count) = level.RewardOf(track);
        my.DemandRoomFor(item);
        my.Give(item, count);
        pass.UpdateClearData(level.PassID, ask.rewardType);
    }

    /// <summary>Reading the pass moves it to the current season, and sends it.</summary>
    public static void UpdateSeason(
        RequestScope my, BATTLEPASS_UPDATE_SEASON_REQ ask, BATTLEPASS_UPDATE_SEASON_ACK answer) => _ = my.BattlePass;
}
