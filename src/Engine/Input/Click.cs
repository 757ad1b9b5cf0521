using System.Numerics;

namespace Velmora.Engine;

/// <summary>A press that has ended.</summary>
/// <param name="Time">The real time at which the pointer was let go.</param>
/// <param name="Place">Where that was, in pixels of the picture.</param>
public readonly record struct Click(double Time, Vector2 Place);
