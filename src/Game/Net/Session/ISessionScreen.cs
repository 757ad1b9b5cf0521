using Velmora.Data;

namespace Velmora.Net;

/// <summary>Shows the player what the talk with the servers brings. Without it play goes on all the same.</summary>
public interface ISessionScreen
{
    /// <summary>Covers everything as long as an answer is awaited.</summary>
    void ShowWaiting(bool on);

    /// <param name="then">What follows when the player has read it.</param>
    void Say(LocalizedKeyArgs text, Action? then = null);

    void ShowRewards(List<DB_Item> items);

    /// <summary>Shows what was bought piece by piece.</summary>
    /// <param name="bonus">What came on top.</param>
    void Unveil(List<DB_Item> items, List<DB_Item> bonus);

    /// <summary>What the player is to be reminded of has changed.</summary>
    void PlanReminders(bool isNewAccount = false);
}
