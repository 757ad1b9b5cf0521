using System.Numerics;

namespace Velmora.Engine;

/// <summary>A box that turns with its object and grows with each of its scales.</summary>
public sealed class BoxCollider : ConvexCollider
{
    /// <summary>The least thickness of a box: one of size 0 would break the ray test.</summary>
    const float Thinnest = 1e-3f;

    [Authored("size")] Vector3 size = Vector3.One;

    public Vector3 Size { get => size; set { size = value; Reshaped(); } }

    private protected override Solid Shape(Vector3 centre, Quaternion rotation, Vector3 scale)
    {
        var half = Vector3.Max(Vector3.Abs(size) * scale, new(Thinnest)) / 2;
        return new(centre,
            Vector3.Transform(new(half.X, 0, 0), rotation),
            Vector3.Transform(new(0, half.Y, 0), rotation),
            Vector3.Transform(new(0, 0, half.Z), rotation), 0);
    }

    internal override bool Enter(in Ray ray, out float distance, out Vector3 normal) =>
        RayEntry.Box(ray, Solid, out distance, out normal);
}
