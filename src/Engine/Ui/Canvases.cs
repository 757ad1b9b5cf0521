using System.Numerics;

namespace Velmora.Engine;

/// <summary>All canvases together: their drawing order, layout on demand, and the hit test.</summary>
public static class Canvases
{
    static readonly List<Canvas> active = [], fromBack = [];
    static long ordered = -1;

    /// <summary>Raised when the layout is done and the picture comes next.</summary>
    public static event Action? AboutToDraw;

    /// <summary>A version number that changes whenever graphics are added, removed or reordered.</summary>
    internal static long Arrangement { get; private set; }

    /// <summary>Computes the layout of a rectangle and all below it at once, with the texts as they now are.</summary>
    public static void RebuildNow(RectPlacement rect) => Layouts.Solve(rect);

    /// <summary>Computes the layout of everything that has changed, instead of waiting for the frame's own.</summary>
    public static void UpdateAllNow() => Layouts.Update();

    /// <summary>The topmost graphic at a point of the screen that takes hits; none where nothing does.</summary>
    public static Graphic? GraphicAt(Vector2 point)
    {
        var all = FromBack;
        for (int i = all.Count - 1; i >= 0; i--)
            if (all[i].Finds(point, out var place) && all[i].Content.GraphicAt(place) is { } found) return found;
        return null;
    }

    /// <summary>
    /// The canvases from back to front: those in the world first, then by sorting layer, order and place in the tree.
    /// </summary>
    internal static List<Canvas> FromBack
    {
        get
        {
            if (ordered == Arrangement) return fromBack;
            ordered = Arrangement;
            fromBack.Clear();
            foreach (var canvas in active) if (canvas.StandsAlone) fromBack.Add(canvas);
            fromBack.Sort(static (a, b) => Compare(a, b));
            return fromBack;
        }
    }

    static int Compare(Canvas a, Canvas b)
    {
        int order = b.StandsInWorld.CompareTo(a.StandsInWorld);
        if (order == 0) order = SortingLayers.Number(a.SortingLayer).CompareTo(SortingLayers.Number(b.SortingLayer));
        if (order == 0) order = a.Order.CompareTo(b.Order);
        return order != 0 ? order : ComparePlaces(a.Object, b.Object);
    }

    /// <summary>Compares by the order of a depth-first walk of the tree.</summary>
    static int ComparePlaces(SceneObject a, SceneObject b)
    {
        if (ReferenceEquals(a, b)) return 0;
        int depthA = Depth(a), depthB = Depth(b);
        for (int i = depthA; i > depthB; i--) a = a.Parent!;
        for (int i = depthB; i > depthA; i--) b = b.Parent!;
        if (ReferenceEquals(a, b)) return depthA.CompareTo(depthB);
        while (!ReferenceEquals(a.Parent, b.Parent))
        {
            a = a.Parent!;
            b = b.Parent!;
        }
        return a.Index.CompareTo(b.Index);
    }

    static int Depth(SceneObject o) => o.Parent is { } p ? Depth(p) + 1 : 0;

    internal static void Rearranged() => Arrangement++;

    internal static void Add(Canvas canvas) { active.Add(canvas); Rearranged(); }
    internal static void Remove(Canvas canvas) { active.Remove(canvas); Rearranged(); }

    internal static void Prepare()
    {
        foreach (var canvas in active) canvas.FitScreen();
        Layouts.Update();
        AboutToDraw.CallEach();
    }

    internal static void Clear()
    {
        active.Clear();
        Layouts.Clear();
        Fonts.Clear();
        SpriteSheets.Forget();
        AboutToDraw = null;
        Rearranged();
    }
}
