using System.Numerics;

namespace Velmora.ContentBuilder;

/// <summary>Some planes, each with its weight, to tell how far a place is from them.</summary>
readonly record struct Quadric(Matrix4x4 Sum)
{
    public static Quadric Of(Vector3 normal, Vector3 through, float weight = 1)
    {
        var p = new Vector4(normal, -Vector3.Dot(normal, through));
        var scaled = p * weight;
        return new(new(
            scaled.X * p.X, scaled.X * p.Y, scaled.X * p.Z, scaled.X * p.W,
            scaled.Y * p.X, scaled.Y * p.Y, scaled.Y * p.Z, scaled.Y * p.W,
            scaled.Z * p.X, scaled.Z * p.Y, scaled.Z * p.Z, scaled.Z * p.W,
            scaled.W * p.X, scaled.W * p.Y, scaled.W * p.Z, scaled.W * p.W));
    }

    public static Quadric operator +(Quadric a, Quadric b) => new(a.Sum + b.Sum);

    /// <summary>The mean of the squared distances between the place and the planes.</summary>
    public float At(Vector3 place)
    {
        var p = new Vector4(place, 1);
        float weight = Sum.M11 + Sum.M22 + Sum.M33;     // the normals' lengths are 1
        return weight > 0 ? MathF.Max(0, Vector4.Dot(Vector4.Transform(p, Sum), p)) / weight : 0;
    }
}
