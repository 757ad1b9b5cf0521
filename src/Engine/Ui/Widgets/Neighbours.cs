using System.Numerics;

namespace Velmora.Engine;

/// <summary>The widgets that are on, and the order in which the Tab key visits them: line by line from the top, each line from the left.</summary>
static class Neighbours
{
    /// <summary>Share of a widget's height by which two in one line may differ.</summary>
    const float Line = 0.5f;

    static readonly List<Widget> on = [];

    public static void Join(Widget widget) => on.Add(widget);
    public static void Leave(Widget widget) => on.Remove(widget);

    /// <summary>The next one that the player could press right now: not covered, cut off or switched off.</summary>
    public static Widget? Nearest(Widget from, bool up)
    {
        Widget? best = null;
        foreach (var other in on)
        {
            if (other == from || !other.Interactable || IsBefore(other, from) != up) continue;
            if (best is not null && IsBefore(other, best) == up) continue;
            if (IsWithinReach(other)) best = other;
        }
        return best;
    }

    static bool IsBefore(Widget a, Widget b)
    {
        Vector3 p = Middle(a), q = Middle(b);
        float line = Line * a.Placement.Size.Y * a.Placement.EffectiveScale.Y;
        return MathF.Abs(p.Y - q.Y) > line ? p.Y > q.Y : p.X < q.X;
    }

    /// <summary>A finger could press it.</summary>
    public static bool IsWithinReach(Widget w)
    {
        var middle = Middle(w);
        return Canvases.GraphicAt(new(middle.X, middle.Y)) is { } hit && hit.Object.IsBelow(w.Object);
    }

    static Vector3 Middle(Widget w) => w.Placement.PointToWorld(new(w.Placement.Rect.Centre, 0));
}
