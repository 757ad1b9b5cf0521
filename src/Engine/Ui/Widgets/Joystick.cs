using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A floating joystick: it jumps under a finger that presses in its area. Its events precede all other UI events.
/// The steering keys work it as well, without showing it.
/// </summary>
public class Joystick : UiComponent, IPressed
{
    /// <summary>The object that jumps under the finger, and is shown while that is on the joystick.</summary>
    [Authored] public RectPlacement? stick;

    /// <summary>The part of the stick that follows the finger.</summary>
    [Authored] public RectPlacement? knob;

    /// <summary>Canvas units from the middle to the full deflection.</summary>
    [Authored] public float travel = 68;

    /// <summary>
    /// The deflection on each axis, from 0 to 1, below which it counts as none. Code may change it at any time.
    /// </summary>
    [Authored] public Vector2 deadValue = new(0.15f);

    public event Action? MoveStarted;

    /// <summary>Raised in every frame while the stick is deflected, with −1 to 1 on each axis.</summary>
    public event Action<Vector2>? Moved;
    public event Action? MoveEnded;

    const int None = -1;
    static readonly List<Joystick> on = [];

    int finger = None;
    Vector2 middle, home;
    Canvas? canvas;

    /// <summary>Whether a finger is on the joystick.</summary>
    public bool IsShown { get; private set; }
    public bool IsDeflected { get; private set; }

    protected internal override void OnCreated() => home = Where(stick);

    protected internal override void OnEnabled()
    {
        on.Add(this);
        canvas = Canvas;
        LetGo();
    }

    protected internal override void OnDisabled()
    {
        on.Remove(this);
        LetGo();
    }

    /// <summary>Lets go when the window loses the focus: the button's release may never reach it.</summary>
    protected internal override void OnFocus(bool focused)
    {
        if (!focused) LetGo();
    }

    public void OnPressed(PointerData data)
    {
        if (finger != None) return;
        finger = data.Finger;
        middle = Placement.ScreenToLocal(data.Position);
        Show(true, middle);
    }

    public void OnCancelled(PointerData data)
    {
        if (data.Finger == finger) LetGo();
    }

    internal static void ReportAll()
    {
        using var turn = Snapshot.Of(on);
        foreach (var stick in turn.Items)
            if (stick.IsOn) stick.Report();
    }

    void Report()
    {
        if (finger != None) FollowFinger();
        else Steer(canvas is { IsOn: true } ? Input.Stick : default);
    }

    void FollowFinger()
    {
        foreach (ref readonly var f in Input.Fingers)
        {
            if (f.Index != finger || f.Phase == FingerPhase.Lifted) continue;
            Steer((Placement.ScreenToLocal(f.Position) - middle) / travel);
            return;
        }
        LetGo();
    }

    void Steer(Vector2 axes)
    {
        if (axes.Length() > 1) axes = Vector2.Normalize(axes);
        if (knob) knob.AnchoredPosition = axes * travel;
        axes = new(MathF.Abs(axes.X) > deadValue.X ? axes.X : 0, MathF.Abs(axes.Y) > deadValue.Y ? axes.Y : 0);
        if (axes == default) { Rest(); return; }
        if (!IsDeflected)
        {
            IsDeflected = true;
            MoveStarted.CallEach();
        }
        Input.Heading = Vector2.Normalize(axes);
        if (IsDeflected) Moved.CallEach(axes);
    }

    void Rest()
    {
        if (!IsDeflected) return;
        IsDeflected = false;
        MoveEnded.CallEach();
    }

    /// <summary>Releases the stick; it raises nothing more until the next press.</summary>
    void LetGo()
    {
        finger = None;
        Show(false, home);
        Rest();
    }

    void Show(bool shown, Vector2 place)
    {
        IsShown = shown;
        if (!stick) return;
        stick.Object.Active = shown;
        stick.LocalPosition = new(place, 0);
    }

    static Vector2 Where(Placement? p) => p ? new(p.LocalPosition.X, p.LocalPosition.Y) : default;
}
