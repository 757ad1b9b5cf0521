using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;
using static Velmora.Screens.UIComponent_TimeBox;

namespace Velmora.Screens;

/// <summary>The account's time boxes in their beds, oldest first. A press opens one that is ready.</summary>
public sealed partial class Velmora_TimeBox : UiComponent
{
    /// <summary>The beds, one for each box that an account can hold.</summary>
    [Authored] public List<UIComponent_TimeBox> listBoxSlot = [];

    /// <summary>Called when the player has closed the reveal of a reward.</summary>
    public Action? onReceiveReward;

    readonly ZDataFlagChecker dcItems = new(-1);
    readonly WindowRequest request = new();

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;
    static ClientSession Session => ClientSession.Instance;

    protected override void OnCreated()
    {
        foreach (var slot in listBoxSlot) slot.onClick = OnClickItem;
    }

    protected override void OnFrame()
    {
        if (dcItems.Check(Inventory.dfItem))
        {
            _UpdateUI();
            _UpdateFreeRewardUI();
            Reminders.TimeBoxes();
        }
        FollowSelectedBox();
    }

    void _UpdateUI()
    {
        long? selected = selectedBox?.itemData?.ItemUID;
        var listBoxItems = Inventory.FindItemsByItemType(EItemType.eTimeRewardBox)
            .OrderBy(box => (box.RegDate, box.ItemUID))
            .ToList();
        foreach (var (place, slot) in listBoxSlot.Index()) slot.SetData(listBoxItems.ElementAtOrDefault(place));

        // The selected box may have moved up a bed, or be gone.
        if (selected is null) return;
        if (listBoxSlot.Find(slot => slot.itemData?.ItemUID == selected) is { } bed) ShowPopup(bed);
        else ClosePopup();
    }

    void OnClickItem(DB_Item box, UIComponent_TimeBox slot)
    {
        // The rest of a double click would meet the box that has moved up.
        if (request.IsBusy) return;
        if (IsActivePopup) ClosePopup();
        else if (slot.currentState == BoxState.eComplete) Send_RewardReq(box.ItemUID, byCash: false);
        else ShowPopup(slot);
    }

    void Send_RewardReq(long itemUID, bool byCash) => request.Send<TIME_REWARD_BOX_REWARD_ACK>(
        (ok, fail) => Session.Send_TIME_REWARD_BOX_REWARD_REQ(itemUID, byCash, adsLogDatas: null, ok, fail),
        OnBoxOpened);

    void OnBoxOpened(TIME_REWARD_BOX_REWARD_ACK answer)
    {
        ClosePopup();
        Rewards.Reveal(answer, onReceiveReward);
        Velmora_Analytics.LogEvent(Velmora_Analytics.tiemBoxGetReward);
    }
}
