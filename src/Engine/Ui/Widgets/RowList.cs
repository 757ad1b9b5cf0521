using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A virtualised list of equal rows in a vertical scroll view: only visible rows exist, and are recycled.
/// </summary>
public class RowList : UiComponent
{
    /// <summary>The scroll view. Its content holds the rows, and gets the height of the whole list.</summary>
    [Authored] public ScrollView? view;

    /// <summary>The template of a row.</summary>
    [Authored] public RectPlacement? row;

    /// <summary>Canvas units between two rows, and before the first and after the last one.</summary>
    [Authored] public float spacing = 8, margin = 8;

    /// <summary>The rows that exist. Row i of the list is always shown by number i modulo their count.</summary>
    readonly List<RectPlacement> made = [];
    readonly List<int> shows = [];
    Action<SceneObject, int>? fill;

    public int Count { get; private set; }

    float Height => row!.Size.Y;
    float Step => Height + spacing;

    /// <summary>Shows a list of that length.</summary>
    /// <param name="fill">
    /// Writes one entry into a row. It is called again when the row is used for another entry.
    /// </param>
    public void SetRows(int count, Action<SceneObject, int> fill)
    {
        Count = count;
        this.fill = fill;
        view!.content!.SetSize(Axis.Vertical, HeightOf(count));
        Refill();
    }

    /// <summary>The height of a list with so many rows.</summary>
    public float HeightOf(int count) => 2 * margin + MathF.Max(0, count * Step - spacing);

    /// <summary>Writes all rows in sight anew: the entries have changed, their number has not.</summary>
    public void Refill()
    {
        for (int i = 0; i < shows.Count; i++) shows[i] = -1;
        Update();
    }

    /// <summary>Scrolls until that row is at the view's upper end, or as near to it as the list allows.</summary>
    public void ScrollTo(int index)
    {
        float window = view!.View.Size.Y;
        float all = view.content!.Size.Y;
        if (all > window) view.VerticalPosition = 1 - (index * Step / (all - window)).Held(0, 1);
    }

    /// <summary>The view's position that has this row in its middle, or as near to it as the ends allow.</summary>
    public float PositionCentring(int index)
    {
        Canvases.UpdateAllNow();
        float window = view!.View.Size.Y;
        float all = view.content!.Size.Y;
        float above = margin + index * Step - (window - Height) / 2;
        return all > window ? 1 - (above / (all - window)).Held(0, 1) : 1;
    }

    /// <summary>The row that shows this entry; none while it is out of sight.</summary>
    public SceneObject? RowOf(int index)
    {
        int at = shows.IndexOf(index);
        return at < 0 ? null : made[at].Object;
    }

    protected internal override void OnStarted() => view!.Moved.Listen(Follow);

    void Follow(Vector2 position) => Update();

    void Update()
    {
        if (fill is null) return;
        float window = view!.View.Size.Y;
        float all = view.content!.Size.Y;
        float top = MathF.Max(0, (1 - view.VerticalPosition) * (all - window)) - margin;
        int first = Math.Max(0, (int)(top / Step)), last = Math.Min(Count - 1, (int)((top + window) / Step));
        MakeRows(Math.Min(Count, (int)(window / Step) + 2));
        for (int i = first; i <= last; i++)
            if (shows[i % made.Count] != i) Show(made[i % made.Count], i);
        for (int i = 0; i < made.Count; i++) made[i].Object.Active = shows[i] >= 0;
    }

    void Show(RectPlacement at, int index)
    {
        shows[index % made.Count] = index;
        at.PlaceAtEdge(Edge.Top, margin + index * Step, Height);
        fill!(at.Object, index);
    }

    void MakeRows(int count)
    {
        if (made.Count >= count) return;
        while (made.Count < count) made.Add(row!.Copy(view!.content!.Object));
        shows.Clear();
        foreach (var _ in made) shows.Add(-1);
    }
}
