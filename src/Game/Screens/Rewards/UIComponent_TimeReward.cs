using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The lobby's button for the reward that gathers while the player is away.</summary>
public sealed class UIComponent_TimeReward : UiComponent
{
    [Authored] public Button btnReqReward = null!;

    /// <summary>The red dot that is shown while there is enough to take.</summary>
    [Authored] public SceneObject icon_Reddot = null!;

    readonly ZDataFlagChecker dcInventory = new(-1);
    double nextLook;

    static DB_AutoRechargeItem? Time =>
        GameDataManager.Instance.data.inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.TIME_REWARD_TICKET_ID);

    static bool IsEnough => Time?.GetCount() >= ItemInfoManager.TIME_REWARD_REQ_MIN_COUNT;

    protected override void OnCreated() => btnReqReward.Click.Listen(OnClickReqReward);

    /// <summary>Refreshes the red dot when the inventory changes, and once a second as the reward grows.</summary>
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
            MessageBoxes.Tell(new("UI_TIME_REWARD_FAIL"));
            return;
        }
        if (UISystem.Instance.ShowMsgBox<UIMessageBox_TimeReward>() is not { } box) return;
        box.SetData("시간보상".FromTable(), () => SendTimeReward(null), null, ItemInfoManager.CalcTimeReward(time));
        box.onAds = () => UIScene_RewardAds.Show(() =>
        {
            box.Close();
            SendTimeReward(ClientSession.Instance.MakeAdsLogData());
        });
    }

    /// <param name="adsLogDatas">The log of the video that was watched for the reward; null without one.</param>
    public static void SendTimeReward(AdsLogDatas? adsLogDatas) =>
        ClientSession.Instance.Send_TIME_REWARD_REQ(adsLogDatas, OnRewarded);

    static void OnRewarded(BaseACK answer)
    {
        var heading = $"{"시간보상".FromTable()}\n{"UI_보상획득".FromTable()}";
        Rewards.List(((ChangeACK)answer).changes.listObtainedItem, heading);
        Velmora_Analytics.LogEvent(Velmora_Analytics.timeReward);
        Reminders.TimeReward();
    }
}
