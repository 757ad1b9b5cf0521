using System.Numerics;

namespace Velmora.Engine;

public enum FingerPhase : byte { Started, Down, Lifted }

/// <summary>One finger in this frame; the mouse's left button is finger 0.</summary>
/// <param name="Position">In pixels of the picture. A held finger may leave the picture.</param>
/// <param name="Way">The movement since the last frame.</param>
public readonly record struct Finger(int Index, Vector2 Position, Vector2 Way, FingerPhase Phase);
