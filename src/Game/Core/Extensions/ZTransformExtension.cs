namespace Velmora.Core;

/// <summary>Searches in the tree of objects.</summary>
public static class ZTransformExtension
{
    /// <summary>Direct children first, then each child's own tree.</summary>
    /// <param name="bMatchAll">The whole name must fit; else a part of it is enough.</param>
    public static SceneObject? FindChildByName(this SceneObject parent, string name, bool bMatchAll = true, bool bActvieOnly = false)
    {
        foreach (var child in parent) if (Fits(child, name, bMatchAll, bActvieOnly)) return child;
        foreach (var child in parent) if (child.FindChildByName(name, bMatchAll, bActvieOnly) is { } found) return found;
        return null;
    }

    public static void FindChildByNameAll(this SceneObject parent, List<SceneObject> outList, string name, bool bMatchAll = true, bool bActvieOnly = false)
    {
        foreach (var child in parent) if (Fits(child, name, bMatchAll, bActvieOnly)) outList.Add(child);
        foreach (var child in parent) child.FindChildByNameAll(outList, name, bMatchAll, bActvieOnly);
    }

    static bool Fits(SceneObject o, string name, bool bMatchAll, bool bActvieOnly) =>
        (!bActvieOnly || o.IsActive) && (bMatchAll ? o.Name == name : o.Name.Contains(name, StringComparison.Ordinal));

    public static string GetPath(this SceneObject? o) => o?.Path ?? "";
}

/// <summary>Numbers of the layers that code asks for.</summary>
public static class NameToLayer
{
    public static int Ground { get; } = Layers.Number("Ground");
    public static int GroundZeroBase { get; } = Layers.Number("GroundZeroBase");
    public static int Wall { get; } = Layers.Number("Wall");
    public static int Monster { get; } = Layers.Number("Monster");
    public static int Player { get; } = Layers.Number("Player");
    public static int Shield { get; } = Layers.Number("Shield");
    public static int Water { get; } = Layers.Number("Water");
    public static int TimeField { get; } = Layers.Number("BattleTimeField");
}
