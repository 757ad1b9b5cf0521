using Velmora.Account;
using Velmora.Net;

namespace Velmora.Ui;

/// <summary>Notices about what waits for the player. Each is planned anew whenever things have changed, or the language.</summary>
public static class Reminders
{
    const int TimeRewardId = 2012, DailyQuestId = AccountAchieve.NOTIFICATION_ID;
    const int HoursOfTimeReward = 12;

    /// <summary>Hour of the evening at which quests are called to mind.</summary>
    const int Evening = 22;

    public static void TimeReward() => Plan(TimeRewardId, "시간보상", DateTime.Now.AddHours(HoursOfTimeReward));

    /// <summary>Only as long as there are rewards left to take today.</summary>
    public static void DailyQuest()
    {
        if (!UIGuideFocus.IsSystemOpen("ShopMailBox", out _)) return;
        LocalNotifications.Service.Cancel(DailyQuestId);
        if (GameDataManager.Instance.data.account.achieveData.IsAllClearDailyQuest() || DateTime.Now.Hour >= Evening) return;
        Plan(DailyQuestId, "일일퀘스트", DateTime.Today.AddHours(Evening));
    }

    static void Plan(int id, string text, DateTime time) =>
        LocalNotifications.Service.Schedule(new(id, $"{text}_Title".FromTable(), $"{text}_Body".FromTable(), time));
}
