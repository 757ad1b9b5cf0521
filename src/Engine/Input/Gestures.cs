using System.Numerics;

namespace Velmora.Engine;

/// <summary>Reports what fingers do on the picture, whatever the interface makes of it.</summary>
public static class Gestures
{
    public static event Action<Gesture>? TouchStarted;

    /// <summary>In every frame while a finger is down, moving or not.</summary>
    public static event Action<Gesture>? Touched;
    public static event Action<Gesture>? TouchEnded;
    public static event Action<Gesture>? DoubleTapped;

    /// <summary>The whole service. Fingers that are down when it is switched on stay unheard until they touch anew.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>Finds the topmost interface element at a point of the picture; the interface's pointer part sets it.</summary>
    public static Func<Vector2, SceneObject?> ElementAt { get; set; } = static _ => null;

    internal static void Report()
    {
        foreach (ref readonly var finger in Input.Fingers)
        {
            if (!Enabled) return;
            var gesture = new Gesture(finger.Index, finger.Position, finger.Way, Input.Fingers.Length, finger.PassesUi ? null : ElementAt(finger.Position));
            if (finger.Phase == FingerPhase.Started) TouchStarted?.Invoke(gesture);
            if (finger.Phase == FingerPhase.Lifted) TouchEnded?.Invoke(gesture);
            else Touched?.Invoke(gesture);
        }
    }

    internal static void Reset()
    {
        (TouchStarted, Touched, TouchEnded, DoubleTapped) = (null, null, null, null);
        (Enabled, ElementAt) = (true, static _ => null);
    }
}
