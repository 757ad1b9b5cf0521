using System.Numerics;

namespace Velmora.Engine;

/// <summary>The state of one finger, passed to handlers. The same instance is reused for all its events.</summary>
public sealed class PointerData(int finger)
{
    /// <summary>The mouse's left button is finger 0.</summary>
    public int Finger => finger;

    /// <summary>In pixels of the picture, from its lower left corner.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The movement since the last event.</summary>
    public Vector2 Way { get; internal set; }

    /// <summary>Notches of the mouse wheel, up = away from the player.</summary>
    public float Wheel { get; internal set; }

    /// <summary>The graphic's object below the finger.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>The object that heard the press. Clearing it cancels the click.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>See <see cref="Selection"/>.</summary>
    public SceneObject? Selected => Selection.Current;

    /// <summary>The camera of the canvas below the finger.</summary>
    public Camera? Camera => Over.OrNone()?.GetAbove<Canvas>()?.Camera;

    /// <summary>The object that is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }

    /// <summary>The press has become another object's drag: the pressed widget resets and there is no click.</summary>
    public bool IsTakenOver { get; internal set; }
}
