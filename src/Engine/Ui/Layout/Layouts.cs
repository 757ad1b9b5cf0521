namespace Velmora.Engine;

/// <summary>
/// Computes places and sizes: collects what has changed and solves it once a frame, or at once on demand.
/// Widths are measured and arranged first, then heights, because the height of a text follows from its width.
/// </summary>
static class Layouts
{
    static readonly List<RectPlacement> marked = [];
    static bool solving;

    /// <summary>Marks a rectangle and all below it for layout: its group, fitter or size has changed.</summary>
    public static void Mark(RectPlacement rect)
    {
        if (solving || rect.LayoutMarked) return;
        rect.LayoutMarked = true;
        marked.Add(rect);
    }

    /// <summary>The widget's preferred size has changed: marks its own fitter and its parent's group.</summary>
    public static void WishChanged(RectPlacement rect)
    {
        if (rect.Fitter is not null) Mark(rect);
        if (rect.Above is { Group: not null } above) Mark(above);
    }

    public static void SizeChanged(RectPlacement rect)
    {
        // Inactive objects are laid out when activated. They may also still be loading on another thread.
        if (solving || rect.Object is not { IsActive: true }) return;
        WishChanged(rect);
        if (rect.Group is not null || rect.Object is { ChildCount: > 0 }) Mark(rect);
    }

    public static void Update()
    {
        for (int i = 0; i < marked.Count; i++)
        {
            var rect = marked[i];
            bool isOpen = rect.LayoutMarked;    // else it was solved along with an ancestor
            rect.LayoutMarked = false;
            if (!isOpen || rect.IsDestroyed || !rect.Object.IsActive) continue;
            try { Solve(Outermost(rect)); } catch (Exception e) { Log.Exception(e, rect); }
        }
        marked.Clear();
    }

    /// <summary>A group's size may depend on its children, so layout starts at the outermost connected group.</summary>
    static RectPlacement Outermost(RectPlacement rect)
    {
        while (rect.Above is { Group: not null } above) rect = above;
        return rect;
    }

    public static void Solve(RectPlacement rect)
    {
        if (solving) return;
        solving = true;
        try
        {
            FindMembers(rect);
            for (var axis = Axis.Horizontal; axis <= Axis.Vertical; axis++)
            {
                Measure(rect, axis);
                Arrange(rect, axis);
            }
        }
        finally { solving = false; }
    }

    static void FindMembers(RectPlacement rect)
    {
        rect.LayoutMarked = false;
        rect.Group?.FindMembers();
        foreach (var child in rect.Object)
            if (child.Active && child.Placement is RectPlacement below) FindMembers(below);
    }

    static void Measure(RectPlacement rect, Axis axis)
    {
        foreach (var child in rect.Object)
            if (child.Active && child.Placement is RectPlacement below) Measure(below, axis);
        if (rect.Fitter is not null || rect.Above is { Group: not null }) rect.AskWish(axis);
    }

    static void Arrange(RectPlacement rect, Axis axis)
    {
        if (rect.Fitter is { } fitter && fitter.Fits(axis)) rect.SetSize(axis, rect.Wish(axis).Preferred);
        rect.Group?.Arrange(axis);
        foreach (var child in rect.Object)
            if (child.Active && child.Placement is RectPlacement below) Arrange(below, axis);
    }

    public static void Clear() { marked.Clear(); solving = false; }
}
