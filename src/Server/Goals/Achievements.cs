namespace Velmora.Server;

/// <summary>Counts what players do for their achievements, and pays the reward of each step.</summary>
static class Achievements
{
    /// <summary>Counts something that the player did, also for the daily quests.</summary>
    public static void Count(this RequestScope my, AchieveInfo.AchieveActionType action, long times) =>
        my.BeginDay().UpdateAchieve(action, times);

    public static void TakeReward(RequestScope my, ACHIEVE_REWARD_REQ ask, ACHIEVE_REWARD_ACK answer)
    {
        var achievement = my.BeginDay().Find(ask.groupID).OrRefuse();
        var step = GameInfoManager.Instance.quest.GetAchieveInfo(ask.groupID, achievement.RewardCount + 1).OrRefuse();
        Refusal.Unless(achievement.AchieveCount >= step.GetCountFactor());
        my.GiveReward(step.RewardStringKey);
        if (step.RewardItemID != 0) my.Give(step.RewardItemID, 1);
        achievement.RewardCount++;
        my.Store.UpdateAchieve(achievement);
    }
}
