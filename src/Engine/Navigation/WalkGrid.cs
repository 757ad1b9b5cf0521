using System.Numerics;

namespace Velmora.Engine;

/// <summary>The free ground of a stage in square cells. A border of blocked cells spares the bounds checks.</summary>
sealed class WalkGrid
{
    public const float CellSize = 0.5f;

    /// <summary>Units above the middle of the area from which on walls don't matter: walkers pass below them.</summary>
    const float Headroom = 5;

    /// <summary>
    /// How free each cell is: 0 = blocked, 1 = a gap too narrow for wide walkers, 2 = free, 3 = free all around.
    /// Paths keep a cell off the walls where they can, and go round gaps.
    /// </summary>
    readonly byte[] room;

    /// <summary>The region of each cell. Those with the same number can be reached from each other.</summary>
    readonly int[] region;
    readonly Vector2 corner;
    readonly int depth;

    public int Width { get; }
    public int Count => room.Length;

    public WalkGrid(Collider area, int blockingLayers)
    {
        var bounds = area.Bounds;
        int left = (int)MathF.Floor(bounds.Low.X / CellSize) - 1;
        int near = (int)MathF.Floor(bounds.Low.Z / CellSize) - 1;
        corner = new Vector2(left, near) * CellSize;
        Width = (int)MathF.Ceiling(bounds.High.X / CellSize) + 1 - left;
        depth = (int)MathF.Ceiling(bounds.High.Z / CellSize) + 1 - near;
        room = new byte[Width * depth];
        region = new int[Width * depth];

        foreach (int cell in Inner()) if (IsFree(cell, area, blockingLayers)) room[cell] = 2;
        int[] gaps = [.. Inner().Where(IsGap)], open = [.. Inner().Where(IsFreeAround)];
        foreach (int cell in gaps) room[cell] = 1;
        foreach (int cell in open) room[cell] = 3;
        int regions = 0;
        foreach (int cell in Inner()) if (room[cell] > 0 && region[cell] == 0) Spread(cell, ++regions);
    }

    IEnumerable<int> Inner()
    {
        for (int z = 1; z < depth - 1; z++)
            for (int x = 1; x < Width - 1; x++) yield return z * Width + x;
    }

    bool IsFree(int cell, Collider area, int blockingLayers)
    {
        var bounds = area.Bounds;
        var middle = Centre(cell, bounds.Centre.Y);
        if (!area.RayHit(new(middle with { Y = bounds.High.Y + 1 }, -Vector3.UnitY), out _)) return false;

        // The whole cell counts, but a wall that only touches its edge does not.
        const float half = CellSize / 2 - 0.01f, down = 100;
        var centre = middle + new Vector3(0, Headroom - down, 0);
        var column = new Solid(centre, new(half, 0, 0), new(0, down, 0), new(0, 0, half), 0);
        return !Physics.Touches(column, blockingLayers);
    }

    /// <summary>Whether the free cell lies between two blocked ones.</summary>
    bool IsGap(int cell) =>
        room[cell] > 0
        && (room[cell - 1] + room[cell + 1] == 0 || room[cell - Width] + room[cell + Width] == 0);

    bool IsFreeAround(int cell)
    {
        for (int z = -Width; z <= Width; z += Width)
            for (int x = -1; x <= 1; x++) if (room[cell + z + x] == 0) return false;
        return true;
    }

    void Spread(int first, int number)
    {
        var open = new Stack<int>([first]);
        while (open.TryPop(out int cell))
        {
            if (room[cell] == 0 || region[cell] != 0) continue;
            region[cell] = number;
            open.Push(cell - 1); open.Push(cell + 1); open.Push(cell - Width); open.Push(cell + Width);
        }
    }

    // ---- queries ----

    public int Room(int cell) => room[cell];
    public int Region(int cell) => region[cell];

    /// <summary>The cell below a point; outside of the grid one of its border, which is blocked.</summary>
    public int CellAt(Vector3 p) => Row(p.Z) * Width + Column(p.X);

    int Column(float x) => (int)((x - corner.X) / CellSize).Held(0, Width - 1);
    int Row(float z) => (int)((z - corner.Y) / CellSize).Held(0, depth - 1);

    public Vector3 Centre(int cell, float height) =>
        new(corner.X + (cell % Width + 0.5f) * CellSize, height, corner.Y + (cell / Width + 0.5f) * CellSize);

    /// <summary>The free point nearest to the given one, which may be free itself.</summary>
    /// <param name="region">The region in which the point must lie; 0 = any.</param>
    public bool Nearest(Vector3 p, float within, int region, out Vector3 point)
    {
        point = p;
        if (room[CellAt(p)] > 0) return region == 0 || this.region[CellAt(p)] == region;

        float nearest = within * within;
        bool found = false;
        for (int z = Row(p.Z - within); z <= Row(p.Z + within); z++)
            for (int x = Column(p.X - within); x <= Column(p.X + within); x++)
            {
                int cell = z * Width + x;
                if (room[cell] == 0 || (region != 0 && this.region[cell] != region)) continue;
                var inside = Into(cell, p);
                if (Vector3.DistanceSquared(inside, p) is var far && far > nearest) continue;
                nearest = far;
                point = inside;
                found = true;
            }
        return found;
    }

    /// <summary>The point of a cell that is nearest to the given one, a little off the edge.</summary>
    Vector3 Into(int cell, Vector3 p)
    {
        const float reach = CellSize * 0.4f;
        var centre = Centre(cell, p.Y);
        return new(p.X.Held(centre.X - reach, centre.X + reach), p.Y, p.Z.Held(centre.Z - reach, centre.Z + reach));
    }

    /// <summary>Whether the straight line from a to b is free and comes no closer to walls than its ends.</summary>
    public bool IsStraight(Vector3 a, Vector3 b)
    {
        int cell = CellAt(a), goal = CellAt(b), needed = Math.Min(room[cell], room[goal]);
        if (needed == 0) return false;

        // Visits the cells along the line, crossing whichever grid line comes next.
        int toX = Math.Sign(b.X - a.X), toZ = Math.Sign(b.Z - a.Z);
        float stepX = CellSize / MathF.Abs(b.X - a.X), stepZ = CellSize / MathF.Abs(b.Z - a.Z);
        float nextX = UpToLine(a.X - corner.X, toX) * stepX, nextZ = UpToLine(a.Z - corner.Y, toZ) * stepZ;
        while (cell != goal)
        {
            if (MathF.Min(nextX, nextZ) > 1) return true;
            // The line passes right through a corner: both cells beside it must be free.
            bool isCorner = MathF.Abs(nextX - nextZ) < 1e-4f;
            if (isCorner && (room[cell + toX] < needed || room[cell + toZ * Width] < needed)) return false;
            bool crossesX = isCorner || nextX < nextZ, crossesZ = isCorner || !crossesX;
            if (crossesX) { cell += toX; nextX += stepX; }
            if (crossesZ) { cell += toZ * Width; nextZ += stepZ; }
            if (room[cell] < needed) return false;
        }
        return true;
    }

    /// <summary>The part of a cell between a place and the next grid line in that direction.</summary>
    static float UpToLine(float place, int direction)
    {
        float inCell = place / CellSize - MathF.Floor(place / CellSize);
        return direction > 0 ? 1 - inCell : direction < 0 ? inCell : float.PositiveInfinity;
    }
}
