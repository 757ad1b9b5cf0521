namespace Velmora.Engine;

/// <summary>
/// A part of a button that must not be pressed by accident, such as one that shows a price: Enter presses that button
/// only while the player has framed it, not because it is the main one of its window.
/// </summary>
public interface INeedsFrame
{
    bool NeedsFrame { get; }
}
