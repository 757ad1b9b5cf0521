using System.Numerics;

namespace Velmora.Engine;

/// <summary>Children in cells of one size, row by row from the upper left.</summary>
public class GridGroup : LayoutGroup
{
    /// <summary>The size of every child, in canvas units.</summary>
    [field: Authored("cell")] public Vector2 Cell { get; set => Change(ref field, value); } = new(100);

    /// <summary>Canvas units between two columns, and between two rows.</summary>
    [field: Authored("spacing")] public Vector2 Spacing { get; set => Change(ref field, value); }

    /// <summary>How many cells stand in a row; 0 = as many as fit.</summary>
    [field: Authored("columns")] public int Columns { get; set => Change(ref field, value); }

    int CellsInRow
    {
        get
        {
            if (Columns > 0) return Columns;
            float room = Placement.Size.X - PaddingAlong(Axis.Horizontal) + Spacing.X;
            return Math.Max(1, (int)((room + 0.001f) / (Cell.X + Spacing.X)));
        }
    }

    protected override float Content(Axis axis)
    {
        int inRow = Columns > 0 ? Columns : axis == Axis.Horizontal ? Members.Count : CellsInRow;
        return Length(axis == Axis.Horizontal ? Math.Min(inRow, Members.Count) : Rows(inRow), axis);
    }

    int Rows(int inRow) => (Members.Count + inRow - 1) / inRow;

    float Length(int cells, Axis axis) => cells * Cell[(int)axis] + Math.Max(0, cells - 1) * Spacing[(int)axis];

    protected internal override void Arrange(Axis axis)
    {
        int inRow = CellsInRow;
        int used = axis == Axis.Horizontal ? Math.Min(inRow, Members.Count) : Rows(inRow);
        float start = Start(axis, Length(used, axis)), step = Cell[(int)axis] + Spacing[(int)axis];
        for (int i = 0; i < Members.Count; i++)
            Put(Members[i], axis, start + step * (axis == Axis.Horizontal ? i % inRow : i / inRow), Cell[(int)axis]);
    }
}
