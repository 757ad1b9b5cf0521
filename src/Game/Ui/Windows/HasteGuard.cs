namespace Velmora.Ui;

/// <summary>
/// Decides whether what has just appeared takes a press, by pointer or key. It takes none before the player has paused,
/// since until then he presses on for what was there before, and none while it plays its opening or closing animation.
/// What he has called in the lobby by a click takes further clicks and Esc at once: he knows it, and clicks where he
/// means to. Only other keys, and clicks that go on at the same place, still mean what was there before.
/// The frames bring it; <see cref="UISystem"/> adds it to windows without one.
/// </summary>
public sealed class HasteGuard : Component, IInputLock
{
    /// <summary>
    /// Real seconds without a press after which the next one counts. 0 is for what is played, and for what the player
    /// calls from there: it takes each press.
    /// </summary>
    [Authored] public float pause = 0.35f;

    /// <summary>
    /// Whether it waits for the pause even right after a click: for questions, what reveals items, and what comes by
    /// itself.
    /// </summary>
    [Authored] public bool alwaysWaits;

    /// <summary>Real seconds that one frame counts at most: however long it took to load, it was seen only once.</summary>
    const float LongestFrame = 0.1f;

    /// <summary>Real seconds from a click to what it calls, at most: the server may have to answer first.</summary>
    const float AnswerTime = 0.4f;

    /// <summary>Real seconds after which the player has noticed what has come in the middle of his presses.</summary>
    const float NoticeTime = 1.5f;

    /// <summary>How far a hand strays that clicks on at one place, as a part of the picture's height.</summary>
    const float Stray = 0.03f;

    /// <summary>The keys that do more than write in a text field.</summary>
    static readonly Key[] deciding = [Key.Enter, Key.PadEnter, Key.Escape];

    /// <summary>Real seconds until a press counts; after one that comes too early at least a whole pause.</summary>
    float missing;

    /// <summary>Where he clicked before it came, if clicks elsewhere are meant for it; none if they wait too.</summary>
    Vector2? clickedAt;

    public bool LocksInput => (missing > 0 && !IsMeant) || IsMoving;

    bool IsMoving
    {
        get
        {
            var animator = Object.Get<UIBase>()?.showAndHide.OrNone() ?? Object.Get<Animator>();
            if (animator is not { IsOn: true }) return false;
            var state = animator.State();
            return state.IsNamed("Hide") || (state.IsNamed("Show") && state.Time < 1);
        }
    }

    /// <summary>Whether a press in this frame would be meant for it, however soon it comes.</summary>
    bool IsMeant => clickedAt is { } place && (Input.PointerPressed
        ? Vector2.Distance(place, Input.PointerPosition / Screen.Height) >= Stray
        : !IsHasty || Input.IsPressed(Key.Escape));

    /// <summary>
    /// Whether there is a press that may still be meant for what was there before. Who types a text or moves the focus
    /// has seen what is there now.
    /// </summary>
    public static bool IsHasty => Input.IsTyping
        ? Input.PointerPressed || Array.Exists(deciding, Input.IsPressed)
        : Input.IsAnyPressed && !Input.IsPressed(Key.Tab);

    /// <summary>Waits for a pause again, because something new has appeared on the object.</summary>
    /// <param name="isSudden">It comes in the middle of his presses: none counts before he has noticed it.</param>
    public void Raise(bool isSudden = false)
    {
        missing = isSudden ? NoticeTime : pause;
        clickedAt = null;
    }

    /// <summary>
    /// Keeps a button that spends something, and has come by itself, from a player who presses on: until he has noticed
    /// it, only clicks at another place count.
    /// </summary>
    public static void HoldOff(Button button)
    {
        var guard = button.Object.GetOrAdd<HasteGuard>();
        guard.Raise(isSudden: true);
        guard.clickedAt = Input.LastClick?.Place ?? default;     // after a key, every click is at another place
    }

    /// <summary>Waits for a second of a countdown. It is not over before the player can choose.</summary>
    public Wait Second()
    {
        double end = Clock.RealTime + 1;
        return Wait.Until(() => Clock.RealTime >= end && !LocksInput);
    }

    protected override void OnEnabled()
    {
        Raise();
        if (!alwaysWaits && UISystem.Lobby is not null) clickedAt = PlaceOfCall;
    }

    static Vector2? PlaceOfCall =>
        Input.LastClick is { } click && Clock.RealTime - click.Time < AnswerTime ? click.Place : null;

    protected override void OnFrame()
    {
        if (missing <= 0) return;
        if (IsHasty) missing = LocksInput ? Math.Max(missing, pause) : 0;
        else missing -= Math.Min(Clock.UnscaledFrameTime, LongestFrame);
    }
}
