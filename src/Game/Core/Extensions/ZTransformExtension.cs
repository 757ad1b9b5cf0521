namespace Velmora.Core;

/// <summary>Searches in the tree of objects.</summary>
public static class ZTransformExtension
{
    /// <summary>
    /// Finds an object below this one by its name: first among the direct children, then in each child's own tree.
    /// </summary>
    /// <param name="bMatchAll">The whole name must fit. If not, a part of it is enough.</param>
    public static SceneObject? FindChildByName(
        this SceneObject parent, string name, bool bMatchAll = true, bool bActvieOnly = false)
    {
        foreach (var child in parent) if (Fits(child, name, bMatchAll, bActvieOnly)) return child;
        foreach (var child in parent)
            if (child.FindChildByName(name, bMatchAll, bActvieOnly) is { } found) return found;
        return null;
    }

    public static void FindChildByNameAll(
        this SceneObject parent, List<SceneObject> outList, string name, bool bMatchAll = true,
        bool bActvieOnly = false)
    {
        foreach (var child in parent) if (Fits(child, name, bMatchAll, bActvieOnly)) outList.Add(child);
        foreach (var child in parent) child.FindChildByNameAll(outList, name, bMatchAll, bActvieOnly);
    }

    static bool Fits(SceneObject o, string name, bool bMatchAll, bool bActvieOnly) =>
        (!bActvieOnly || o.IsActive) && (bMatchAll ? o.Name == name : o.Name.Contains(name, StringComparison.Ordinal));

    public static string GetPath(this SceneObject? o) => o?.Path ?? "";
}
