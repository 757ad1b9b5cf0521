namespace Velmora.Ui;

/// <summary>
/// Turns a scroll view into pages, each with a toggle. On release it snaps to the nearest page; a flick turns one on.
/// Pages whose toggle can't be pressed are left out.
/// </summary>
public sealed class ScrollRectSnap : Component
{
    /// <summary>The toggles of the pages, in the order of the content's children.</summary>
    [Authored] public List<Toggle> toggleGroup = [];

    /// <summary>The object whose children are the pages. Its layout group arranges them.</summary>
    [Authored] public SceneObject scrollContent = null!;

    /// <summary>The view snaps to pages along the horizontal, and along the vertical axis.</summary>
    [Authored] public bool snapInH = true, snapInV = true;

    /// <summary>The sound that is played when another page is chosen.</summary>
    [Authored] public AudioInstance? audioTemplate;

    readonly List<Toggle> interactableToggleGroup = [];
    readonly float?[] goals = new float?[2];
    ScrollRectCallback scroll = null!;
    float[] points = [0];
    int dragStart;

    bool Turns(Axis way) => way == Axis.Horizontal ? scroll.horizontal && snapInH : scroll.vertical && snapInV;

    /// <summary>The scroll position, from 0 at the first page to 1 at the last.</summary>
    public float normalizePosition => snapInH ? scroll.HorizontalPosition : snapInV ? scroll.VerticalPosition : 0;

    float PositionAlong(Axis way) => way == Axis.Horizontal ? scroll.HorizontalPosition : scroll.VerticalPosition;

    void Move(Axis way, float position)
    {
        if (way == Axis.Horizontal) scroll.HorizontalPosition = position; else scroll.VerticalPosition = position;
    }

    protected override void OnCreated()
    {
        scroll = Object.Get<ScrollRectCallback>()!;
        scroll.onBeginDrag = OnDrag;
        scroll.onEndDrag = DragEnd;
        scroll.onCancelDrag = GoBack;
        UpdateScreens();
    }

    /// <summary>Shows the page at once to which the view was still moving when it was hidden.</summary>
    protected override void OnEnabled()
    {
        Ease(Axis.Horizontal, 1);
        Ease(Axis.Vertical, 1);
    }

    // ---- pages ----

    public void UpdateScreens()
    {
        interactableToggleGroup.Clear();
        for (int i = 0; i < toggleGroup.Count; i++)
        {
            if (toggleGroup[i].Interactable) interactableToggleGroup.Add(toggleGroup[i]);
            if (i < scrollContent.ChildCount) scrollContent.Child(i).Active = toggleGroup[i].Interactable;
        }
        int pages = Math.Max(1, interactableToggleGroup.Count);
        points = [.. Enumerable.Range(0, pages).Select(i => i / MathF.Max(1, pages - 1))];
    }

    int FindNearest(float position)
    {
        int nearest = 0;
        for (int i = 1; i < points.Length; i++)
            if (MathF.Abs(points[i] - position) < MathF.Abs(points[nearest] - position)) nearest = i;
        return nearest;
    }

    public void ScrollTo(Toggle toggle, bool immediate)
    {
        if (interactableToggleGroup.IndexOf(toggle) is not (>= 0 and var page)) return;
        ScrollTo(page, immediate);
        toggle.Value = true;
    }

    public void ScrollTo(int idx, bool immediate)
    {
        if (!immediate && idx != FindNearest(scroll.HorizontalPosition)) AudioSystem.PlayAudio(audioTemplate);
        foreach (var way in Enum.GetValues<Axis>())
            if (!Turns(way)) continue;
            else if (immediate) { Move(way, points[idx]); goals[(int)way] = null; }
            else goals[(int)way] = points[idx];
    }

    // ---- the finger ----

    public void OnDrag()
    {
        Array.Clear(goals);
        if (scroll.horizontal) dragStart = FindNearest(scroll.HorizontalPosition);
        if (scroll.vertical) dragStart = FindNearest(scroll.VerticalPosition);
    }

    public void DragEnd()
    {
        int page = -1;
        foreach (var way in Enum.GetValues<Axis>())
        {
            if (!Turns(way)) continue;
            page = FindNearest(PositionAlong(way));
            if (page == dragStart) page = Math.Clamp(page + Flick.Way(scroll), 0, points.Length - 1);
            else AudioSystem.PlayAudio(audioTemplate);
            goals[(int)way] = points[page];
        }
        if (page >= 0 && page < interactableToggleGroup.Count) interactableToggleGroup[page].Value = true;
    }

    /// <summary>Turns back to the page on which the drag began: one that was cut off has chosen no other.</summary>
    void GoBack()
    {
        foreach (var way in Enum.GetValues<Axis>())
            if (Turns(way)) goals[(int)way] = points[Math.Min(dragStart, points.Length - 1)];
    }

    protected override void OnFrame()
    {
        float part = Flick.Step(scroll);
        Ease(Axis.Horizontal, part);
        Ease(Axis.Vertical, part);
    }

    /// <param name="part">The lerp factor towards the page.</param>
    void Ease(Axis way, float part)
    {
        if (goals[(int)way] is not { } goal) return;
        float position = float.Lerp(PositionAlong(way), goal, part);
        if (MathF.Abs(position - goal) < 0.0005f)
        {
            position = goal;
            goals[(int)way] = null;
        }
        Move(way, position);
    }

    /// <summary>Keeps the selected page in view when a page is unlocked or locked.</summary>
    protected override void OnLate()
    {
        if (toggleGroup.Count(static t => t.Interactable) == interactableToggleGroup.Count) return;
        UpdateScreens();
        Canvases.UpdateAllNow();
        var chosen = toggleGroup.FindLast(static t => t is { Interactable: true, Value: true });
        if (chosen is not null) ScrollTo(chosen, immediate: true);
    }
}
