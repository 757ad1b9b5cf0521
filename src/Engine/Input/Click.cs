using System.Numerics;

namespace Velmora.Engine;

/// <summary>A press that has ended.</summary>
/// <param name="Time">The real time at which the pointer was let go.</param>
/// <param name="Place">Where that was, in heights of the picture, whose pixels change with its quality.</param>
public readonly record struct Click(double Time, Vector2 Place);
