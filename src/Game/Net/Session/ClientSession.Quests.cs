/*
 * Handles what recurs by day or season: attendance, quests, bingo and the battle pass. Requests go
 * out through Send or SendPacket; answers without a callback reach the Recv_ methods that
 * AddHandlers has registered. By then HandlePacket has merged the changes, so those methods just
 * show rewards, log or plan reminders. Screen may be null, in which case nothing is shown or
 * planned.
 */
using Velmora.Data;

namespace Velmora.Net;

// Attendance, quests, bingo and the battle pass.
public sealed partial class ClientSession
{
    /// <summary>Asks for the daily reset when one of its two counters has refilled.</summary>
    public void RESET_DAILY_DATA_IF_NEED()
    {
        // One full counter is enough, and both together still cause a single request. The answer
        // goes to Recv_RESET_DAILY_DATA_ACK.
        if (IsFull(ItemInfoManager.AUTO_RECHARGE_ID_BINGO_RESET_ENABLE)
            || IsFull(ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST))
            SendPacket(new RESET_DAILY_DATA_REQ());
    }

    /// <summary>
    /// A counter that the inventory lacks gives null, and null &gt; 0 is false, so it counts as not
    /// full.
    /// </summary>
    bool IsFull(long counter) => dataManager.data.inventory.FindAutoRechargeItem(counter)?.GetCount() > 0;

    /// <summary>Plans the reminders anew: the sign-in planned them by yesterday's quests.</summary>
    public void Recv_RESET_DAILY_DATA_ACK(BaseACK packet) => Screen?.PlanReminders();

    public void Send_ATTENDANCE_REQ(Action? onFail = null) => SendPacket(new ATTENDANCE_REQ(), onFail);

    /// <summary>
    /// Runs for each successful attendance answer, so a refused request is not logged as
    /// attendance.
    /// </summary>
    public void Recv_ATTENDANCE_ACK(BaseACK packet)
    {
        Velmora_Analytics.LogEvent(Velmora_Analytics.attendance);
        ShowRewards(packet);
    }

    public void Send_DAILY_QUEST_REWARD_REQ(long questID, Action? onFail = null) =>
        SendPacket(new DAILY_QUEST_REWARD_REQ { QuestID = questID }, onFail);

    public void Recv_DAILY_QUEST_REWARD_ACK(BaseACK packet)
    {
        ShowRewards(packet);
        // The reward has been merged already, so this check includes the quest just claimed. The
        // reminders are planned anew only once all daily quests are done.
        if (dataManager.data.account.achieveData.IsAllClearDailyQuest()) Screen?.PlanReminders();
    }

    static void ShowRewards(BaseACK packet)
    {
        // An answer without obtained items, be the list null or empty, opens no reward display.
        // The cast requires a ChangeACK, so pass no other kind of answer.
        if (((ChangeACK)packet).changes.listObtainedItem is { Count: > 0 } rewards) Screen?.ShowRewards(rewards);
    }

    public void Send_DAILY_MISSION_REWARD_REQ(
        long missionID, long missionTicketID, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        var request = new DAILY_MISSION_REWARD_REQ { missionID = missionID, missionTicketID = missionTicketID };
        Send(request, onRecieve, onFail);
    }

    public void Send_ACHIEVE_REWARD_REQ(long groupID, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new ACHIEVE_REWARD_REQ { groupID = groupID }, onRecieve, onFail);

    // ---- bingo ----

    public void Send_EVENT_BINGO_CELL_CHANGE_REQ(
        DB_EventBingoCell cell, AdsLogDatas? adsLogDatas, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        // The flag follows from the ad data: null means that no video was watched, so rewardVideo
        // is false. Callers can't set the two to contradict each other.
        var request = new EVENT_BINGO_CELL_CHANGE_REQ
        {
            cellX = cell.CellX,
            cellY = cell.CellY,
            rewardVideo = adsLogDatas is not null,
            adsLogData = adsLogDatas,
        };
        Send(request, onRecieve, onFail);
    }

    public void Send_EVENT_BINGO_CELL_EVENT_REQ(
        DB_EventBingoCell cell, AdsLogDatas? adsLogDatas, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        // Here the ad data goes alone, without a flag beside it; null stands for no ad.
        var request = new EVENT_BINGO_CELL_EVENT_REQ
        {
            cellX = cell.CellX,
            cellY = cell.CellY,
            adsLogData = adsLogDatas,
        };
        Send(request, onRecieve, onFail);
    }

    public void Send_EVENT_BINGO_CELL_REWARD_REQ(
        DB_EventBingoCell cell, Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new EVENT_BINGO_CELL_REWARD_REQ { cellX = cell.CellX, cellY = cell.CellY }, onRecieve, onFail);

    /// <summary>
    /// Skipped when the request has an onRecieve, so such a caller must show the rewards itself.
    /// </summary>
    public void Recv_EVENT_BINGO_CELL_REWARD_ACK(BaseACK packet) => ShowRewards(packet);

    // ---- the battle pass ----

    public void Send_BATTLE_PASS_REWARD_REQ(
        long ID, BattlePassInfoManager.BPRewardType rewardType, Action<BaseACK>? onRecieve, Action? onFail = null) =>
        Send(new BATTLE_PASS_REWARD_REQ { ID = ID, rewardType = (int)rewardType }, onRecieve, onFail);

    public void Send_BATTLEPASS_UPDATE_SEASON_REQ(Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new BATTLEPASS_UPDATE_SEASON_REQ(), onRecieve, onFail);
}
