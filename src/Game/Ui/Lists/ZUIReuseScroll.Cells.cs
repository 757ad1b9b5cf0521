namespace Velmora.Ui;

public sealed partial class ZUIReuseScroll
{
    readonly ScrollCellPool cells = new();

    /// <summary>Gives cells to the items in sight, without measuring the content.</summary>
    public void ForceInvalidate() => _Invalidate();

    void _Invalidate()
    {
        cells.BeginRebuild();
        var window = CalcContentVisibleRect();
        for (int i = 0; i < Count; i++)
            if (Overlap(SlotOf(i), window)) Show(i);
        PlaceMenu();
        cells.EndRebuild();

        m_GuidArrowHead.SetVisible(Count > 0 && !IsItemVisible(0));
        m_GuidArrowTail.SetVisible(Count > 0 && !IsItemVisible(Count - 1));
        m_EmptyShow.SetVisible(Count == 0);
    }

    void Show(int index)
    {
        var item = m_listData[index];
        if (_Pool_SpawnGrid(item) is not { } cell) return;
        cell.gridIndex = index;
        cells.Shown.Add(cell);
        if (!ReferenceEquals(cell.itemData, item)) cell.itemData = item;
        Put(cell.Placement, SlotOf(index).Low, cellSize);
    }

    // Places count from the content's upper left corner to the right and down.

    Rect SlotOf(int index)
    {
        int line = index / m_Column, column = index % m_Column;
        var step = cellSize + spacing;
        var at = step * (Way == Axis.Vertical ? new Vector2(column, line) : new Vector2(line, column));
        if (line > menuLine) at[(int)Way] += MenuRoom;
        at += new Vector2(padding.Left, padding.Top);
        return new(at.X, at.Y, cellSize.X, cellSize.Y);
    }

    /// <summary>
    /// The visible part of the content, unbounded along an axis that does not scroll. Overscroll is ignored.
    /// </summary>
    Rect CalcContentVisibleRect()
    {
        var view = scrollRect.View.Size;
        var all = content.Size;
        var window = new Rect(0, 0, float.MaxValue, float.MaxValue);
        float top = (1 - scrollRect.VerticalPosition.Held(0, 1)) * (all.Y - view.Y);
        float left = scrollRect.HorizontalPosition.Held(0, 1) * (all.X - view.X);
        if (scrollRect.vertical) window = window with { Y = top, Height = view.Y };
        if (scrollRect.horizontal) window = window with { X = left, Width = view.X };
        return window;
    }

    /// <summary>Whether two rectangles overlap. Edges that only touch don't count.</summary>
    static bool Overlap(Rect a, Rect b) => a.X < b.High.X && b.X < a.High.X && a.Y < b.High.Y && b.Y < a.High.Y;

    static void Put(RectPlacement cell, Vector2 at, Vector2 size)
    {
        cell.PlaceAtEdge(Edge.Left, at.X, size.X);
        cell.PlaceAtEdge(Edge.Top, at.Y, size.Y);
    }

    // ---- cells ----

    ZUIReuseScroll_Cell? _Pool_SpawnGrid(object itemData)
    {
        int template = cbGetTemplateIndex?.Invoke(itemData) ?? 0;
        if (template < 0 || template >= m_aTemplate.Count) return null;
        return cells.Take(template, itemData) ?? _Pool_Spawn(template);
    }

    ZUIReuseScroll_Cell? _Pool_Spawn(int template)
    {
        if (m_aTemplate[template].Spawn(content.Object)?.GetOrAdd<ZUIReuseScroll_Cell>() is not { } cell)
        {
            var parent = Object.Parent;
            Debug.LogErrorFormat("Grid Spawn failed {0} {1} {2}", parent?.Parent?.Name, parent?.Name, Object.Name);
            return null;
        }
        cell.m_iTemplateType = template;
        cell.grid = this;
        onTemplateSpawn?.Invoke(cell);
        return cell;
    }

    // ---- what is in sight ----

    public bool IsItemVisible(int iItemIndex_)
    {
        foreach (var cell in cells.Shown) if (cell.gridIndex == iItemIndex_) return true;
        return false;
    }

    /// <summary>The cell that shows this very item; none while it is out of sight.</summary>
    public ZUIReuseScroll_Cell? FindGridByData(object obj) =>
        cells.Shown.Find(cell => ReferenceEquals(cell.itemData, obj));

    /// <summary>Fills all cells anew: the items have changed, not the list.</summary>
    public void Redraw()
    {
        foreach (var cell in cells.All)
            if (GetItemIndex(cell.itemData) >= 0) cell.itemData = cell.itemData;
    }
}
