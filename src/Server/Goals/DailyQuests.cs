namespace Velmora.Server;

/// <summary>Daily quests: small tasks that bring points, and the milestones that the points reach.</summary>
static class DailyQuests
{
    public static void TakeReward(RequestScope my, DAILY_QUEST_REWARD_REQ ask, DAILY_QUEST_REWARD_ACK answer)
    {
        var quest = my.BeginDay().FindDailyQuest(ask.QuestID).OrRefuse();
        var info = quest.info.OrRefuse();
        Refusal.Unless(quest.RewardState == 0, No.Gone);
        Refusal.Unless(quest.EventCount >= info.Count, No.Gone);
        my.Give(RewardOf(info));
        quest.RewardState = 1;
        my.Store.UpdateDailyQuest(quest);
        // A claimed quest gives daily points, which count towards the milestone quests.
        my.Count(info.RewardActionType, info.RewardActionCount);
        answer.rewardActionCount = info.RewardActionCount;
    }

    static List<DB_Item> RewardOf(DailyQuestInfo quest) => quest.ItemID != 0
        ? [new() { ItemID = quest.ItemID, ItemCount = quest.ItemCount }]
        : Rewards.Roll(quest.RewardName);

    public static void Reset(RequestScope my)
    {
        var goals = my.StoredGoals;
        UnclaimedRewards.Post(my, ClaimFinished(goals));
        goals.ResetDailyQuest();
        foreach (long quest in GameInfoManager.Instance.quest.table_DailyQuest.GetCurrent().Keys)
        {
            if (goals.FindDailyQuest(quest) is not null) continue;
            goals.listDailyQuest.Add(my.Store.UpdateDailyQuest(new() { AccountUID = my.AccountUID, QuestID = quest }));
        }
    }

    /// <summary>Claims all that was earned, also the milestones that the claimed tasks' points reach.</summary>
    static List<DB_Item> ClaimFinished(AccountAchieve goals)
    {
        var earned = new List<DB_Item>();
        while (goals.listDailyQuest.Find(quest => quest.IsClaimable) is { info: { } info } finished)
        {
            finished.RewardState = 1;
            goals.UpdateAchieve(info.RewardActionType, info.RewardActionCount);
            earned.AddRange(RewardOf(info));
        }
        return earned;
    }
}
