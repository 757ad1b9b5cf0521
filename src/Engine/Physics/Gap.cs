using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// The distance between two convex volumes, by the GJK algorithm: a simplex of at most four corners closes in on
/// the point of the cores' Minkowski difference that is nearest to zero.
/// </summary>
static class Gap
{
    /// <summary>The limit that turns the early exits off, since no comparison with NaN holds.</summary>
    const float Exactly = float.NaN;

    /// <summary>The distance at which a ball that is cast has arrived.</summary>
    const float Hair = 1e-3f;

    public static bool Touch<A, B>(in A a, in B b) where A : struct, IConvex where B : struct, IConvex
    {
        float skins = a.Radius + b.Radius;
        return Between(a, b, skins).LengthSquared() <= skins * skins;
    }

    /// <summary>The volume's point that is nearest to the given one. A point inside is returned unchanged.</summary>
    public static Vector3 Closest<A>(in A volume, Vector3 point) where A : struct, IConvex
    {
        var way = Between(volume, Solid.Ball(point, 0), Exactly);
        float length = way.Length();
        return length <= volume.Radius ? point : point + way * ((length - volume.Radius) / length);
    }

    /// <summary>Casts a ball at a volume, by conservative advancement. False when they overlap at first.</summary>
    public static bool BallEnters<A>(
        in A volume, in Ray way, float radius, float limit, out float distance, out Vector3 point)
        where A : struct, IConvex
    {
        distance = 0;
        for (int turn = 0; turn < 32; turn++)
        {
            var centre = way.At(distance);
            point = Closest(volume, centre);
            var toward = point - centre;
            float gap = toward.Length() - radius;

            // A mover whose last step ended a hair short of the surface must not slip in with its next.
            if (gap < Hair) return distance > 0 || (gap > -Hair && Vector3.Dot(way.Direction, toward) > 0);

            // The volume lies behind the plane through its nearest point, so advancing to that plane is safe.
            float approach = Vector3.Dot(way.Direction, toward) / toward.Length();
            if (approach <= 0) break;
            distance += gap / approach;
            if (distance > limit) break;
        }
        point = default;
        return false;
    }

    /// <summary>
    /// The shortest vector from the core of b to that of a. With a limit, the search stops as soon as it knows
    /// whether the distance is below or above it.
    /// </summary>
    static Vector3 Between<A, B>(in A a, in B b, float limit) where A : struct, IConvex where B : struct, IConvex
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        int count = 0;
        var way = a.Centre - b.Centre;
        for (int turn = 0; turn < 32; turn++)
        {
            float length2 = way.LengthSquared();
            if (length2 < 1e-12f) return Vector3.Zero;
            if (length2 <= limit * limit) return way;
            var corner = a.Farthest(-way) - b.Farthest(way);
            float ahead = Vector3.Dot(way, corner);
            bool isFarther = ahead > 0 && ahead * ahead > limit * limit * length2;
            bool isNearest = length2 - ahead <= 1e-5f * length2;
            if (isFarther || isNearest) return way;
            corners[count++] = corner;
            way = NearestToZero(corners, ref count);
            if (count == 4) return Vector3.Zero;
        }
        return way;
    }

    /// <summary>
    /// Reduces the simplex to the corners that span its nearest point. Four remain when zero is inside.
    /// </summary>
    static Vector3 NearestToZero(Span<Vector3> s, ref int count) => count switch
    {
        1 => s[0],
        2 => OnEdge(s, ref count),
        3 => OnFace(s, ref count),
        _ => InBody(s, ref count),
    };

    static Vector3 OnEdge(Span<Vector3> s, ref int count)
    {
        var edge = s[1] - s[0];
        float part = -Vector3.Dot(s[0], edge) / edge.LengthSquared();
        if (part is > 0 and < 1) return s[0] + edge * part;
        if (part >= 1) s[0] = s[1];
        count = 1;
        return s[0];
    }

    static Vector3 OnFace(Span<Vector3> s, ref int count)
    {
        var normal = Vector3.Cross(s[1] - s[0], s[2] - s[0]);
        bool isAbove = IsInside(s[0], s[1], normal) && IsInside(s[1], s[2], normal) && IsInside(s[2], s[0], normal);
        float size2 = normal.LengthSquared();
        if (isAbove && size2 > 1e-20f) return normal * (Vector3.Dot(s[0], normal) / size2);

        // Zero does not lie above the face, so the nearest point is on an edge.
        return NearestPart(s, ref count, 2);
    }

    /// <summary>Whether zero lies on the inner side of this edge, seen along the face's normal.</summary>
    static bool IsInside(Vector3 from, Vector3 to, Vector3 normal) =>
        Vector3.Dot(Vector3.Cross(to - from, -from), normal) >= 0;

    static Vector3 InBody(Span<Vector3> s, ref int count)
    {
        bool isInside = true;
        for (int i = 0; i < 4 && isInside; i++)
        {
            var a = s[i];
            var normal = Vector3.Cross(s[(i + 1) & 3] - a, s[(i + 2) & 3] - a);
            isInside = Vector3.Dot(normal, -a) * Vector3.Dot(normal, s[(i + 3) & 3] - a) > 0;
        }
        return isInside ? Vector3.Zero : NearestPart(s, ref count, 3);
    }

    /// <summary>The nearest point on all edges of a triangle, or on all faces of a tetrahedron.</summary>
    static Vector3 NearestPart(Span<Vector3> s, ref int count, int size)
    {
        Span<Vector3> part = stackalloc Vector3[3], kept = stackalloc Vector3[3];
        var nearest = new Vector3(float.PositiveInfinity);
        for (int i = 0, all = count; i < all; i++)
        {
            for (int k = 0; k < size; k++) part[k] = s[(i + k) % all];
            int left = size;
            var point = NearestToZero(part, ref left);
            if (!(point.LengthSquared() < nearest.LengthSquared())) continue;
            nearest = point;
            count = left;
            part.CopyTo(kept);
        }
        kept[..count].CopyTo(s);
        return nearest;
    }
}
