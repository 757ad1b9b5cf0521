using Velmora.Battle;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// Asks the player what to do when the server does not answer a report of the running stage. The game stands still
/// until he tries again or leaves the run.
/// </summary>
public sealed class ReportRetry(Component stage)
{
    /// <summary>
    /// Whether the player is on his way out of the stage, so that no answer counts
    /// any more. The run's data can't tell: a reconnect may find the run ended.
    /// </summary>
    public bool IsLeft { get => field || stage.IsDestroyed; private set; }

    /// <summary>Notes that the player leaves the run.</summary>
    public void Leave() => IsLeft = true;

    public void Offer(Action sendAgain)
    {
        if (!IsLeft) stage.Run(Ask(sendAgain));
    }

    /// <summary>Asks whether to try again, once the player has read the session's error.</summary>
    IEnumerator<Wait?> Ask(Action sendAgain)
    {
        var timeStop = stage.Object.Add<GameTimeStop>();
        while (MessageBoxes.IsAnyOpen) yield return null;

        // Only "No" gives up: the back key tries again, like "Yes".
        MessageBoxes.Ask(new("UI_ReportFailed"), Retry, onNo: GiveUp, onDismissed: Retry);

        void Retry()
        {
            if (IsLeft) return;
            timeStop.Destroy();
            sendAgain();
        }
    }

    void GiveUp()
    {
        Leave();
        Velmora_SceneManager.InterruptRun();
    }
}
