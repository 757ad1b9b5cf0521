namespace Velmora.Engine;

/// <summary>
/// Knows from every cell the cheapest way to one goal. It spreads from there only as far as somebody has asked,
/// so that a whole pack that hunts one hero costs hardly more than its farthest member.
/// </summary>
sealed class GoalField(WalkGrid grid)
{
    /// <summary>A cell beside a wall costs as much as this many others.</summary>
    const float WallCost = 2.5f;
    const float Diagonal = 1.41421356f;

    /// <summary>Notes on one cell; they count only when they are from the present spread.</summary>
    struct Note
    {
        public int Spread, Next;
        public float Cost;
        public bool IsDone;
    }

    readonly Note[] notes = new Note[grid.Count];
    readonly PriorityQueue<int, float> open = new();
    int spread;

    public int Goal { get; private set; } = -1;

    /// <summary>When it was last of use.</summary>
    public int LastUse { get; set; }

    public void Aim(int goal)
    {
        Goal = goal;
        spread++;
        open.Clear();
        Reach(goal, goal, 0);
    }

    /// <summary>The next cell on the way to the goal. Only for cells of the goal's region.</summary>
    public int Next(int cell)
    {
        while (!IsDone(cell) && open.TryDequeue(out int nearest, out _)) if (!IsDone(nearest)) SpreadFrom(nearest);
        return notes[cell].Next;
    }

    bool IsDone(int cell) => notes[cell].Spread == spread && notes[cell].IsDone;

    void SpreadFrom(int cell)
    {
        notes[cell].IsDone = true;
        float step = grid.Room(cell) == 1 ? WallCost : 1;
        int row = grid.Width;
        bool left = Side(-1), right = Side(1), near = Side(-row), far = Side(row);

        // Nobody squeezes through where two blocked cells touch, nor cuts their corners.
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
