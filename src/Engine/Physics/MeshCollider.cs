/*
 * Turns an indexed mesh into world triangles and answers ray, ball, overlap and nearest-point
 * queries on them. Place rebuilds the triangles when the base's Refresh finds a new placement
 * version. The queries read what it left and do not refresh, so their callers must do that first.
 * All but the nearest-point query narrow the triangles to a range of z before testing them.
 */
using System.Numerics;

namespace Velmora.Engine;

/// <summary>A two-sided surface of triangles without an inside, such as the ground.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>The vertices in the object's own space.</summary>
    [Authored("points")] Vector3[] points = [];

    /// <summary>The triangles, as three indices of vertices for each.</summary>
    [Authored("triangles")] int[] triangles = [];

    // The triangles in the world, sorted by z, so that a query tests only one range of them.
    Triangle[] surface = [];
    float deepest;

    /// <summary>
    /// Both arrays are kept, not copied, so a later edit of their elements shows only once Place
    /// runs again. An index outside the points throws there, not here.
    /// </summary>
    public void SetSurface(Vector3[] points, int[] triangles)
    {
        this.points = points;
        this.triangles = triangles;
        Reshaped();
    }

    internal override Bounds Place()
    {
        var toWorld = Placement.ToWorld;
        surface = new Triangle[triangles.Length / 3];
        for (int i = 0; i < surface.Length; i++) surface[i] = new(Corner(3 * i), Corner(3 * i + 1), Corner(3 * i + 2));
        Array.Sort(surface, static (a, b) => a.Bounds.Low.Z.CompareTo(b.Bounds.Low.Z));

        var around = Bounds.None;
        deepest = 0;
        foreach (var t in surface)
        {
            around = around.With(t.Bounds);
            deepest = MathF.Max(deepest, t.Bounds.Size.Z);
        }
        return around;

        Vector3 Corner(int i) => Vector3.Transform(points[triangles[i]], toWorld);
    }

    /// <summary>All triangles that may reach into that range of z, and some more.</summary>
    ReadOnlySpan<Triangle> Between(float nearZ, float farZ)
    {
        // The order is by low ends only, so the search starts earlier by the longest extent in z.
        // With deepest 2, the range 5 to 6 takes triangles that start from 3 to just under 6.001.
        // Without the small addition, one that starts exactly at farZ would be left out.
        int first = FirstFrom(nearZ - deepest);
        return surface.AsSpan(first, Math.Max(0, FirstFrom(farZ + 1e-3f) - first));
    }

    int FirstFrom(float z)
    {
        int low = 0, high = surface.Length;
        while (low < high)
        {
            // Triangles before low start below z, those from high on do not.
            int middle = (low + high) / 2;
            if (surface[middle].Bounds.Low.Z < z) low = middle + 1; else high = middle;
        }
        return low;
    }

    ReadOnlySpan<Triangle> Along(in Ray ray, float limit, float width = 0)
    {
        // The limit may be infinite, and 0 times infinity is NaN, so a ray level in z keeps to its
        // own z.
        float a = ray.Origin.Z, b = ray.Direction.Z == 0 ? a : a + ray.Direction.Z * limit;
        return Between(MathF.Min(a, b) - width, MathF.Max(a, b) + width);
    }

    internal override bool Enter(in Ray ray, out float distance, out Vector3 normal)
    {
        distance = float.PositiveInfinity;
        normal = default;
        foreach (ref readonly var t in Along(ray, float.PositiveInfinity))
        {
            if (!RayEntry.Triangle(ray, t, out float at) || at < 0 || at >= distance) continue;
            distance = at;
            normal = t.Normal;
        }
        // The surface has two sides, so the normal is turned against the ray.
        if (Vector3.Dot(normal, ray.Direction) > 0) normal = -normal;
        return distance < float.PositiveInfinity;
    }

    internal override bool BallEnters(in Ray way, float radius, float limit, out float distance, out Vector3 point)
    {
        distance = limit;
        point = default;
        bool enters = false;
        foreach (ref readonly var t in Along(way, limit, radius))
        {
            // Overlapping one triangle at the start voids even a hit already found on another.
            if (Gap.Touch(t, Solid.Ball(way.Origin, radius))) return false;
            if (!Gap.BallEnters(t, way, radius, distance, out float at, out var nearest)) continue;
            distance = at;
            point = nearest;
            enters = true;
        }
        return enters;
    }

    internal override bool Touches(in Solid other)
    {
        var around = other.Bounds;
        foreach (ref readonly var t in Between(around.Low.Z, around.High.Z))
            if (t.Bounds.Touches(around) && Gap.Touch(t, other)) return true;
        return false;
    }

    protected override Vector3 Closest(Vector3 point)
    {
        // This stays the answer when there are no triangles.
        var nearest = Position;
        float best = float.PositiveInfinity;
        foreach (ref readonly var t in surface.AsSpan())
        {
            var here = Gap.Closest(t, point);
            if (Vector3.DistanceSquared(here, point) is var far && far < best)
            {
                nearest = here;
                best = far;
            }
        }
        return nearest;
    }
}
