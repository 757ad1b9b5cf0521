using System.Numerics;

namespace Velmora.Engine;

/// <summary>A convex core with a rounded skin, known only by its support function.</summary>
interface IConvex
{
    Vector3 Centre { get; }

    /// <summary>How thick the skin is.</summary>
    float Radius { get; }

    /// <summary>The point of the core that lies farthest in that direction.</summary>
    Vector3 Farthest(Vector3 direction);
}

/// <summary>
/// A convex volume in world space: a centre, up to three half axes and a radius around them.
/// A sphere has no axes, a capsule one, a box three; a swept volume has its way as one more.
/// </summary>
readonly record struct Solid(Vector3 Centre, Vector3 X, Vector3 Y, Vector3 Z, float Radius) : IConvex
{
    /// <summary>Half of the way that the volume is swept.</summary>
    Vector3 Way { get; init; }

    public static Solid Ball(Vector3 centre, float radius) => new(centre, default, default, default, radius);

    public Vector3 Farthest(Vector3 direction) =>
        Centre + Along(X, direction) + Along(Y, direction) + Along(Z, direction) + Along(Way, direction);

    static Vector3 Along(Vector3 axis, Vector3 direction) => Vector3.Dot(axis, direction) < 0 ? -axis : axis;

    public Bounds Bounds
    {
        get
        {
            var reach = Vector3.Abs(X) + Vector3.Abs(Y) + Vector3.Abs(Z) + Vector3.Abs(Way) + new Vector3(Radius);
            return new(Centre - reach, Centre + reach);
        }
    }

    /// <summary>The smallest width of the volume.</summary>
    public float Thickness => 2 * (Radius > 0 ? Radius : MathF.Min(X.Length(), MathF.Min(Y.Length(), Z.Length())));

    /// <summary>
    /// This volume, swept along the straight way from a start to here, or along the first part of that way.
    /// </summary>
    public Solid FlownFrom(Vector3 start, float part = 1) =>
        this with { Centre = start + (Centre - start) * (part / 2), Way = (Centre - start) * (part / 2) };
}

readonly record struct Triangle(Vector3 A, Vector3 B, Vector3 C) : IConvex
{
    public Vector3 Centre => (A + B + C) / 3;
    public float Radius => 0;
    public Vector3 Normal => Vector3.Cross(B - A, C - A).Normalised;
    public Bounds Bounds => new(Vector3.Min(A, Vector3.Min(B, C)), Vector3.Max(A, Vector3.Max(B, C)));

    public Vector3 Farthest(Vector3 direction)
    {
        float a = Vector3.Dot(A, direction), b = Vector3.Dot(B, direction), c = Vector3.Dot(C, direction);
        return a >= b && a >= c ? A : b >= c ? B : C;
    }
}
