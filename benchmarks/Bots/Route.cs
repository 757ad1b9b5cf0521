namespace Velmora.Bots;

/// <summary>Finds the way round obstacles.</summary>
sealed class Route
{
    /// <summary>Eight directions never hit a corner exactly, so it counts as passed from this distance.</summary>
    const float NearCorner = 0.3f;

    readonly List<Vector3> corners = [];

    /// <summary>The direction in which to walk now. A goal beyond the free ground is reached by a straight walk.</summary>
    public Vector3 Toward(Vector3 from, Vector3 goal)
    {
        if (!Navigation.FindPath(from, Navigation.NearestFree(goal), corners)) return (goal - from).Flat.Normalised;
        foreach (var corner in corners)
            if ((corner - from).Flat.Length() > NearCorner) return (corner - from).Flat.Normalised;
        return (goal - from).Flat.Normalised;
    }

    /// <summary>How far the unit can walk straight ahead, up to the limit.</summary>
    public static float FreeWay(Entity unit, Vector3 direction, float limit)
    {
        var way = new Ray(unit.Position with { Y = 0.5f }, direction);
        bool isBlocked = Physics.RayHit(way, BattleMap.wall_water_mask, out var hit, limit + unit.radius);
        return isBlocked ? Math.Max(0, hit.Distance - unit.radius) : limit;
    }
}
