using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The lobby's button for the reward that gathers while the player is away.</summary>
public sealed class UIComponent_TimeReward : UiComponent
{
    [Authored] public Button btnReqReward = null!;

    /// <summary>Shown while there is enough to take.</summary>
    [Authored] public SceneObject icon_Reddot = null!;

    readonly ZDataFlagChecker dcInventory = new(-1);
    double nextLook;

    static DB_AutoRechargeItem? Time =>
        GameDataManager.Instance.data.inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.TIME_REWARD_TICKET_ID);

    static bool IsEnough => Time?.GetCount() >= ItemInfoManager.TIME_REWARD_REQ_MIN_COUNT;

    protected override void OnCreated() => btnReqReward.Click.Listen(OnClickReqReward);

    /// <summary>The reward grows with the clock, and is gone when it has been taken.</summary>
    protected override void OnFrame()
    {
        if (!dcInventory.Check(GameDataManager.Instance.data.inventory.dfItem) && Clock.RealTime < nextLook) return;
        nextLook = Clock.RealTime + 1;
        icon_Reddot.Active = IsEnough;
    }

    public void OnClickReqReward()
    {
        if (Time is not { } time || !IsEnough)
        {
            UISystem.Instance.ShowMsgBox<UIMessageBox_OK>("UIMessageBox_OK")?.SetData(new("UI_TIME_REWARD_FAIL"));
            return;
        }
        if (UISystem.Instance.ShowMsgBox<UIMessageBox_TimeReward>("UIMessageBox_TimeReward") is not { } box) return;
        box.SetData("시간보상".FromTable(), () => SendTimeReward(null), null, ItemInfoManager.CalcTimeReward(time));
        box.onAds = () => UIScene_RewardAds.Show(() =>
        {
            box.Close();
            SendTimeReward(ClientSession.Instance.MakeAdsLogData());
        });
    }

    /// <param name="adsLogDatas">Of the video that was watched for it; none without one.</param>
    public static void SendTimeReward(AdsLogDatas? adsLogDatas) => ClientSession.Instance.Send_TIME_REWARD_REQ(adsLogDatas, static answer =>
    {
        var changes = ((ChangeACK)answer).changes;
        GameDataManager.Instance.data.MergeAssetChange(changes);
        UISystem.Instance.ShowMsgBox<UIMessageBox_ItemSlotGrid_YesNo>("UIMessageBox_ItemSlotGrid_YesNo")?.SetData(
            $"{"시간보상".FromTable()}\n{"UI_보상획득".FromTable()}", null, null, changes.listObtainedItem);
        Velmora_Analytics.LogEvent(Velmora_Analytics.timeReward);
        Reminders.TimeReward();
    });
}
