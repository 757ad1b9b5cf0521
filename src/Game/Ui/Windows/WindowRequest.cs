using Velmora.Data;
using Velmora.Net;

namespace Velmora.Ui;

/// <summary>
/// A window's request to the server, one at a time: a double click pays once, and the buttons come back whatever
/// the answer is.
/// </summary>
public sealed class WindowRequest
{
    /// <summary>Sends a request with these two callbacks, as most Send_ of the session take them.</summary>
    public delegate void Sender(Action<BaseACK> onAnswer, Action onFail);

    /// <summary>Sends a request that a short break has paid for, with the record of that break.</summary>
    public delegate void BreakSender(AdsLogDatas log, Action<BaseACK> onAnswer, Action onFail);

    /// <summary>Seconds after a press in which another is the rest of a double click.</summary>
    const float DoubleClickTime = 0.25f;

    double sentAt = double.NegativeInfinity;

    /// <summary>Whether the request waits for its answer.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>
    /// Whether the request is open, or was sent a moment ago. For buttons that can pay again at once: the server beside
    /// the game answers faster than a double click ends.
    /// </summary>
    public bool IsBusy => IsOpen || Clock.RealTime < sentAt + DoubleClickTime;

    /// <summary>Sends the request. Does nothing while one is open.</summary>
    /// <param name="then">Called with the answer, when the account has its changes.</param>
    /// <param name="onFail">Called after a refusal or a lost server, with the session's message box up.</param>
    /// <param name="locks">
    /// Widgets that are disabled until the request has ended. They are enabled before either callback.
    /// </param>
    public void Send<TAnswer>(Sender send, Action<TAnswer>? then = null, Action? onFail = null, params Widget[] locks)
        where TAnswer : BaseACK
    {
        if (IsOpen) return;
        sentAt = Clock.RealTime;
        SetOpen(true, locks);
        send(Answered, Failed);

        void Answered(BaseACK packet)
        {
            SetOpen(false, locks);
            then?.Invoke((TAnswer)packet);
        }

        void Failed()
        {
            SetOpen(false, locks);
            onFail?.Invoke();
        }
    }

    /// <summary>
    /// Lets the player take a short break, then does as <see cref="Send"/>. A break that is cut short sends nothing.
    /// Let <paramref name="send"/> capture what it is about: the window may show something else by then.
    /// </summary>
    public void SendAfterBreak<TAnswer>(
        BreakSender send, Action<TAnswer>? then = null, Action? onFail = null, params Widget[] locks)
        where TAnswer : BaseACK
    {
        if (IsBusy) return;
        UIScene_RewardAds.Show(() =>
            Send((ok, fail) => send(ClientSession.Instance.MakeAdsLogData(), ok, fail), then, onFail, locks));
    }

    void SetOpen(bool isOpen, Widget[] locks)
    {
        IsOpen = isOpen;
        foreach (var widget in locks)
            if (widget) widget.Interactable = !isOpen;
    }
}
