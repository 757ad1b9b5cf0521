namespace Velmora.Engine;

/// <summary>
/// Copies trees of objects, live ones too. References between members of the tree point into the copy; all others stay
/// shared. Only authored fields are copied, lists and records by value.
/// </summary>
public static class TreeCopier
{
    /// <summary>
    /// Whether this thread is copying. Another one may be reading
    /// content meanwhile, and what that copies keeps to the originals.
    /// </summary>
    [ThreadStatic] static bool isCopying;

    /// <summary>The copy of an object while this thread copies its tree. At any other time the object itself.</summary>
    internal static EngineObject Follow(EngineObject o) => isCopying && o.CopyInProgress is { } copy ? copy : o;

    /// <summary>
    /// Makes a copy below the parent, or at the top of the active scene, with the original's local placement. It is
    /// activated inside this call when original and parent are active.
    /// </summary>
    public static SceneObject Copy(this SceneObject original, SceneObject? parent = null) =>
        Enter(Make(original), parent);

    /// <summary>Copies the component's whole object, and returns the corresponding component of the copy.</summary>
    public static T Copy<T>(this T original, SceneObject? parent = null) where T : Component
    {
        var copy = Make(original.Object);
        int index = original.Object.Components.IndexOf(original);
        Enter(copy, parent);
        return (T)copy.Components[index];
    }

    /// <summary>
    /// Makes a copy that stays inactive until someone activates it, so that it can be placed and filled first.
    /// </summary>
    public static SceneObject CopyAsleep(this SceneObject original, SceneObject? parent = null)
    {
        var copy = Make(original);
        copy.Active = false;
        return Enter(copy, parent);
    }

    static SceneObject Enter(SceneObject copy, SceneObject? parent)
    {
        copy.Join(parent, parent is null ? Scenes.Home : null);
        return copy;
    }

    static SceneObject Make(SceneObject original)
    {
        isCopying = true;
        var copy = Shape(original);
        Fill(original);
        Forget(original);
        isCopying = false;
        return copy;
    }

    /// <summary>
    /// Makes all objects and components of the copy before filling
    /// them, so that references of any direction find theirs.
    /// </summary>
    static SceneObject Shape(SceneObject from)
    {
        var to = SceneObject.NewTemplate(from.Name, (Placement)Kind.Of(from.Placement).New());
        to.Layer = from.Layer;
        to.Tag = from.Tag;
        to.Active = from.Active;
        from.CopyInProgress = to;
        from.Placement.CopyInProgress = to.Placement;
        for (int i = 1; i < from.Components.Count; i++)
        {
            var c = (Component)Kind.Of(from.Components[i]).New();
            from.Components[i].CopyInProgress = to.Add(c);
            c.Enabled = from.Components[i].Enabled;
        }
        foreach (var child in from) Shape(child).Join(to, null);
        return to;
    }

    static void Fill(SceneObject from)
    {
        foreach (var c in from.Components) Kind.Of(c).CopyFields(c, c.CopyInProgress!);
        foreach (var child in from) Fill(child);
    }

    static void Forget(SceneObject from)
    {
        from.CopyInProgress = null;
        foreach (var c in from.Components) c.CopyInProgress = null;
        foreach (var child in from) Forget(child);
    }
}
