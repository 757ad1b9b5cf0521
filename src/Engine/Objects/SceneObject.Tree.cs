namespace Velmora.Engine;

/// <summary>The place in the tree. The order of children has meaning: windows, waves, pages, rows.</summary>
public sealed partial class SceneObject
{
    readonly List<SceneObject> children = [];

    /// <summary>Set for objects at the top of a scene alone.</summary>
    Scene? scene;

    /// <summary>The scene that the whole tree stands in; none for templates.</summary>
    public Scene? Scene => Root.scene;

    public SceneObject? Parent { get; private set; }

    public int ChildCount => children.Count;
    public SceneObject Child(int index) => children[index];
    public SceneObject? FirstChild => children.Count > 0 ? children[0] : null;
    public SceneObject? LastChild => children.Count > 0 ? children[^1] : null;

    /// <summary>Makes room, so that this many more children can be attached without garbage.</summary>
    public void MakeRoomForChildren(int count) => children.EnsureCapacity(children.Count + count);

    /// <summary>The children in order; don't change the tree while walking it.</summary>
    public List<SceneObject>.Enumerator GetEnumerator() => children.GetEnumerator();

    public SceneObject Root
    {
        get
        {
            var top = this;
            while (top.Parent is { } p) top = p;
            return top;
        }
    }

    /// <summary>The object's number among its siblings.</summary>
    public int Index
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } all || !all.Remove(this)) return;
            all.Insert(Math.Clamp(value, 0, all.Count), this);

            // A top object has nobody above it to tell: a canvas must know that it lies above others now.
            (Parent ?? this).Placement.ChildrenChanged();
        }
    }

    public void MoveToFirst() => Index = 0;
    public void MoveToLast() => Index = int.MaxValue;

    List<SceneObject>? Siblings => Parent?.children ?? scene?.RootList;

    /// <summary>
    /// Moves the object below another one, or to the top of the active scene. Names, order and flags stay.
    /// </summary>
    /// <param name="keepWorldPlace">
    /// The object keeps its place in the world. If not, it keeps the local
    /// one, as for a full-screen template that fills its new parent.
    /// </param>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (IsDestroyed || (parent is not null && parent == Parent)) return;
        if (parent is not null && parent.IsBelow(this))
            throw new ArgumentException($"{parent.Path} stands below {Path}: it cannot become its parent");
        if (keepWorldPlace) Placement.KeepWorld(parent?.Placement);
        Leave();
        Join(parent, parent is null ? Scenes.Home : null);
    }

    public bool IsBelow(SceneObject other)
    {
        for (var o = this; o is not null; o = o.Parent) if (ReferenceEquals(o, other)) return true;
        return false;
    }

    /// <summary>
    /// Takes all children out of the tree, so that counts are right at once. They are then at the top of the scene.
    /// </summary>
    public void DetachChildren()
    {
        while (children.Count > 0) children[0].SetParent(null);
    }

    void Leave()
    {
        long version = Placement.Version;
        Parent?.Unlist(this);
        scene?.Remove(this);
        Parent?.Placement.ChildrenChanged();
        Parent = null;
        scene = null;
        Placement.ParentLeft(version);
    }

    /// <summary>
    /// Takes a child out of the list. It looks from the end: a pool
    /// may hold thousands, and the last one in is the first one out.
    /// </summary>
    void Unlist(SceneObject child)
    {
        for (int i = children.Count - 1; i >= 0; i--)
        {
            if (!ReferenceEquals(children[i], child)) continue;
            children.RemoveAt(i);
            return;
        }
    }

    internal void Join(SceneObject? parent, Scene? top)
    {
        Parent = parent;
        scene = top;
        parent?.children.Add(this);
        parent?.Placement.ChildrenChanged();
        top?.RootList.Add(this);
        if (parent is { IsAwake: true } || top is not null) WakeIfDue(); else Sleep();
    }

    /// <summary>Moves a top object from one scene to another, whether it is awake or not.</summary>
    internal void MoveTo(Scene other)
    {
        scene?.Remove(this);
        scene = other;
        other.RootList.Add(this);
    }
}
