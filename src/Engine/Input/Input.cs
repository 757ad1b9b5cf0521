using System.Numerics;

namespace Velmora.Engine;

/// <summary>The input of this frame. Positions are pixels of the picture, from its bottom left corner.</summary>
public static class Input
{
    /// <summary>The settings: how touches are read, and which keys steer.</summary>
    public static InputSettings Settings { get; set; } = new();

    // ---- fingers; the primary pointer is finger 0, the mouse ----

    /// <summary>The fingers that are down or were lifted in this frame, in the order of their touching.</summary>
    public static ReadOnlySpan<Finger> Fingers => FingerTable.Now;

    public static Vector2 PointerPosition => FingerTable.Pointer;
    public static bool PointerPressed => PointerPhase == FingerPhase.Started;
    public static bool PointerHeld => PointerPhase is FingerPhase.Started or FingerPhase.Down;
    public static bool PointerReleased => PointerPhase == FingerPhase.Lifted;

    /// <summary>The primary pointer's last click; none if a key has been pressed since.</summary>
    public static Click? LastClick { get; internal set; }

    /// <summary>How many notches the mouse wheel has turned; away from the player is up.</summary>
    public static float Wheel { get; internal set; }

    /// <summary>How far the mouse moved in this frame, in the window's pixels; right and up are positive.</summary>
    public static Vector2 MouseMovement { get; internal set; }

    /// <summary>
    /// Whether the pointer is hidden and rests in the middle, so
    /// that <see cref="MouseMovement"/> meets no edge of the window.
    /// </summary>
    public static bool IsPointerLocked { get; set; }

    /// <summary>Whether a finger, a mouse button or any key but a modifier went down in this frame.</summary>
    public static bool IsAnyPressed => KeyTable.HasPress || FingerTable.HasPress;

    // ---- keys ----

    /// <summary>Whether the key went down in this frame.</summary>
    public static bool IsPressed(Key key) => key == Key.MouseLeft ? PointerPressed : KeyTable.IsPressed(key);
    public static bool IsHeld(Key key) => key == Key.MouseLeft ? PointerHeld : KeyTable.IsHeld(key);

    /// <summary>Whether the key went down, or repeats because it is held: for moving and deleting in texts.</summary>
    public static bool IsTyped(Key key) => KeyTable.IsTyped(key);

    /// <summary>The text typed in this frame, mostly empty.</summary>
    public static string Typed => KeyTable.Typed;

    /// <summary>
    /// Whether a text field has the focus. Then keys neither steer nor simulate touches. The field sets it.
    /// </summary>
    public static bool IsTyping { get; set; }

    // ---- named axes and buttons; all rest while the player types ----

    /// <summary>The value of an axis: -1, 0 or 1.</summary>
    public static float Axis(string name)
    {
        var axis = Settings.AxisOf(name);
        return (Any(axis.more, IsHeld) ? 1 : 0) - (Any(axis.less, IsHeld) ? 1 : 0);
    }

    public static bool IsPressed(string button) => Any(Settings.KeysOf(button), IsPressed);
    public static bool IsHeld(string button) => Any(Settings.KeysOf(button), IsHeld);

    static bool Any(List<Key> keys, Func<Key, bool> test)
    {
        if (IsTyping) return false;
        foreach (var key in keys)
            if (test(key)) return true;
        return false;
    }

    /// <summary>
    /// The direction in which the steering keys point, at most 1 long. A joystick reads it like a finger's pull.
    /// </summary>
    public static Vector2 Stick { get; private set; }

    /// <summary>
    /// The direction in which the player steered last. A joystick that is pulled by a finger writes it too.
    /// </summary>
    public static Vector2 Heading { get; set; }

    internal static void Steer()
    {
        Stick = new Vector2(Axis("Horizontal"), Axis("Vertical")).Normalised;
        if (Stick != default) Heading = Stick;
    }

    /// <summary>
    /// Raised when this frame's input has been read and nothing
    /// has moved yet: what a listener orders shows in this frame.
    /// </summary>
    public static event Action? Arrived;

    internal static void Announce() => Arrived.CallEach();
    internal static void ForgetListeners() => Arrived = null;

    static FingerPhase? PointerPhase
    {
        get
        {
            foreach (ref readonly var finger in Fingers) if (finger.Index == 0) return finger.Phase;
            return null;
        }
    }
}
