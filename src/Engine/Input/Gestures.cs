using System.Numerics;

namespace Velmora.Engine;

/// <summary>Raw touch events for the whole screen, whether or not the interface handles them too.</summary>
public static class Gestures
{
    /// <summary>A finger that is down, with the place and time of its press.</summary>
    record struct Touch(int Finger, Vector2 Start, double Since, bool Strayed);

    static readonly List<Touch> touches = [];
    static (Vector2 At, double Time)? lastTap;
    static bool enabled = true;

    public static event Action<Gesture>? TouchStarted;

    /// <summary>Raised in every frame while a finger is down, moving or not, from its first one on.</summary>
    public static event Action<Gesture>? Touched;
    public static event Action<Gesture>? TouchEnded;

    /// <summary>Raised in every frame once a finger has strayed from where it came down.</summary>
    public static event Action<Gesture>? Dragged;

    /// <summary>Raised after the end of a touch that has dragged.</summary>
    public static event Action<Gesture>? Swiped;

    /// <summary>Raised after the end of a short touch that stayed in place.</summary>
    public static event Action<Gesture>? Tapped;

    /// <summary>Raised after the end of the second touch.</summary>
    public static event Action<Gesture>? DoubleTapped;

    /// <summary>
    /// Switches all events. A finger that is down while they are off is ignored until its next press.
    /// </summary>
    public static bool Enabled
    {
        get => enabled;
        set { enabled = value; if (!value) Forget(); }
    }

    /// <summary>
    /// Gestures tell the interface element below the finger. If not, they are reported as if there were none.
    /// </summary>
    public static bool SeesUi { get; set; } = true;

    /// <summary>The interface's hit test: the topmost object at a point. Set by <see cref="PointerPart"/>.</summary>
    public static Func<Vector2, SceneObject?> ElementAt { get; set; } = static _ => null;

    internal static void Report()
    {
        foreach (ref readonly var finger in Input.Fingers)
            if (enabled) Report(finger);
    }

    static void Report(in Finger finger)
    {
        if (finger.Phase == FingerPhase.Started)
        {
            touches.Add(new(finger.Index, finger.Position, Clock.RealTime, false));
            TouchStarted.CallEach(Describe(finger, touches[^1]));
        }
        int index = Find(finger.Index);
        if (index < 0) return;
        var touch = touches[index];
        touch.Strayed |= !Input.Settings.IsNear(touch.Start, finger.Position);
        touches[index] = touch;

        var gesture = Describe(finger, touch);
        if (finger.Phase == FingerPhase.Lifted)
        {
            touches.RemoveAt(index);
            ReportEnd(gesture, touch.Strayed);
            return;
        }
        Touched.CallEach(gesture);
        if (touch.Strayed) Dragged.CallEach(gesture);
    }

    static Gesture Describe(in Finger finger, in Touch touch) =>
        new(finger.Index, finger.Position, finger.Way, Input.Fingers.Length, SeesUi ? ElementAt(finger.Position) : null)
        {
            Start = touch.Start,
            Duration = (float)(Clock.RealTime - touch.Since),
        };

    static void ReportEnd(in Gesture gesture, bool hasStrayed)
    {
        TouchEnded.CallEach(gesture);
        if (!enabled) return;
        if (hasStrayed) Swiped.CallEach(gesture);
        if (hasStrayed || gesture.Duration > Patience)
        {
            lastTap = null;
            return;
        }
        Tapped.CallEach(gesture);
        if (IsSecondTap(gesture.Position)) DoubleTapped.CallEach(gesture);
    }

    static double Patience => Input.Settings.doubleTapTime + 1e-6;

    static bool IsSecondTap(Vector2 at)
    {
        double now = Clock.RealTime;
        bool second = lastTap is { } last && now - last.Time <= Patience && Input.Settings.IsNear(last.At, at);
        lastTap = second ? null : (at, now);
        return second;
    }

    static int Find(int finger)
    {
        for (int i = 0; i < touches.Count; i++) if (touches[i].Finger == finger) return i;
        return -1;
    }

    static void Forget()
    {
        touches.Clear();
        lastTap = null;
    }

    internal static void Reset()
    {
        Forget();
        TouchStarted = Touched = TouchEnded = Dragged = Swiped = Tapped = DoubleTapped = null;
        enabled = true;
        SeesUi = true;
        ElementAt = static _ => null;
    }
}
