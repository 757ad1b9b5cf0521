namespace Velmora.Ui;

/// <summary>The cells of a <see cref="ZUIReuseScroll"/>: those in sight, and spare ones for each template.</summary>
sealed class ScrollCellPool
{
    /// <summary>
    /// The spare cells by template. They keep their items, so that one that scrolls back needs no refill.
    /// </summary>
    readonly Dictionary<int, List<ZUIReuseScroll_Cell>> spare = [];

    /// <summary>The cells in sight, in the order of their items.</summary>
    public List<ZUIReuseScroll_Cell> Shown { get; } = [];

    public IEnumerable<ZUIReuseScroll_Cell> All => Shown.Concat(spare.Values.SelectMany(static cells => cells));

    /// <summary>
    /// Puts the cells in sight in front of the spare ones, so that items that stay in sight find theirs.
    /// </summary>
    public void BeginRebuild()
    {
        for (int i = Shown.Count - 1; i >= 0; i--)
            if (Shown[i] is var cell && cell) SpareOf(cell.m_iTemplateType).Insert(0, cell);
        Shown.Clear();
    }

    /// <summary>A spare cell, if possible the one that shows the item already. None when a new one is needed.</summary>
    public ZUIReuseScroll_Cell? Take(int template, object item)
    {
        var cells = SpareOf(template);
        if (cells.Count == 0) return null;

        int at = 0;
        for (int i = 0; i < cells.Count; i++) if (ReferenceEquals(cells[i].itemData, item)) { at = i; break; }
        var cell = cells[at];
        cells.RemoveAt(at);
        cell.Object.Active = true;
        return cell;
    }

    /// <summary>Hides the cells that no item has taken.</summary>
    public void EndRebuild()
    {
        foreach (var cells in spare.Values) foreach (var cell in cells) cell.Object.Active = false;
    }

    public void DestroySpare()
    {
        foreach (var cells in spare.Values) foreach (var cell in cells) cell.Object.Destroy();
        spare.Clear();
    }

    List<ZUIReuseScroll_Cell> SpareOf(int template) =>
        spare.TryGetValue(template, out var cells) ? cells : spare[template] = [];
}
