namespace Velmora.Ui;

/// <summary>
/// Decides whether what has just appeared takes a press, by pointer or key. It takes none before the player has paused,
/// since until then he presses on for what was there before, and none while it plays its opening or closing animation.
/// The frames bring it; <see cref="UISystem"/> adds it to windows without one.
/// </summary>
public sealed class HasteGuard : Component, IInputLock
{
    /// <summary>
    /// Real seconds without a press after which the next one counts. 0 is for what is played: it takes each press.
    /// </summary>
    [Authored] public float pause = 0.35f;

    /// <summary>Real seconds that one frame counts at most: however long it took to load, it was seen only once.</summary>
    const float LongestFrame = 0.1f;

    /// <summary>The keys that do more than write in a text field.</summary>
    static readonly Key[] deciding = [Key.Enter, Key.PadEnter, Key.Escape];

    /// <summary>Real seconds that the player still has to pause.</summary>
    float missing;

    public bool LocksInput => missing > 0 || IsMoving;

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

    /// <summary>
    /// Whether there is a press that may still be meant for what was there before. Who types a text or moves the focus
    /// has seen what is there now.
    /// </summary>
    static bool IsHasty => Input.IsTyping
        ? Input.PointerPressed || Array.Exists(deciding, Input.IsPressed)
        : Input.IsAnyPressed && !Input.IsPressed(Key.Tab);

    /// <summary>Waits for a pause again, because something new has appeared on the object.</summary>
    public void Raise() => missing = pause;

    /// <summary>Waits for a second of a countdown. It is not over before the player can choose.</summary>
    public Wait Second()
    {
        double end = Clock.RealTime + 1;
        return Wait.Until(() => Clock.RealTime >= end && !LocksInput);
    }

    protected override void OnEnabled() => Raise();

    protected override void OnFrame()
    {
        if (missing <= 0) return;
        if (IsHasty) Raise();
        else missing -= Math.Min(Clock.UnscaledFrameTime, LongestFrame);
    }
}
