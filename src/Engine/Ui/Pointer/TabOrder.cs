using System.Numerics;

namespace Velmora.Engine;

/// <summary>The order in which Tab visits the active widgets: row by row from the top, each from the left.</summary>
static class TabOrder
{
    /// <summary>The part of the smaller height by which the centres of two widgets in one row may differ.</summary>
    const float RowTolerance = 0.5f;

    static readonly List<Widget> active = [];

    public static void Add(Widget widget) => active.Add(widget);
    public static void Remove(Widget widget) => active.Remove(widget);

    /// <summary>The widgets below an object that can be used, covered or not; without an object, all of them.</summary>
    public static List<Widget> Within(SceneObject? scope)
    {
        var sorted = new List<Widget>();
        foreach (var widget in active)
        {
            if (!widget.Interactable || (scope is not null && !widget.Object.IsBelow(scope))) continue;

            // They are inserted one by one: "in one row" is not transitive, which List.Sort does not allow.
            int place = sorted.FindIndex(other => IsBefore(widget, other));
            sorted.Insert(place < 0 ? sorted.Count : place, widget);
        }
        return sorted;
    }

    /// <summary>
    /// Whether a click on the widget's centre would reach it: it is on the screen, and not covered, clipped or locked.
    /// </summary>
    public static bool IsReachable(Widget widget) =>
        new Rect(0, 0, Screen.Width, Screen.Height).Contains(Centre(widget))
        && Canvases.GraphicAt(Centre(widget)) is { } hit
        && hit.Object.IsBelow(widget.Object)
        && InputLock.Above(widget.Object) is null;

    static bool IsBefore(Widget a, Widget b)
    {
        Vector2 p = Centre(a), q = Centre(b);
        bool inOneRow = MathF.Abs(p.Y - q.Y) <= RowTolerance * MathF.Min(Height(a), Height(b));
        return inOneRow ? p.X < q.X : p.Y > q.Y;
    }

    static float Height(Widget widget) => widget.Placement.Size.Y * widget.Placement.EffectiveScale.Y;

    static Vector2 Centre(Widget widget) =>
        widget.Placement.PointToWorld(new(widget.Placement.Rect.Centre, 0)).AsVector2();
}
