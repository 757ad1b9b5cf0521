using System.Numerics;

namespace Velmora.Engine;

/// <summary>Where the line of a ray enters a shape. The distance is negative when that lies behind the start.</summary>
static class RayEntry
{
    public static bool Ball(in Ray ray, Vector3 centre, float radius, out float distance) =>
        Disc(ray.Origin - centre, ray.Direction, radius, out distance);

    /// <summary>Seen along its axis a capsule is a disc. Where the line enters that, it has met either the side or the end nearest to there.</summary>
    public static bool Capsule(in Ray ray, in Solid capsule, out float distance)
    {
        float half = capsule.Y.Length();
        if (half < 1e-6f) return Ball(ray, capsule.Centre, capsule.Radius, out distance);
        var up = capsule.Y / half;
        var from = ray.Origin - capsule.Centre;
        float height = Vector3.Dot(from, up), climb = Vector3.Dot(ray.Direction, up);
        if (!Disc(from - up * height, ray.Direction - up * climb, capsule.Radius, out distance)) return false;
        height += climb * distance;
        return MathF.Abs(height) <= half || Ball(ray, capsule.Centre + up * height.Held(-half, half), capsule.Radius, out distance);
    }

    /// <summary>A point that moves on from there: when does it come as near to the middle as the radius? A resting one is always or never there.</summary>
    static bool Disc(Vector3 from, Vector3 move, float radius, out float when)
    {
        float speed2 = move.LengthSquared(), approach = Vector3.Dot(from, move), room = from.LengthSquared() - radius * radius;
        when = float.NegativeInfinity;
        if (speed2 < 1e-10f) return room <= 0;
        float reach = approach * approach - speed2 * room;
        if (reach < 0) return false;
        when = (-approach - MathF.Sqrt(reach)) / speed2;
        return true;
    }

    public static bool Box(in Ray ray, in Solid box, out float distance, out Vector3 normal)
    {
        (distance, normal) = (float.NegativeInfinity, Vector3.Zero);
        float leave = float.PositiveInfinity;
        var from = ray.Origin - box.Centre;
        return Slab(box.X, from, ray.Direction, ref distance, ref leave, ref normal)
            && Slab(box.Y, from, ray.Direction, ref distance, ref leave, ref normal)
            && Slab(box.Z, from, ray.Direction, ref distance, ref leave, ref normal);
    }

    /// <summary>The part of the line that lies between two opposite sides, cut with what the other sides have left.</summary>
    static bool Slab(Vector3 half, Vector3 from, Vector3 direction, ref float enter, ref float leave, ref Vector3 normal)
    {
        float size2 = half.LengthSquared(), at = Vector3.Dot(from, half) / size2, speed = Vector3.Dot(direction, half) / size2;
        if (MathF.Abs(speed) < 1e-9f) return MathF.Abs(at) <= 1;
        float middle = -at / speed, reach = 1 / MathF.Abs(speed);
        if (middle - reach > enter) (enter, normal) = (middle - reach, half * (-MathF.Sign(speed) / MathF.Sqrt(size2)));
        leave = MathF.Min(leave, middle + reach);
        return enter <= leave;
    }

    public static bool Triangle(in Ray ray, in Triangle t, out float distance)
    {
        var (ab, ac, from) = (t.B - t.A, t.C - t.A, ray.Origin - t.A);
        var normal = Vector3.Cross(ab, ac);
        float approach = -Vector3.Dot(ray.Direction, normal);
        distance = Vector3.Dot(from, normal) / approach;
        if (MathF.Abs(approach) < 1e-12f) return false;

        // Shares of the two sides that lead from A to the point of the plane.
        var side = Vector3.Cross(from, ray.Direction);
        float b = Vector3.Dot(ac, side) / approach, c = -Vector3.Dot(ab, side) / approach;
        return b >= 0 && c >= 0 && b + c <= 1;
    }
}
