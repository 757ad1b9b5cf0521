namespace Velmora.Server;

/// <summary>The daily reset, attendance, daily quests and the daily mission.</summary>
static class Today
{
    /// <summary>The counters that tell that a day has turned: for the quests, and for the bingo board.</summary>
    static readonly long[] DailyMarks =
        [ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST, ItemInfoManager.AUTO_RECHARGE_ID_BINGO_RESET_ENABLE];

    /// <summary>The client asks for it as soon as it sees one of the two daily counters full.</summary>
    public static void Begin(RequestScope my, RESET_DAILY_DATA_REQ ask, RESET_DAILY_DATA_ACK answer) => ResetIfDue(my);

    /// <summary>Resets the daily quests and the bingo board, each when its daily counter has refilled.</summary>
    public static void ResetIfDue(RequestScope my)
    {
        if (Spend(my, ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST)) ResetQuests(my);
        if (Spend(my, ItemInfoManager.AUTO_RECHARGE_ID_BINGO_RESET_ENABLE)) Bingo.DealBoard(my);
    }

    /// <summary>
    /// The daily counters are spent by themselves, so a clock that was once set far ahead would stop quests and bingo
    /// until that date. Tickets, which players spend, keep theirs.
    /// </summary>
    public static void ReturnFromFuture(RequestScope my)
    {
        foreach (long mark in DailyMarks)
            if (my.Inventory.FindAutoRechargeItem(mark) is { } counter && counter.ReturnToToday())
                my.Store.UpdateAutoRechargeItem(counter, 0, 0);
    }

    static void ResetQuests(RequestScope my)
    {
        var goals = my.StoredGoals;
        Leftovers.Post(my, ClaimFinishedQuests(goals));
        goals.ResetDailyQuest();
        foreach (long quest in GameInfoManager.Instance.quest.table_DailyQuest.GetCurrent().Keys)
        {
            if (goals.FindDailyQuest(quest) is not null) continue;
            goals.listDailyQuest.Add(my.Store.UpdateDailyQuest(new() { AccountUID = my.AccountUID, QuestID = quest }));
        }
    }

    /// <summary>Claims all that was earned, also the milestones that the claimed tasks' points reach.</summary>
    static List<DB_Item> ClaimFinishedQuests(AccountAchieve goals)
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

    static List<DB_Item> RewardOf(DailyQuestInfo quest) => quest.ItemID != 0
        ? [new() { ItemID = quest.ItemID, ItemCount = quest.ItemCount }]
        : Payout.Roll(quest.RewardName);

    static bool Spend(RequestScope my, long mark)
    {
        if (my.Inventory.FindAutoRechargeItem(mark) is not { } counter || counter.GetCount() is not (> 0 and var count))
            return false;
        counter.UseAll();
        my.Store.UpdateAutoRechargeItem(counter, 0, -count);
        return true;
    }

    public static void Attend(RequestScope my, ATTENDANCE_REQ ask, ATTENDANCE_ACK answer)
    {
        Refusal.Unless(my.Inventory.DecreaseItem(ItemInfoManager.ITEMID_ATTENDANCE_TICKET, 1), No.Gone);
        my.Give(ItemInfoManager.ITEMID_ATTENDANCE_SUM, 1);
        var days = GameInfoManager.Instance.quest.attendanceTable;
        long day = (my.Inventory.GetItemCount(ItemInfoManager.ITEMID_ATTENDANCE_SUM) - 1) % days.GetCurrent().Count + 1;
        var reward = days.Find(day).OrRefuse();
        my.Give(reward.ItemID, reward.ItemCount);
    }

    public static void TakeQuestReward(RequestScope my, DAILY_QUEST_REWARD_REQ ask, DAILY_QUEST_REWARD_ACK answer)
    {
        var quest = my.Goals.FindDailyQuest(ask.QuestID).OrRefuse();
        var info = quest.info.OrRefuse();
        Refusal.Unless(quest.RewardState == 0 && quest.EventCount >= info.Count, No.Gone);
        my.Give(RewardOf(info));
        quest.RewardState = 1;
        my.Store.UpdateDailyQuest(quest);
        // A claimed quest gives daily points, which count towards the milestone quests.
        my.Goals.UpdateAchieve(info.RewardActionType, info.RewardActionCount);
        answer.rewardActionCount = info.RewardActionCount;
    }

    /// <summary>The daily mission trades the items that it asks for against its reward.</summary>
    public static void TakeMissionReward(RequestScope my, DAILY_MISSION_REWARD_REQ ask, DAILY_MISSION_REWARD_ACK answer)
    {
        var mission = GameInfoManager.Instance.quest.table.Find(ask.missionID).OrRefuse();
        var wish = (mission.subQuest?.FirstOrDefault()).OrRefuse();
        Refusal.Unless(mission.HeroType == EHeroType.eAccount);
        Refusal.Unless(ask.missionTicketID == ItemInfoManager.ITEMID_DAILY_MISSION_TICKET);
        my.Take(wish.Param0, wish.Param1);
        my.Take(ItemInfoManager.ITEMID_DAILY_MISSION_TICKET, 1);
        foreach (var (item, count) in mission.rewards) my.Give(item, count);
    }
}
