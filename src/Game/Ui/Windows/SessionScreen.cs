using Velmora.Data;
using Velmora.Net;

namespace Velmora.Ui;

/// <summary>Shows the client session's spinner, messages and rewards in windows.</summary>
sealed class SessionScreen(UISystem windows) : ISessionScreen
{
    public void ShowWaiting(bool on)
    {
        if (windows.watingForNetwork) windows.watingForNetwork.Active = on;
    }

    public void Say(LocalizedKeyArgs text, Action? then) =>
        windows.ShowMsgBox<UIMessageBox_OK>("UIMessageBox_OK")?.SetData(text, then);

    public void ShowRewards(List<DB_Item> items)
    {
        var box = windows.ShowMsgBox<UIMessageBox_ItemSlotGrid_YesNo>("UIMessageBox_ItemSlotGrid_YesNo");
        box?.SetData("UI_보상획득".FromTable(), null, null, items);
    }

    public void Unveil(List<DB_Item> items, List<DB_Item> bonus) =>
        windows.Show<IItemReveal>("UIScene_GachaRewards")?.SetData(items, bonus, shopGacha: false);

    public void PlanReminders(bool isNewAccount)
    {
        if (isNewAccount) Reminders.TimeReward();
        Reminders.DailyQuest();
    }
}

/// <summary>A window that unveils new items one after another.</summary>
public interface IItemReveal
{
    /// <param name="listBonus">Bonus items.</param>
    /// <param name="shopGacha">They were drawn in the shop.</param>
    void SetData(List<DB_Item> items, List<DB_Item> listBonus, bool shopGacha);
}
