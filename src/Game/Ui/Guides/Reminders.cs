using Velmora.Account;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Ui;

/// <summary>
/// Schedules the local notifications. Each is scheduled again when its cause or the language changes.
/// </summary>
public static class Reminders
{
    const int TicketsId = 1000, TimeRewardId = 2012, DailyQuestId = AccountAchieve.NOTIFICATION_ID;

    /// <summary>The id of the first box's reminder. Each box that an account can hold has one more.</summary>
    const int TimeBoxId = 4000;

    const int HoursOfTickets = 6, HoursOfTimeReward = 12;

    /// <summary>The hour at which the player is reminded of open daily quests.</summary>
    const int Evening = 22;

    /// <summary>Plans the reminder that the play tickets are full, if they are not yet.</summary>
    public static void Tickets()
    {
        var inventory = GameDataManager.Instance.data.inventory;
        if (inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.ITEMID_TICKET) is not { } refill) return;
        LocalNotifications.Service.Cancel(TicketsId);
        if (inventory.Ticket < refill.rechargeInfo?.maxCount)
            Plan(TicketsId, "에너지회복", DateTime.Now.AddHours(HoursOfTickets));
    }

    public static void TimeReward() => Plan(TimeRewardId, "시간보상", DateTime.Now.AddHours(HoursOfTimeReward));

    /// <summary>Plans the reminder of daily quests, if there are rewards left to take today.</summary>
    public static void DailyQuest() => DailyQuest(DateTime.Now);

    /// <param name="now">The time that the device's clock shows.</param>
    public static void DailyQuest(DateTime now)
    {
        if (!UIGuideFocus.IsSystemOpen("ShopMailBox", out _)) return;
        LocalNotifications.Service.Cancel(DailyQuestId);
        bool allDone = GameDataManager.Instance.data.account.achieveData.IsAllClearDailyQuest();
        if (allDone || now.Hour >= Evening) return;
        Plan(DailyQuestId, "일일퀘스트", now.Date.AddHours(Evening));
    }

    /// <summary>
    /// Plans a reminder for each reward box, also for those in
    /// the queue: their timers start without anybody being told.
    /// </summary>
    public static void TimeBoxes()
    {
        for (int i = 0; i < InventoryBase.MAX_TIME_REWARD_BOX_COUNT; i++)
            LocalNotifications.Service.Cancel(TimeBoxId + i);
        foreach (var (i, box) in GameDataManager.Instance.data.inventory.FindOpening_TimeRewardBox().Index())
        {
            var end = GameInfoManager.Instance.timeRewardBox.GetInfoByItemID(box.ItemID)!.GetEndTime(box);
            var localEnd = DateTime.Now + LocalDateTime.CalcRemainTime(end);
            Plan(TimeBoxId + i, "상자열림", localEnd, box.info?.nameKey.FromTable());
        }
    }

    /// <param name="subject">The name that the texts mention; none if they mention none.</param>
    static void Plan(int id, string text, DateTime time, string? subject = null)
    {
        LocalNotifications.Service.Schedule(new(id, Say($"{text}_Title"), Say($"{text}_Body"), time));

        string Say(string key) => StringManager.Instance.GetStringFormat(key, subject);
    }
}
