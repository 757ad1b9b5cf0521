using System.Numerics;

namespace Velmora.Engine;

/// <summary>One finger on the interface, as its handlers see it. The same record serves the finger from event to event.</summary>
public sealed class PointerData(int finger)
{
    /// <summary>The mouse's left button is finger 0.</summary>
    public int Finger => finger;

    /// <summary>In pixels of the picture, from its lower left corner.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>Since the last event.</summary>
    public Vector2 Way { get; internal set; }

    /// <summary>Notches of the mouse wheel, up = away from the player.</summary>
    public float Wheel { get; internal set; }

    /// <summary>The graphic's object below the finger.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>The object that heard the press. Clearing it cancels the click.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>See <see cref="Selection"/>.</summary>
    public SceneObject? Selected => Selection.Current;

    /// <summary>Who sees the canvas below the finger.</summary>
    public Camera? Camera => Over.OrNone()?.GetAbove<Canvas>()?.Camera;

    /// <summary>The object that is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }

    /// <summary>The finger moves something else by now: what was pressed resets itself and does nothing more.</summary>
    public bool IsTakenOver { get; internal set; }
}
