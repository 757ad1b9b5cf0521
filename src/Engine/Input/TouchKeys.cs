using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Simulates touches on its interface element with keys. They are ordinary fingers, so gestures and guides see them.
/// Nothing happens while something else covers the element.
/// </summary>
public sealed class TouchKeys : Component
{
    /// <summary>The keys, and the touch that each of them makes.</summary>
    [Authored] public List<TouchKey> keys = [];

    protected internal override void OnFrame()
    {
        foreach (var key in keys)
        {
            if (Input.IsPressed(key.key) && !Input.IsTyping && IsInReach) key.Press(new(Position.X, Position.Y));
            else if (!Input.IsHeld(key.key)) key.Release();
        }
    }

    protected internal override void OnDisabled()
    {
        foreach (var key in keys) key.Release();
    }

    bool IsInReach => Gestures.ElementAt(new(Position.X, Position.Y)) is { } top && top.IsBelow(Object);
}
