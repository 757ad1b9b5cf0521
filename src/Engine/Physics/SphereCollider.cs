/*
 * Describes a ball to the physics as a Solid without axes, and finds where rays enter it with
 * RayEntry.
 */
using System.Numerics;

namespace Velmora.Engine;

/// <summary>A ball, which grows with the largest of its object's scales.</summary>
public sealed class SphereCollider : ConvexCollider
{
    [Authored("radius")] float radius = 0.5f;

    public float Radius { get => radius; set { radius = value; Reshaped(); } }

    /// <summary>
    /// Rotation can't change a ball. Radius 0.5 at scale (1, 3, 2) gives 1.5.
    /// </summary>
    private protected override Solid Shape(Vector3 centre, Quaternion rotation, Vector3 scale) =>
        Solid.Ball(centre, radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));

    internal override bool Enter(in Ray ray, out float distance, out Vector3 normal)
    {
        bool enters = RayEntry.Ball(ray, Solid.Centre, Solid.Radius, out distance);
        // After a miss the distance is negative infinity, so the normal counts only with a true
        // result.
        normal = (ray.At(distance) - Solid.Centre).Normalised;
        return enters;
    }
}
