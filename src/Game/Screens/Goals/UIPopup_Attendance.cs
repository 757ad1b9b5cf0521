using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A reward for each day that the player comes, over a cycle of 25. It takes today's by itself.</summary>
public sealed class UIPopup_Attendance : UIPopup
{
    const int DaysOfCycle = 25;
    const long Ticket = ItemInfoManager.ITEMID_ATTENDANCE_TICKET;

    /// <summary>The grid that holds the days, in their order.</summary>
    [Authored] public GridGroup grid = null!;

    [Authored] public RemainTimeText remainTime = null!;

    /// <summary>The tweens of the pets, who hop when a day is stamped.</summary>
    [Authored] public List<Tween> pets = [];

    readonly ZDataFlagChecker dcInventory = new(-1);
    List<UIComponent_Attendance_GridItem> lstItems = [];

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;
    static bool IsPending => Inventory.GetItemCount(Ticket) > 0;

    /// <summary>How many days of the cycle are stamped. A full sheet stays full until the next day is due.</summary>
    static int ProgressDay(long daysAttended, bool isPending)
    {
        int day = (int)(daysAttended % DaysOfCycle);
        return day == 0 && daysAttended > 0 && !isPending ? DaysOfCycle : day;
    }

    protected override void OnStarted()
    {
        lstItems = grid.Object.GetAllBelow<UIComponent_Attendance_GridItem>();
        foreach (var day in lstItems) day.onStamped = Cheer;
    }

    /// <summary>Lets the postmark wait until the box with the reward no longer covers the sheet.</summary>
    protected override void OnFrame()
    {
        if (!MessageBoxes.IsAnyOpen && dcInventory.Check(Inventory.dfItem)) OnNewDay();
    }

    /// <summary>Fills the sheet: on opening, at midnight, and after a box under which that may have passed.</summary>
    [Bindable]
    void OnNewDay()
    {
        _UpdateUIs();
        bool isAsked = ClientSession.IsWaitingFor(nameof(ATTENDANCE_ACK));
        if (IsPending && !isAsked) ClientSession.Instance.Send_ATTENDANCE_REQ();
    }

    void _UpdateUIs()
    {
        bool isPending = IsPending;
        remainTime.SetVisible(!isPending);
        if (!isPending) remainTime.SetNextReset(Inventory.FindAutoRechargeItem_ByItemID(Ticket));

        int progressDay = ProgressDay(Inventory.GetItemCount(ItemInfoManager.ITEMID_ATTENDANCE_SUM), isPending);
        foreach (var (index, day) in lstItems.Index()) day.SetData(index + 1, progressDay);
    }

    void Cheer() => pets.ForEach(pet => pet.Restart());
}
