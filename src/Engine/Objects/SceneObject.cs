namespace Velmora.Engine;

/// <summary>
/// A named node in a tree with a placement, components and children. Its name is data: copies keep it to the letter.
/// An object outside every scene is a template: nothing in it runs, and it is ready to be copied.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    bool active = true;

    /// <summary>Makes an object at the top of the active scene, or below a parent.</summary>
    public SceneObject(string name, SceneObject? parent = null) : this(name, new Placement())
    {
        if (parent is not null) Join(parent, null);
        else Join(null, Scenes.Home);
    }

    SceneObject(string name, Placement placement)
    {
        Name = name;
        Placement = placement;
        placement.Object = this;
        components.Add(placement);
    }

    /// <summary>Makes an object outside every scene.</summary>
    public static SceneObject NewTemplate(string name, Placement? placement = null) =>
        new(name, placement ?? new Placement());

    public Placement Placement { get; }

    /// <summary>The number of the object's layer, see <see cref="Layers"/>.</summary>
    public int Layer
    {
        get => layer;
        set
        {
            if (layer == value) return;
            int before = layer;
            layer = value;
            foreach (var c in components) c.LayerChanged(before);
        }
    }
    int layer;

    public string Tag { get; set; } = "";

    /// <summary>The own switch. The object works while <see cref="IsActive"/>.</summary>
    [Bindable]
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            active = value;
            Parent?.Placement.ChildrenChanged();
            if (value) WakeIfDue(); else Sleep();
        }
    }

    /// <summary>Whether the object is active in the scene: it and all above it are switched on.</summary>
    public bool IsActive => active && !IsDestroyed && (Parent is { } p ? p.IsActive : scene is not null);

    /// <summary>Whether the activation walk has reached this object, so that its components run.</summary>
    internal bool IsAwake { get; private set; }

    /// <summary>How many routines on this object's components have not ended.</summary>
    internal int RoutineCount;

    /// <summary>Whether the object or an ancestor is marked for destruction.</summary>
    public bool IsMarked => markedSelf || (Parent?.IsMarked ?? false);
    bool markedSelf;

    /// <summary>The names from the top down to this object, for messages.</summary>
    public string Path => Parent is { } p ? p.Path + "/" + Name : Name;

    public override string ToString() => Path;

    // ---- activation ----

    /// <summary>
    /// Wakes the tree, parents before children. Flags are read again
    /// at each turn, since a hook on the way may have changed them.
    /// </summary>
    internal void WakeIfDue()
    {
        if (!active || IsAwake || IsDestroyed || !(Parent is { } p ? p.IsAwake : scene is not null)) return;
        IsAwake = true;
        for (int i = 0; i < components.Count; i++) components[i].Create();
        for (int i = 0; i < components.Count && IsAwake; i++) components[i].Apply();
        using var turn = Snapshot.Of(children);
        foreach (var child in turn.Items)
            if (IsAwake && child.Parent == this) child.WakeIfDue();
    }

    void Sleep()
    {
        if (!IsAwake) return;
        IsAwake = false;
        Routines.ObjectWentToSleep(this);
        for (int i = 0; i < components.Count; i++) components[i].Apply();
        using var turn = Snapshot.Of(children);
        foreach (var child in turn.Items) child.Sleep();
    }

    // ---- destruction ----

    internal void Mark() => markedSelf = true;

    internal void Remove()
    {
        if (IsDestroyed) return;
        Sleep();
        End();
        Placement.Freeze();
        Parent?.Unlist(this);
        Parent?.Placement.ChildrenChanged();
        scene?.Remove(this);
        Gone();
    }

    void End()
    {
        using var own = Snapshot.Of(components);
        foreach (var c in own.Items) c.End();
        using var below = Snapshot.Of(children);
        foreach (var child in below.Items) if (child.Parent == this) child.End();
    }

    void Gone()
    {
        foreach (var child in children) { child.Placement.Freeze(); child.Gone(); }
        foreach (var c in components) c.IsDestroyed = true;
        IsDestroyed = true;
    }
}
