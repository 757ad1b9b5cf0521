using System.Numerics;
using Raylib_cs;

namespace Velmora.Engine;

/// <summary>A press or release of a mouse button.</summary>
/// <param name="At">The place in the window's pixels, from its top left corner.</param>
readonly record struct ButtonEvent(MouseButton Button, bool IsDown, Vector2 At);

/// <summary>The presses and releases of the left and right mouse button, in the order in which they happened.</summary>
interface IMouseButtons
{
    /// <summary>Adds the events since the last frame to the list.</summary>
    void Take(List<ButtonEvent> events);
}

/// <summary>
/// Compares the buttons' states from frame to frame. It misses a click that falls between two frames.
/// </summary>
sealed class PolledMouseButtons : IMouseButtons
{
    public void Take(List<ButtonEvent> events)
    {
        var at = Raylib.GetMousePosition();
        foreach (var button in (ReadOnlySpan<MouseButton>)[MouseButton.Left, MouseButton.Right])
        {
            if (Raylib.IsMouseButtonPressed(button)) events.Add(new(button, IsDown: true, at));
            if (Raylib.IsMouseButtonReleased(button)) events.Add(new(button, IsDown: false, at));
        }
    }
}
