using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A capsule along its object's y axis. Its radius grows with the larger scale of x and z, its height with y.
/// </summary>
public sealed class CapsuleCollider : ConvexCollider
{
    [Authored("radius")] float radius = 0.5f;

    /// <summary>The length from tip to tip; never less than twice the radius.</summary>
    [Authored("height")] float height = 1;

    public float Radius { get => radius; set { radius = value; Reshaped(); } }
    public float Height { get => height; set { height = value; Reshaped(); } }

    private protected override Solid Shape(Vector3 centre, Quaternion rotation, Vector3 scale)
    {
        float skin = radius * MathF.Max(scale.X, scale.Z);
        float half = MathF.Max(0, height * scale.Y / 2 - skin);
        return new(centre, default, Vector3.Transform(new(0, half, 0), rotation), default, skin);
    }

    internal override bool Enter(in Ray ray, out float distance, out Vector3 normal)
    {
        normal = default;
        if (!RayEntry.Capsule(ray, Solid, out distance)) return false;
        var point = ray.At(distance);
        normal = (point - Gap.Closest(Solid with { Radius = 0 }, point)).Normalised;
        return true;
    }
}
