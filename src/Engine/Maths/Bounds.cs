using System.Numerics;

namespace Velmora.Engine;

/// <summary>An axis-aligned bounding box.</summary>
public readonly record struct Bounds(Vector3 Low, Vector3 High)
{
    /// <summary>A box that holds nothing yet, as the start of a union.</summary>
    public static readonly Bounds None = new(new(float.PositiveInfinity), new(float.NegativeInfinity));

    public Vector3 Centre => (Low + High) / 2;
    public Vector3 Size => High - Low;

    public bool Contains(Vector3 p) => Vector3.LessThanOrEqualAll(Low, p) && Vector3.LessThanOrEqualAll(p, High);
    public bool Touches(in Bounds o) =>
        Vector3.LessThanOrEqualAll(Low, o.High) && Vector3.LessThanOrEqualAll(o.Low, High);

    /// <summary>The smallest box around both.</summary>
    public Bounds With(in Bounds o) => new(Vector3.Min(Low, o.Low), Vector3.Max(High, o.High));
    public Bounds With(Vector3 p) => new(Vector3.Min(Low, p), Vector3.Max(High, p));

    public Bounds Grown(float by) => new(Low - new Vector3(by), High + new Vector3(by));

    /// <summary>The upright box around this one after it was moved, turned and scaled.</summary>
    public Bounds Transformed(in Matrix4x4 by)
    {
        var centre = Vector3.Transform(Centre, by);
        var half = Size / 2;
        var reach = Vector4.Abs(by.X) * half.X + Vector4.Abs(by.Y) * half.Y + Vector4.Abs(by.Z) * half.Z;
        return new(centre - reach.AsVector3(), centre + reach.AsVector3());
    }

    /// <summary>Whether the ray enters the box, or starts in it, before it has gone that far.</summary>
    /// <param name="perUnit">The result of <see cref="PerUnit"/>, which is the same for all boxes.</param>
    internal bool Meets(in Ray ray, Vector3 perUnit, float limit)
    {
        var a = (Low - ray.Origin) * perUnit;
        var b = (High - ray.Origin) * perUnit;
        var enter = Vector3.MinNative(a, b);
        var leave = Vector3.MaxNative(a, b);
        float first = MathF.Max(MathF.Max(enter.X, enter.Y), MathF.Max(enter.Z, 0));
        float last = MathF.Min(MathF.Min(leave.X, leave.Y), MathF.Min(leave.Z, limit));
        return first <= last;
    }

    /// <summary>The inverse of the ray's direction, clamped: infinity times 0 would be NaN.</summary>
    internal static Vector3 PerUnit(in Ray ray) => Vector3.Clamp(Vector3.One / ray.Direction, new(-1e30f), new(1e30f));
}
