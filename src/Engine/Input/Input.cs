using System.Numerics;

namespace Velmora.Engine;

/// <summary>What the player does in this frame. Positions are pixels of the picture, counted from its bottom left corner.</summary>
public static class Input
{
    /// <summary>Fingers that are down or were lifted in this frame, in the order of their touching.</summary>
    public static ReadOnlySpan<Finger> Fingers => FingerTable.Now;

    // ---- the primary pointer: the mouse or the first finger ----

    public static Vector2 PointerPosition => FingerTable.Pointer;
    public static bool PointerPressed => PointerIs(FingerPhase.Started);
    public static bool PointerReleased => PointerIs(FingerPhase.Lifted);
    public static bool PointerHeld => PointerPressed || PointerIs(FingerPhase.Down);

    /// <summary>Notches of the mouse wheel, away from the player = up.</summary>
    public static float Wheel { get; internal set; }

    // ---- keys ----

    /// <summary>The key went down in this frame.</summary>
    public static bool IsPressed(Key key) => KeyTable.IsPressed(key);
    public static bool IsHeld(Key key) => KeyTable.IsHeld(key);

    /// <summary>The key went down or repeats because it is held: for moving and deleting in texts.</summary>
    public static bool IsTyped(Key key) => KeyTable.IsTyped(key);

    /// <summary>The text typed in this frame, mostly empty.</summary>
    public static string Typed { get; internal set; } = "";

    /// <summary>The direction that the steering keys hold, at most 1 long. A joystick on the screen takes it over.</summary>
    public static Vector2 Stick { get; internal set; }

    static bool PointerIs(FingerPhase phase)
    {
        foreach (ref readonly var finger in Fingers)
            if (!finger.PassesUi) return finger.Phase == phase;
        return false;
    }
}
