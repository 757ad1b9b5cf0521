namespace Velmora.Stage;

/// <summary>Where a body fits on a stage plan, and where the hero gets from his start. It needs no scene.</summary>
sealed class FreeGround
{
    const float Cell = 0.25f;

    /// <summary>
    /// The radius of a body that must get through. It is more than a hero's: a gap that he only just fits is no way.
    /// </summary>
    const float WalkersRadius = 0.5f;

    readonly Vector2 halfSize;
    readonly List<StagePiece> obstacles;
    readonly HashSet<(int X, int Z)> reached = [];

    public FreeGround(StageLayout layout, Vector3 start)
    {
        halfSize = layout.PlaySize / 2;
        obstacles = [.. layout.Pieces.Where(piece => piece is { solid: not null, box.Length: 4 })];
        Spread(CellOf(start));
    }

    public Vector3 FarEdge => new(0, 0, halfSize.Y);

    public bool IsInside(Vector3 point, float radius) =>
        Math.Abs(point.X) + radius <= halfSize.X && Math.Abs(point.Z) + radius <= halfSize.Y;

    /// <summary>The piece in which a body of this radius would stand; none where there is room.</summary>
    public StagePiece? ObstacleAt(Vector3 point, float radius) =>
        obstacles.Find(piece => DistanceTo(piece, point) < radius);

    /// <summary>Whether the hero can walk up to the point.</summary>
    public bool CanReach(Vector3 point)
    {
        const int Around = 3;
        var (x, z) = CellOf(point);
        var steps = Enumerable.Range(-Around, 2 * Around + 1);
        return steps.Any(right => steps.Any(ahead => reached.Contains((x + right, z + ahead))));
    }

    static float DistanceTo(StagePiece piece, Vector3 point)
    {
        if (piece.box is not [var x, var z, var width, var depth]) return float.PositiveInfinity;
        var local = Vector3.Transform(point - new Vector3(piece.x, 0, piece.z), Angles.FromYaw(-piece.yaw));
        var beyond = Vector2.Abs(new(local.X - x, local.Z - z)) - new Vector2(width, depth) / 2;
        return Vector2.Max(beyond, Vector2.Zero).Length();
    }

    static (int X, int Z) CellOf(Vector3 point) => ((int)MathF.Round(point.X / Cell), (int)MathF.Round(point.Z / Cell));

    void Spread((int X, int Z) first)
    {
        Stack<(int X, int Z)> open = new([first]);
        while (open.TryPop(out var cell))
        {
            var point = new Vector3(cell.X, 0, cell.Z) * Cell;
            if (reached.Contains(cell) || !IsInside(point, WalkersRadius)) continue;
            if (ObstacleAt(point, WalkersRadius) is not null) continue;
            reached.Add(cell);
            open.Push((cell.X + 1, cell.Z));
            open.Push((cell.X - 1, cell.Z));
            open.Push((cell.X, cell.Z + 1));
            open.Push((cell.X, cell.Z - 1));
        }
    }
}
