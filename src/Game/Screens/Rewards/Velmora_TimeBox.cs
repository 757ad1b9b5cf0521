using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;
using static Velmora.Screens.UIComponent_TimeBox;

namespace Velmora.Screens;

/// <summary>The account's time boxes in their beds, oldest first. A press opens one that is ready.</summary>
public sealed class Velmora_TimeBox : UiComponent
{
    /// <summary>The beds, one for each box that an account can hold.</summary>
    [Authored] public List<UIComponent_TimeBox> listBoxSlot = [];

    /// <summary>The popup that shows a box which is not ready yet.</summary>
    [Authored] public TimeBoxPopup popupUI = null!;

    [Authored] public FreeTimeBox freeBox = null!;

    readonly ZDataFlagChecker dcItems = new(-1);
    readonly TimeBoxRequests requests;

    public Velmora_TimeBox() => requests = new(onAnswer: ClosePopup);

    /// <summary>Called when the player has closed the reveal of a reward.</summary>
    public Action? onReceiveReward
    {
        get => requests.onReceiveReward;
        set => requests.onReceiveReward = freeBox.onReceiveReward = value;
    }

    public bool IsActivePopup => popupUI.Object.IsActive;

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    public void ClosePopup() => popupUI.ClosePopup();

    protected override void OnCreated()
    {
        popupUI.requests = requests;
        foreach (var slot in listBoxSlot) slot.onClick = OnClickItem;
    }

    protected override void OnFrame()
    {
        if (!dcItems.Check(Inventory.dfItem)) return;
        _UpdateUI();
        Reminders.TimeBoxes();
    }

    void _UpdateUI()
    {
        long? selected = popupUI.SelectedUID;
        var listBoxItems = Inventory.FindItemsByItemType(EItemType.eTimeRewardBox)
            .OrderBy(box => (box.RegDate, box.ItemUID))
            .ToList();
        foreach (var (place, slot) in listBoxSlot.Index()) slot.SetData(listBoxItems.ElementAtOrDefault(place));

        // The selected box may have moved up a bed, or be gone.
        if (selected is null) return;
        if (listBoxSlot.Find(slot => slot.itemData?.ItemUID == selected) is { } bed) popupUI.Show(bed);
        else ClosePopup();
    }

    void OnClickItem(DB_Item box, UIComponent_TimeBox slot)
    {
        // The rest of a double click would meet the box that has moved up.
        if (requests.IsBusy) return;
        if (IsActivePopup) ClosePopup();
        else if (slot.currentState == BoxState.eComplete) requests.Open(box.ItemUID, byCash: false);
        else popupUI.Show(slot);
    }
}
