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

    /// <summary>In every frame while a finger is down, moving or not, from its first one on.</summary>
    public static event Action<Gesture>? Touched;
    public static event Action<Gesture>? TouchEnded;

    /// <summary>Comes after the end of the second touch.</summary>
    public static event Action<Gesture>? DoubleTapped;

    /// <summary>
    /// Switches all events. A finger that is down while they are off is ignored until its next press.
    /// </summary>
    public static bool Enabled
    {
        get => enabled;
        set { enabled = value; if (!value) Forget(); }
    }

    /// <summary>The interface's hit test: the topmost object at a point. Set by <see cref="PointerPart"/>.</summary>
    public static Func<Vector2, SceneObject?> ElementAt { get; set; } = static _ => null;

    internal static void Report()
    {
        foreach (ref readonly var finger in Input.Fingers)
        {
            if (!enabled) return;
            var element = ElementAt(finger.Position);
            Report(finger, new(finger.Index, finger.Position, finger.Way, Input.Fingers.Length, element));
        }
    }

    static void Report(in Finger finger, in Gesture gesture)
    {
        if (finger.Phase == FingerPhase.Started)
        {
            touches.Add(new(finger.Index, finger.Position, Clock.RealTime, false));
            TouchStarted.CallEach(gesture);
        }
        int index = Find(finger.Index);
        if (index < 0) return;
        var touch = touches[index];
        touch.Strayed |= !Input.Settings.IsNear(touch.Start, finger.Position);
        touches[index] = touch;
        if (finger.Phase != FingerPhase.Lifted) { Touched.CallEach(gesture); return; }

        touches.RemoveAt(index);
        TouchEnded.CallEach(gesture);
        if (enabled && IsSecondTap(touch, finger.Position)) DoubleTapped.CallEach(gesture);
    }

    static bool IsSecondTap(Touch touch, Vector2 at)
    {
        double now = Clock.RealTime, patience = Input.Settings.doubleTapTime + 1e-6;
        if (touch.Strayed || now - touch.Since > patience) { lastTap = null; return false; }
        bool second = lastTap is { } last && now - last.Time <= patience && Input.Settings.IsNear(last.At, at);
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
        (TouchStarted, Touched, TouchEnded, DoubleTapped) = (null, null, null, null);
        (enabled, ElementAt) = (true, static _ => null);
    }
}
