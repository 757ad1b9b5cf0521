using System.Numerics;
using Raylib_cs;

namespace Velmora.Engine;

/// <summary>Reads the <see cref="Window"/>'s mouse and keyboard. Plug it in before <see cref="InputPart"/>.</summary>
public sealed class WindowInput : EnginePart
{
    readonly List<Key> held = [];
    readonly List<ButtonEvent> buttonEvents = [];

    /// <summary>
    /// The source of mouse events. It is chosen in the first frame, since the window opens after this part has begun.
    /// </summary>
    IMouseButtons? buttons;

    /// <summary>Where the mouse was in the last frame, in the window's pixels.</summary>
    Vector2? lastMouse;

    protected internal override void Begin() => Device.Clipboard = new SystemClipboard();

    protected internal override void End()
    {
        Device.Clipboard = new PrivateClipboard();
        buttons = null;
    }

    protected internal override void TakeInput()
    {
        FollowPointerLock();
        TakeButtons();
        TakeMouse();
        if (Raylib.GetMouseWheelMove() is not 0 and var notches) InputFeed.TurnWheel(notches);
        TakePressedKeys();
        RepeatHeldKeys();
        ReleaseKeysThatAreUp();
    }

    void FollowPointerLock()
    {
        if (Input.IsPointerLocked == Raylib.IsCursorHidden()) return;
        if (Input.IsPointerLocked) Raylib.DisableCursor();
        else Raylib.EnableCursor();

        // Both put the pointer in the middle, which is no movement of the mouse.
        lastMouse = null;
    }

    void TakeMouse()
    {
        var mouse = Raylib.GetMousePosition();
        if (lastMouse is { } last) InputFeed.MoveMouseBy(new(mouse.X - last.X, last.Y - mouse.Y));
        lastMouse = mouse;
        InputFeed.Move(0, PointerAt(mouse));
    }

    static Vector2 PointerAt(Vector2 mouse) => Input.IsPointerLocked ? Screen.Size / 2 : Window.ToPicture(mouse);

    void TakeButtons()
    {
        buttons ??= X11MouseButtons.Attach() ?? (IMouseButtons)new PolledMouseButtons();
        buttons.Take(buttonEvents);
        foreach (var (button, isDown, point) in buttonEvents) Feed(button, isDown, PointerAt(point));
        buttonEvents.Clear();
    }

    static void Feed(MouseButton button, bool isDown, Vector2 at)
    {
        // A press on the bars beside the picture does not count; a release there does.
        if (isDown && !new Rect(0, 0, Screen.Width, Screen.Height).Contains(at)) return;
        InputFeed.Move(0, at);
        switch (button, isDown)
        {
            case (MouseButton.Left, true): InputFeed.Press(0, at); break;
            case (MouseButton.Left, false): InputFeed.Release(0); break;
            case (MouseButton.Right, true): InputFeed.Press(Key.MouseRight); break;
            case (MouseButton.Right, false): InputFeed.Release(Key.MouseRight); break;
        }
    }

    /// <summary>Keys and characters come in two queues. Pairing them up restores their order.</summary>
    void TakePressedKeys()
    {
        while ((Key)Raylib.GetKeyPressed() is not Key.None and var key)
        {
            InputFeed.Press(key);
            if (!held.Contains(key)) held.Add(key);
            if (WritesCharacter(key)) TakeCharacter();

            // Releases come without a time. A Shift that is up by now most likely belonged to this key only.
            if (!KeyTable.IsModifier(key)) ReleaseKeysThatAreUp();
        }

        // The rest comes from key repeat and input methods.
        while (TakeCharacter()) { }
    }

    static bool WritesCharacter(Key key) => key is < Key.Escape or (>= Key.Pad0 and < Key.PadEnter);

    static bool TakeCharacter()
    {
        int character = Raylib.GetCharPressed();
        if (character != 0) InputFeed.Type(char.ConvertFromUtf32(character));
        return character != 0;
    }

    void RepeatHeldKeys()
    {
        foreach (var key in held)
            if (Raylib.IsKeyPressedRepeat((KeyboardKey)key)) InputFeed.Repeat(key);
    }

    void ReleaseKeysThatAreUp()
    {
        for (int i = held.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyDown((KeyboardKey)held[i])) continue;
            InputFeed.Release(held[i]);
            held.RemoveAt(i);
        }
    }

    sealed class SystemClipboard : IClipboard
    {
        public string Text { get => Raylib.GetClipboardText_(); set => Raylib.SetClipboardText(value); }
    }
}
