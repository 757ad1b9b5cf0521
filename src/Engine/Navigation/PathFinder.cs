using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Finds paths between free points of one region. Caches the fields of the last few goals, since walkers ask for
/// the same ones again and again.
/// </summary>
sealed class PathFinder(WalkGrid grid)
{
    readonly GoalField[] fields = [new(grid), new(grid), new(grid), new(grid)];
    int uses;

    /// <summary>Adds all corners after the start, with the end.</summary>
    public void Find(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        int first = corners.Count - 1;
        if (!grid.IsStraight(from, to)) Follow(FieldOf(grid.CellAt(to)), from, to, corners);
        corners.Add(to);

        // Corners whose neighbours can be joined by a straight line are left out.
        for (int i = corners.Count - 2; i > first; i--)
            if (grid.IsStraight(corners[i - 1], corners[i + 1])) corners.RemoveAt(i);
    }

    /// <summary>Follows the field, and adds a corner wherever the line of sight to the last one breaks.</summary>
    void Follow(GoalField field, Vector3 from, Vector3 to, List<Vector3> corners)
    {
        var corner = from;
        int start = grid.CellAt(from);
        for (int cell = start, next; cell != field.Goal; cell = next)
        {
            next = field.Next(cell);
            // The first cell is never a corner: one where the walker stands would keep it there.
            if (cell == start || grid.IsStraight(corner, next == field.Goal ? to : grid.Centre(next, from.Y))) continue;
            corner = grid.Centre(cell, from.Y);
            corners.Add(corner);
        }
    }

    GoalField FieldOf(int goal)
    {
        var field = fields[0];
        foreach (var f in fields)
        {
            if (f.Goal == goal) { field = f; break; }
            if (f.LastUse < field.LastUse) field = f;
        }
        if (field.Goal != goal) field.Aim(goal);
        field.LastUse = ++uses;
        return field;
    }
}
