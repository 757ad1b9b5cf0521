namespace Velmora.Engine;

/// <summary>
/// A named node in a tree with a placement, components and children. Its name is data: copies keep it to the letter.
/// An object outside every scene is a template: nothing in it runs, and it is ready to be copied.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    bool active = true;

    /// <summary>A new object at the top of the active scene, or below a parent.</summary>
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

    /// <summary>An object outside every scene.</summary>
    public static SceneObject NewTemplate(string name, Placement? placement = null) =>
        new(name, placement ?? new Placement());

    public Placement Placement { get; }

    /// <summary>Number of the layer, see <see cref="Layers"/>.</summary>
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

    /// <summary>Active in the scene: this one and all above it are switched on.</summary>
    public bool IsActive => active && !IsDestroyed && (Parent is { } p ? p.IsActive : scene is not null);

    /// <summary>The activation walk has reached this object: its components run.</summary>
    internal bool IsAwake { get; private set; }

    /// <summary>Routines on this object's components that have not ended.</summary>
    internal int RoutineCount;

    /// <summary>It or an ancestor is marked for destruction.</summary>
    public bool IsMarked => markedSelf || (Parent?.IsMarked ?? false);
    bool markedSelf;

    /// <summary>Names from the top down, for messages.</summary>
    public string Path => Parent is { } p ? p.Path + "/" + Name : Name;

    public override string ToString() => Path;

    // ---- activation ----

    /// <summary>
    /// Depth first, parents before children. Flags are read again at each turn:
    /// a hook on the way may have changed them.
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
