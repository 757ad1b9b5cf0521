using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Takes input from the window, from tests and from scripted runs. It takes effect in the next frame.
/// </summary>
public static class InputFeed
{
    static float wheel;
    static Vector2 movement;

    public static void Press(int finger, Vector2 at) => FingerTable.Press(finger, at);

    /// <summary>Moves a finger, or the mouse without a button.</summary>
    public static void Move(int finger, Vector2 at) => FingerTable.Move(finger, at);
    public static void Release(int finger) => FingerTable.Release(finger);

    public static void Press(Key key) => KeyTable.Press(key);
    public static void Repeat(Key key) => KeyTable.Repeat(key);
    public static void Release(Key key) => KeyTable.Release(key);

    public static void Type(string text) => KeyTable.Type(text);
    public static void TurnWheel(float notches) => wheel += notches;

    /// <summary>Adds to <see cref="Input.MouseMovement"/>; the pointer stays where it is.</summary>
    public static void MoveMouseBy(Vector2 pixels) => movement += pixels;

    internal static void Advance()
    {
        FingerTable.Advance();
        KeyTable.Advance();
        NoteClick();
        Input.Wheel = wheel;
        wheel = 0;
        Input.MouseMovement = movement;
        movement = Vector2.Zero;
        Input.Steer();
    }

    static void NoteClick()
    {
        if (KeyTable.HasPress) Input.LastClick = null;
        if (Input.PointerReleased) Input.LastClick = new(Clock.RealTime, Input.PointerPosition / Screen.Height);
    }

    internal static void Reset()
    {
        FingerTable.Reset();
        KeyTable.Reset();
        wheel = 0;
        movement = Vector2.Zero;
        Input.IsPointerLocked = false;
        Input.Settings = new();
        Input.IsTyping = false;
        Input.Heading = Vector2.UnitY;
        Input.LastClick = null;
        Advance();
    }
}
