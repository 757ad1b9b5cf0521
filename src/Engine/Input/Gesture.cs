using System.Numerics;

namespace Velmora.Engine;

/// <summary>One report about a finger.</summary>
/// <param name="Way">The movement since the last report about this finger.</param>
/// <param name="Fingers">How many fingers are down, this one included.</param>
/// <param name="Element">The interface element below the finger.</param>
public readonly record struct Gesture(int Finger, Vector2 Position, Vector2 Way, int Fingers, SceneObject? Element)
{
    /// <summary>The place where the finger came down.</summary>
    public Vector2 Start { get; init; }

    /// <summary>Real seconds since the finger came down.</summary>
    public float Duration { get; init; }

    public Vector2 Travel => Position - Start;
    public bool IsOverUi => Element;
}
