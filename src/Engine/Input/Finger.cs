using System.Numerics;

namespace Velmora.Engine;

public enum FingerPhase : byte { Started, Down, Lifted }

/// <summary>One finger in this frame; the mouse's left button is finger 0.</summary>
/// <param name="Position">
/// The place of the finger in pixels of the picture. One that is held may leave the picture.
/// </param>
/// <param name="Way">The movement since the last frame.</param>
public readonly record struct Finger(int Index, Vector2 Position, Vector2 Way, FingerPhase Phase);
