namespace Velmora.Server;

/// <summary>Rewards of achievements.</summary>
static class Achievements
{
    public static void TakeReward(RequestScope my, ACHIEVE_REWARD_REQ ask, ACHIEVE_REWARD_ACK answer)
    {
        var achievement = my.Goals.Find(ask.groupID).OrRefuse();
        var step = GameInfoManager.Instance.quest.GetAchieveInfo(ask.groupID, achievement.RewardCount + 1).OrRefuse();
        Refusal.Unless(achievement.AchieveCount >= step.GetCountFactor());
        my.GiveReward(step.RewardStringKey);
        if (step.RewardItemID != 0) my.Give(step.RewardItemID, 1);
        achievement.RewardCount++;
        my.Store.UpdateAchieve(achievement);
    }
}
