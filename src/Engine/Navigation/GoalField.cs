namespace Velmora.Engine;

/// <summary>
/// A flow field: the cheapest way from every cell to one goal, by Dijkstra's search from the goal. The search goes
/// only as far as was asked, so a pack that hunts one hero costs hardly more than its farthest member.
/// </summary>
sealed class GoalField(WalkGrid grid)
{
    /// <summary>How many other cells a cell beside a wall costs, and one in a narrow gap.</summary>
    const float WallCost = 2.5f, GapCost = 20;

    const float Diagonal = 1.41421356f;

    /// <summary>The search's data of one cell; valid only when it is from the present search.</summary>
    struct Note
    {
        public int Spread, Next;
        public float Cost;
        public bool IsDone;
    }

    readonly Note[] notes = new Note[grid.Count];

    /// <summary>The search's front: a few cells deep, and no longer than the grid's border.</summary>
    readonly PriorityQueue<int, float> open = new(initialCapacity: 8 * (grid.Width + grid.Count / grid.Width));
    int spread;

    public int Goal { get; private set; } = -1;

    /// <summary>When the field was last used. The one that has been unused longest is reused.</summary>
    public int LastUse { get; set; }

    public void Aim(int goal)
    {
        Goal = goal;
        spread++;
        open.Clear();
        Reach(goal, goal, 0);
    }

    /// <summary>The next cell on the way to the goal. It is known only for cells of the goal's region.</summary>
    public int Next(int cell)
    {
        while (!IsDone(cell) && open.TryDequeue(out int nearest, out _)) if (!IsDone(nearest)) SpreadFrom(nearest);
        return notes[cell].Next;
    }

    bool IsDone(int cell) => notes[cell].Spread == spread && notes[cell].IsDone;

    void SpreadFrom(int cell)
    {
        notes[cell].IsDone = true;
        float step = grid.Room(cell) switch { 1 => GapCost, 2 => WallCost, _ => 1 };
        int row = grid.Width;
        bool left = Side(-1), right = Side(1), near = Side(-row), far = Side(row);

        // A diagonal step needs both cells beside it free: no cutting of corners.
        if (left && near) Side(-1 - row, Diagonal);
        if (right && near) Side(1 - row, Diagonal);
        if (left && far) Side(row - 1, Diagonal);
        if (right && far) Side(row + 1, Diagonal);

        bool Side(int offset, float length = 1)
        {
            if (grid.Room(cell + offset) == 0) return false;
            Reach(cell + offset, cell, notes[cell].Cost + step * length);
            return true;
        }
    }

    void Reach(int cell, int next, float cost)
    {
        ref var note = ref notes[cell];
        if (note.Spread == spread && note.Cost <= cost) return;
        note = new() { Spread = spread, Next = next, Cost = cost };
        open.Enqueue(cell, cost);
    }
}
