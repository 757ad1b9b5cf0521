using System.Numerics;

namespace Velmora.Engine;

/// <summary>Where the line of a ray enters a shape; behind the ray's start the distance is negative.</summary>
static class RayEntry
{
    public static bool Ball(in Ray ray, Vector3 centre, float radius, out float distance) =>
        Disc(ray.Origin - centre, ray.Direction, radius, out distance);

    /// <summary>
    /// Where a ray enters a capsule. The endless cylinder is tested first; for a hit beyond its ends, the nearer cap.
    /// </summary>
    public static bool Capsule(in Ray ray, in Solid capsule, out float distance)
    {
        float half = capsule.Y.Length();
        if (half < 1e-6f) return Ball(ray, capsule.Centre, capsule.Radius, out distance);
        var up = capsule.Y / half;
        var from = ray.Origin - capsule.Centre;
        float height = Vector3.Dot(from, up), climb = Vector3.Dot(ray.Direction, up);
        if (!Disc(from - up * height, ray.Direction - up * climb, capsule.Radius, out distance)) return false;
        height += climb * distance;
        if (MathF.Abs(height) <= half) return true;
        var cap = capsule.Centre + up * height.Held(-half, half);
        return Ball(ray, cap, capsule.Radius, out distance);
    }

    /// <summary>
    /// When a moving point first comes within the radius of zero. One at rest is inside always or never.
    /// </summary>
    static bool Disc(Vector3 from, Vector3 move, float radius, out float when)
    {
        float speed2 = move.LengthSquared(), approach = Vector3.Dot(from, move);
        float room = from.LengthSquared() - radius * radius;
        when = float.NegativeInfinity;
        if (speed2 < 1e-10f) return room <= 0;
        float reach = approach * approach - speed2 * room;
        if (reach < 0) return false;
        when = (-approach - MathF.Sqrt(reach)) / speed2;
        return true;
    }

    public static bool Box(in Ray ray, in Solid box, out float distance, out Vector3 normal)
    {
        distance = float.NegativeInfinity;
        normal = Vector3.Zero;
        float leave = float.PositiveInfinity;
        var from = ray.Origin - box.Centre;
        return Slab(box.X, from, ray.Direction, ref distance, ref leave, ref normal)
            && Slab(box.Y, from, ray.Direction, ref distance, ref leave, ref normal)
            && Slab(box.Z, from, ray.Direction, ref distance, ref leave, ref normal);
    }

    /// <summary>Narrows the range from enter to leave to what lies between two opposite faces: the slab test.</summary>
    static bool Slab(
        Vector3 half, Vector3 from, Vector3 direction, ref float enter, ref float leave, ref Vector3 normal)
    {
        float size2 = half.LengthSquared();
        float at = Vector3.Dot(from, half) / size2, speed = Vector3.Dot(direction, half) / size2;
        if (MathF.Abs(speed) < 1e-9f) return MathF.Abs(at) <= 1;
        float middle = -at / speed, reach = 1 / MathF.Abs(speed);
        if (middle - reach > enter)
        {
            enter = middle - reach;
            normal = half * (-MathF.Sign(speed) / MathF.Sqrt(size2));
        }
        leave = MathF.Min(leave, middle + reach);
        return enter <= leave;
    }

    public static bool Triangle(in Ray ray, in Triangle t, out float distance)
    {
        var ab = t.B - t.A;
        var ac = t.C - t.A;
        var from = ray.Origin - t.A;
        var normal = Vector3.Cross(ab, ac);
        float approach = -Vector3.Dot(ray.Direction, normal);
        distance = Vector3.Dot(from, normal) / approach;
        if (MathF.Abs(approach) < 1e-12f) return false;

        // These are the barycentric coordinates of the point where the ray meets the plane.
        var side = Vector3.Cross(from, ray.Direction);
        float b = Vector3.Dot(ac, side) / approach, c = -Vector3.Dot(ab, side) / approach;
        return b >= 0 && c >= 0 && b + c <= 1;
    }
}
