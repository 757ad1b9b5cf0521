/*
 * Passes the session's calls on to the window code; UISystem sets it as ClientSession.Screen on
 * initialization and clears that on destruction.
 */
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Ui;

/// <summary>Shows the client session's spinner, messages and rewards in windows.</summary>
sealed class SessionScreen(UISystem windows) : ISessionScreen
{
    public void ShowWaiting(bool on)
    {
        // The last call wins, as nothing is counted here: one false hides the spinner after
        // several true. Without a spinner nothing happens.
        if (windows.watingForNetwork) windows.watingForNetwork.Active = on;
    }

    public void Say(LocalizedKeyArgs text, Action? then) => MessageBoxes.Announce(text, then);

    public void ShowRewards(List<DB_Item> items) => Rewards.List(items);

    public void Unveil(List<DB_Item> items, List<DB_Item> bonus) => Rewards.Reveal(items, bonus: bonus);

    public void PlanReminders(bool isNewAccount)
    {
        if (isNewAccount) Reminders.TimeReward();
        Reminders.DailyQuest();
        Reminders.TimeBoxes();
    }
}
