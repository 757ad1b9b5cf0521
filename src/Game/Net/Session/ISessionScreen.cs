using Velmora.Data;

namespace Velmora.Net;

/// <summary>
/// The session's user interface: wait spinner, message boxes and rewards. The session works without one.
/// </summary>
public interface ISessionScreen
{
    /// <summary>Shows or hides the wait spinner.</summary>
    void ShowWaiting(bool on);

    /// <param name="then">Called when the player closes the message box.</param>
    void Say(LocalizedKeyArgs text, Action? then = null);

    void ShowRewards(List<DB_Item> items);

    /// <summary>Reveals the bought items one by one.</summary>
    /// <param name="bonus">The bonus items.</param>
    void Unveil(List<DB_Item> items, List<DB_Item> bonus);

    /// <summary>Reschedules the player's reminder notifications.</summary>
    void PlanReminders(bool isNewAccount = false);
}
