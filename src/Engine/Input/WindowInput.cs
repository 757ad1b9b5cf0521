using Raylib_cs;

namespace Velmora.Engine;

/// <summary>Reads the mouse and the keyboard of the <see cref="Window"/>. Plug it in before <see cref="InputPart"/>.</summary>
public sealed class WindowInput : EnginePart
{
    readonly List<Key> held = [];

    protected internal override void Begin() => Device.Clipboard = new SystemClipboard();
    protected internal override void End() => Device.Clipboard = new PrivateClipboard();

    protected internal override void TakeInput()
    {
        TakePointer();
        TakeKeys();
        for (int letter; (letter = Raylib.GetCharPressed()) != 0;) InputFeed.Type(char.ConvertFromUtf32(letter));
    }

    static void TakePointer()
    {
        var at = Window.ToPicture(Raylib.GetMousePosition());
        InputFeed.Move(0, at);

        // A press on the bars beside the picture is none; a finger that is down may go there.
        bool inside = at is { X: >= 0, Y: >= 0 } && at.X < Screen.Width && at.Y < Screen.Height;
        if (Raylib.IsMouseButtonPressed(MouseButton.Left) && inside) InputFeed.Press(0, at);
        if (Raylib.IsMouseButtonReleased(MouseButton.Left)) InputFeed.Release(0);
        if (Raylib.GetMouseWheelMove() is not 0 and var notches) InputFeed.TurnWheel(notches);
    }

    void TakeKeys()
    {
        for (int pressed; (pressed = Raylib.GetKeyPressed()) != 0;)
        {
            InputFeed.Press((Key)pressed);
            held.Add((Key)pressed);
        }
        for (int i = held.Count - 1; i >= 0; i--)
        {
            if (Raylib.IsKeyPressedRepeat((KeyboardKey)held[i])) InputFeed.Repeat(held[i]);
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
