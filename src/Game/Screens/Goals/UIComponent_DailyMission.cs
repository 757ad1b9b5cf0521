using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The mission that returns with its ticket: gather some of an item, and trade them for a reward.</summary>
public sealed class UIComponent_DailyMission : UiComponent
{
    public enum DailyMissionState { eNone, eRunning, eComplete, eWaiting }

    /// <summary>
    /// The id of the mission's ticket in the table of recharge counters, and that of the mission in the quest table.
    /// </summary>
    [Authored] public long autoRechargeID, dailyMissionID;

    /// <summary>The looks of the mission, one for each state.</summary>
    [Authored] public StateLooks listMissionStateUI = null!;

    [Authored] public Text textMissionRatio = null!;
    [Authored] public RemainTimeText textRemainTime = null!;
    [Authored] public Button btnReward = null!;

    readonly ZDataFlagChecker invenCheck = new(-1);
    readonly WindowRequest request = new();

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    QuestInfo? questInfo => GameInfoManager.Instance.quest.table.Find(dailyMissionID);

    /// <summary>What the mission asks for: Param0 is the item to gather, Param1 how many.</summary>
    QuestSubInfo? questSubInfo => questInfo?.subQuest?.FirstOrDefault();

    /// <summary>The counter of the ticket. It is looked up each time, since a new sign-in replaces it.</summary>
    DB_AutoRechargeItem? autoChargeItem => Inventory.FindAutoRechargeItem(autoRechargeID);

    public DailyMissionState missionState
    {
        get
        {
            if (autoChargeItem is not { } ticket || questSubInfo is not { } wish) return DailyMissionState.eNone;
            if (ticket.GetCount() == 0) return DailyMissionState.eWaiting;
            bool hasAll = Inventory.GetItemCount(wish.Param0) >= wish.Param1;
            return hasAll ? DailyMissionState.eComplete : DailyMissionState.eRunning;
        }
    }

    protected override void OnFrame()
    {
        if (invenCheck.Check(Inventory.dfItem)) _UpdateUI();
    }

    /// <summary>Draws the mission. Also called when the wait for the next ticket ends.</summary>
    [Bindable]
    void _UpdateUI()
    {
        var state = missionState;
        listMissionStateUI.Show(state);
        if (state == DailyMissionState.eWaiting) _UpdateWaitTime();
        if (questSubInfo is { } wish)
            textMissionRatio.SetKeyFormat("일일미션상태", Inventory.GetItemCount(wish.Param0), wish.Param1);
    }

    void _UpdateWaitTime() => textRemainTime.SetNextCharge(autoChargeItem);

    /// <summary>Tells where the item is found, and how many the player has.</summary>
    [Bindable]
    void OnClickHelp()
    {
        if (questSubInfo is not { Param0: var wish }) return;
        if (RewardPreview.Item(wish, Inventory.GetItemCount(wish)) is not { } item) return;
        var tooltip = UISystem.Instance.ShowTooltip<UITooltipBase>(UITooltipRoot.ETooltipType.eItem, item, Placement);
        tooltip?.SetEdgePosition(Placement, Edge.Top, 0);
    }

    [Bindable]
    public void OnClickReward()
    {
        if (missionState != DailyMissionState.eComplete || autoChargeItem is not { } ticket) return;
        request.Send<DAILY_MISSION_REWARD_ACK>(
            (answered, failed) =>
                ClientSession.Instance.Send_DAILY_MISSION_REWARD_REQ(dailyMissionID, ticket.ItemID, answered, failed),
            answer => Rewards.Reveal(answer),
            locks: btnReward);
    }
}
