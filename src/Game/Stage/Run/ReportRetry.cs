using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// Asks the player what to do when the server does not answer a report of the running stage. The game stands still
/// until he tries again or leaves the run. A win that is still unanswered when the stage ends is kept for later.
/// </summary>
public sealed class ReportRetry(Component stage)
{
    /// <summary>Real seconds after which an unanswered win is kept, in case the program is killed.</summary>
    const float KeepAfter = 1;

    /// <summary>The won run of which the server has not answered the report; none = all is recorded.</summary>
    StagePlayData? unanswered;

    /// <summary>
    /// Whether the player is on his way out of the stage, so that nothing follows
    /// from an answer any more. The run's data can't tell: a reconnect may find the run ended.
    /// </summary>
    public bool IsLeft { get => field || stage.IsDestroyed; private set; }

    /// <summary>Notes that the player leaves the run.</summary>
    public void Leave() => IsLeft = true;

    // ---- asking ----

    public void Offer(Action sendAgain)
    {
        if (!IsLeft) stage.Run(Ask(sendAgain));
    }

    /// <summary>Asks whether to try again, once the player has read the session's error.</summary>
    IEnumerator<Wait?> Ask(Action sendAgain)
    {
        var timeStop = stage.Object.Add<GameTimeStop>();
        while (MessageBoxes.IsAnyOpen) yield return null;
        if (IsLeft) yield break;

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

    // ---- keeping ----

    /// <summary>Notes that the report of a won stage is on its way.</summary>
    public void Await(StagePlayData won)
    {
        unanswered = won;
        stage.Run(KeepIfLate(won));
    }

    IEnumerator<Wait?> KeepIfLate(StagePlayData won)
    {
        yield return Wait.RealSeconds(KeepAfter);
        if (unanswered == won) UnrecordedWin.Keep(won);
    }

    /// <summary>Notes that the server has recorded the win.</summary>
    public void Settle()
    {
        if (unanswered is null) return;
        unanswered = null;
        UnrecordedWin.Forget();
    }

    /// <summary>Call it when the stage ends, also with the program.</summary>
    public void KeepUnanswered()
    {
        if (unanswered is not null) UnrecordedWin.Keep(unanswered);
    }
}
