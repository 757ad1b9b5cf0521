namespace Velmora.Bots;

/// <summary>Finds the way round obstacles.</summary>
sealed class Route(Random luck)
{
    /// <summary>The distance from which a corner counts as passed: eight directions never hit it exactly.</summary>
    const float NearCorner = 0.3f;

    /// <summary>
    /// Who has got less far than the first in so many seconds (the second)
    /// is caught on an edge, and steps aside for a moment (the third).
    /// </summary>
    const float LeastProgress = 0.4f, Patience = 0.6f, SidestepTime = 0.25f;

    readonly List<Vector3> corners = [];
    Vector3 lastPlace, sidestep;
    float sinceProgress;

    /// <summary>The direction in which to walk now. Ask once in each frame of a walk.</summary>
    public Vector3 Toward(Vector3 from, Vector3 goal)
    {
        sinceProgress += Clock.FrameTime;
        if (sinceProgress < Patience && Vector3.Distance(from, lastPlace) > LeastProgress) NoteProgress(from);
        if (sinceProgress > Patience + SidestepTime) NoteProgress(from);
        if (sinceProgress < Patience) return (NextCorner(from, goal) - from).Flat.Normalised;
        return sidestep == Vector3.Zero ? sidestep = Controls.Ways[luck.Next(Controls.Ways.Length)] : sidestep;
    }

    void NoteProgress(Vector3 place)
    {
        lastPlace = place;
        sinceProgress = 0;
        sidestep = Vector3.Zero;
    }

    /// <summary>
    /// The next corner on the way. A goal beyond the free ground,
    /// such as the gate, is reached by a straight walk from its edge.
    /// </summary>
    Vector3 NextCorner(Vector3 from, Vector3 goal)
    {
        if (!Navigation.FindPath(from, goal, corners)) Navigation.FindPath(from, Navigation.NearestFree(goal), corners);
        foreach (var corner in corners)
            if ((corner - from).Flat.Length() > NearCorner) return corner;
        return goal;
    }

    /// <summary>How far the unit can walk straight ahead, up to the limit.</summary>
    public static float FreeWay(Entity unit, Vector3 direction, float limit)
    {
        var way = new Ray(unit.Position with { Y = 0.5f }, direction);
        bool isBlocked = Physics.RayHit(way, BattleMap.wall_water_mask, out var hit, limit + unit.radius);
        return isBlocked ? Math.Max(0, hit.Distance - unit.radius) : limit;
    }
}
