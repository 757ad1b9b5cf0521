using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

using static Velmora.Screens.UIComponent_TimeBox;

// One box that is not ready yet, close up: it can be opened for gems, or near its end after a short break.
public sealed partial class Velmora_TimeBox
{
    [Authored] public SceneObject popupUI = null!;
    [Authored] public Image boxIcon = null!;
    [Authored] public Text textBoxName = null!, textBoxDesc = null!;
    [Authored] public RemainTimeText textWaitTime = null!;

    /// <summary>The quilts and hints that go with the box's state.</summary>
    [Authored] public List<StateLooks> selectedLooks = [];

    /// <summary>The hints for a sealed box: its timer would start at once, or after another's.</summary>
    [Authored] public SceneObject totalTime = null!, otherWaingComment = null!;

    [Authored] public Button btnOpenSeal = null!, btnOpenByAds = null!;
    [Authored] public PriceButton btnOpenByCash = null!;

    /// <summary>The box that the popup shows; none while it is closed.</summary>
    UIComponent_TimeBox? selectedBox;

    /// <summary>All in the popup that the clock can change, as it was last drawn.</summary>
    (BoxState State, Cost Price, bool OpensAfterBreak) drawn;

    public bool IsActivePopup => popupUI.IsActive;

    void ShowPopup(UIComponent_TimeBox slot)
    {
        if (slot.itemData?.info is not { } item) return;
        (selectedBox, drawn) = (slot, Terms(slot));
        popupUI.Active = true;
        boxIcon.Sprite = slot.icon.Sprite;
        textBoxName.SetKeyArgs(new(item.nameKey));
        textBoxDesc.SetKeyArgs(new(item.descKey));
        slot.ShowTimeIn(textWaitTime);
        foreach (var looks in selectedLooks) looks.Show(slot.state);

        bool isAnyOpening = Inventory.FindOpening_TimeRewardBox().Count > 0;
        totalTime.Active = !isAnyOpening;
        otherWaingComment.Active = isAnyOpening;
        btnOpenSeal.SetVisible(slot.state == BoxState.eSeal);
        btnOpenByAds.SetVisible(slot.OpensAfterBreak);
        btnOpenByCash.SetVisible(slot.state != BoxState.eSeal);
        btnOpenByCash.Show(slot.cashCost);
    }

    static (BoxState, Cost, bool) Terms(UIComponent_TimeBox slot) => (slot.state, slot.cashCost, slot.OpensAfterBreak);

    /// <summary>
    /// Follows the selected box: its price falls as the player watches, and one that wakes up has nothing left to ask.
    /// </summary>
    void FollowSelectedBox()
    {
        if (selectedBox is not { } slot || Terms(slot) == drawn) return;
        if (slot.state == BoxState.eComplete) ClosePopup();
        else ShowPopup(slot);
    }

    [Bindable]
    public void ClosePopup()
    {
        popupUI.Active = false;
        selectedBox = null;
    }

    [Bindable]
    void _OpenSeal()
    {
        if (selectedBox?.itemData is not { ItemUID: var uid }) return;
        request.Send<TIME_REWARD_BOX_OPEN_ACK>(
            (ok, fail) => Session.Send_TIME_REWARD_BOX_OPEN_REQ(uid, ok, fail), OnTimerStarted);
    }

    void OnTimerStarted(TIME_REWARD_BOX_OPEN_ACK answer)
    {
        Velmora_Analytics.LogEvent(Velmora_Analytics.tiemBoxOpen);
        ClosePopup();
    }

    [Bindable]
    void _OpenBoxByCash()
    {
        if (selectedBox is not { itemData: { } box } slot) return;
        if (slot.cashCost.IsShort) MessageBoxes.Tell(new("상점:재화부족"), ClosePopup);
        else Send_RewardReq(box.ItemUID, byCash: true);
    }

    [Bindable]
    void _OpenBoxByAds()
    {
        if (selectedBox?.itemData is not { ItemUID: var uid }) return;
        request.SendAfterBreak<TIME_REWARD_BOX_REWARD_ACK>(
            (log, ok, fail) => Session.Send_TIME_REWARD_BOX_REWARD_REQ(uid, openByCash: false, log, ok, fail),
            OnBoxOpened);
    }
}
