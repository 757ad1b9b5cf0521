using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Queries against all colliders on the given layers, triggers too, where they are right now.
/// Layers come as bits, see <see cref="Layers.Mask"/>. For one known collider ask that itself.
/// </summary>
public static class Physics
{
    public const int AllLayers = -1;

    /// <summary>
    /// Reports at once what the triggers on and below an object have met since the last physics step, in the order
    /// of their way. The next step does not report it again. A shot calls it before it ends or bounces.
    /// </summary>
    public static void ReportContactsNow(SceneObject mover) => Contacts.ReportWayOf(mover);

    /// <summary>
    /// Call after teleporting an object (spawn, warp, bounce): the way of the triggers on and below it starts anew
    /// where they are, and nothing in between is reported.
    /// </summary>
    public static void Jumped(SceneObject mover)
    {
        foreach (var component in mover.Components) (component as ConvexCollider)?.StartWayHere();
        foreach (var child in mover) Jumped(child);
    }

    /// <summary>The nearest hit of a ray.</summary>
    /// <param name="startInside">A volume around the ray's start is hit at distance 0. If not, it is left out.</param>
    public static bool RayHit(
        in Ray ray, int layers, out RayHit nearest, float limit = float.PositiveInfinity, bool startInside = false)
    {
        nearest = default;
        var perUnit = Bounds.PerUnit(ray);
        for (; layers != 0; layers &= layers - 1)
        {
            var here = Colliders.On(BitOperations.TrailingZeroCount(layers));
            for (int i = 0; i < here.Bounds.Length; i++)
            {
                if (!here.Bounds[i].Meets(ray, perUnit, limit)) continue;
                if (!here.All[i].RayHit(ray, out var hit, limit, startInside)) continue;
                if (nearest.Collider is not null && hit.Distance >= limit) continue;
                nearest = hit;
                limit = hit.Distance;
            }
        }
        return nearest.Collider is not null;
    }

    /// <summary>Adds every hit of a ray to the list, the nearest first, one for each collider.</summary>
    public static void RayHits(
        in Ray ray, int layers, List<RayHit> hits, float limit = float.PositiveInfinity, bool startInside = false)
    {
        int first = hits.Count;
        var perUnit = Bounds.PerUnit(ray);
        for (; layers != 0; layers &= layers - 1)
        {
            var here = Colliders.On(BitOperations.TrailingZeroCount(layers));
            for (int i = 0; i < here.Bounds.Length; i++)
            {
                if (!here.Bounds[i].Meets(ray, perUnit, limit)) continue;
                if (here.All[i].RayHit(ray, out var hit, limit, startInside)) hits.Add(hit);
            }
        }
        hits.Sort(first, hits.Count - first, nearestFirst);
    }

    static readonly IComparer<RayHit> nearestFirst =
        Comparer<RayHit>.Create(static (a, b) => a.Distance.CompareTo(b.Distance));

    /// <summary>Casts a ball: the first hit along the way. What it overlaps at its start does not count.</summary>
    public static bool BallHit(in Ray way, float radius, int layers, out RayHit nearest, float limit)
    {
        nearest = default;
        var perUnit = Bounds.PerUnit(way);
        for (; layers != 0; layers &= layers - 1)
        {
            var here = Colliders.On(BitOperations.TrailingZeroCount(layers));
            for (int i = 0; i < here.Bounds.Length; i++)
            {
                if (!here.Bounds[i].Grown(radius).Meets(way, perUnit, limit)) continue;
                if (!here.All[i].BallEnters(way, radius, limit, out float distance, out var point)) continue;
                nearest = new(here.All[i], point, (way.At(distance) - point).Normalised, distance);
                limit = distance;
            }
        }
        return nearest.Collider is not null;
    }

    /// <summary>Whether a ball at that place touches anything.</summary>
    public static bool Touches(Vector3 centre, float radius, int layers) =>
        Touches(Solid.Ball(centre, radius), layers);

    internal static bool Touches(in Solid solid, int layers)
    {
        var around = solid.Bounds;
        for (; layers != 0; layers &= layers - 1)
        {
            var here = Colliders.On(BitOperations.TrailingZeroCount(layers));
            for (int i = 0; i < here.Bounds.Length; i++)
                if (here.Bounds[i].Touches(around) && here.All[i].Touches(solid)) return true;
        }
        return false;
    }
}
