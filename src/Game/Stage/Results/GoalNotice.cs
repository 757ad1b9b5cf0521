using PacketDef;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// Tells what the hero gets for having come that far in a run that was given up, perhaps for another one: no result
/// window follows it.
/// </summary>
static class GoalNotice
{
    /// <param name="answer">The server's answer to what has ended the run.</param>
    /// <param name="then">Called when the player has closed the notice; at once if there is nothing to tell.</param>
    public static void Show(BaseACK answer, Action? then = null)
    {
        var rewards = ((ChangeACK)answer).changes.GetObtainedItem(RunResult.FirstClearTag);
        if (rewards.Count > 0) Rewards.Announce(rewards, "Result_FirstClear".FromTable(), then);
        else then?.Invoke();
    }
}
