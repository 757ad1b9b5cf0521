using System.Numerics;

namespace Velmora.Engine;

/// <summary>Path finding on the free ground of a stage.</summary>
public static class Navigation
{
    /// <summary>Units from free ground up to which a goal inside a wall is moved there.</summary>
    const float GoalReach = 1;

    /// <summary>Units from free ground up to which a walker who was pushed off it finds back.</summary>
    const float StartReach = 3;

    static Collider? area;
    static WalkGrid? grid;
    static PathFinder? finder;

    /// <summary>Whether there is a grid. It lasts as long as the area for which it was made.</summary>
    static bool IsOpen => area && grid is not null;

    /// <summary>
    /// Builds the grid: a cell is free when it lies in the area and under no collider of the blocking layers.
    /// </summary>
    public static void Scan(Collider moveArea, int blockingLayers)
    {
        area = moveArea;
        grid = new(moveArea, blockingLayers);
        finder = new(grid);
    }

    /// <summary>
    /// Fills in the corners of a path, at least two: the start, and the end or the free ground next to it. False
    /// when there is no path.
    /// </summary>
    public static bool FindPath(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        corners.Clear();
        if (!IsOpen || !grid!.Nearest(from, StartReach, 0, out var start)) return false;
        if (!grid.Nearest(to, GoalReach, grid.Region(grid.CellAt(start)), out var end)) return false;
        corners.Add(from);
        if (start != from) corners.Add(start);
        finder!.Find(start, end, corners);
        return true;
    }

    /// <summary>The free ground nearest to a point. Without a grid that is the point itself.</summary>
    public static Vector3 NearestFree(Vector3 point) =>
        IsOpen && grid!.Nearest(point, float.PositiveInfinity, 0, out var free) ? free : point;
}
