namespace Velmora.Engine;

/// <summary>Named layers for canvases and renderers, defined by content. Later ones are drawn on top.</summary>
public static class SortingLayers
{
    public const string Default = "Default";

    static readonly List<string> names = [Default];

    public static IReadOnlyList<string> Names => names;

    /// <summary>The layer's number in the drawing order; −1 when there is none of that name.</summary>
    public static int Number(string name) => names.IndexOf(name);

    /// <summary>Sets the layers from back to front. Without "Default" among them, that one comes first.</summary>
    public static void Define(params ReadOnlySpan<string> fromBack)
    {
        names.Clear();
        foreach (var name in fromBack) names.Add(name);
        if (!names.Contains(Default)) names.Insert(0, Default);
    }
}
