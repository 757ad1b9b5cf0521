using System.Numerics;

namespace Velmora.Engine;

/// <summary>The state of one finger, passed to handlers. The same instance is reused for all its events.</summary>
public sealed class PointerData(int finger)
{
    /// <summary>The number of the finger. The mouse's left button is finger 0.</summary>
    public int Finger => finger;

    /// <summary>The place of the finger in pixels of the picture, from its lower left corner.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The movement since the last event.</summary>
    public Vector2 Way { get; internal set; }

    /// <summary>How many notches the mouse wheel has turned; up = away from the player.</summary>
    public float Wheel { get; internal set; }

    /// <summary>The object of the graphic below the finger.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>The object that took the press; none after its end. Clearing it cancels the press.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>The widget with the keyboard focus, see <see cref="Selection"/>.</summary>
    public SceneObject? Selected => Selection.Current;

    /// <summary>The camera of the canvas below the finger.</summary>
    public Camera? Camera => Over.OrNone()?.GetAbove<Canvas>()?.Camera;

    /// <summary>The object that is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }
}
