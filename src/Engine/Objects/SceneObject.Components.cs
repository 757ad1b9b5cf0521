namespace Velmora.Engine;

/// <summary>Components by class, base class or interface.</summary>
public sealed partial class SceneObject
{
    readonly List<Component> components = [];

    internal List<Component> Components => components;

    /// <summary>Adds a component. On an active object the created and enabled hooks run before this returns.</summary>
    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component c)
    {
        if (c.Object is not null)
            throw new InvalidOperationException($"{c.GetType().Name} already belongs to {c.Object.Path}");
        c.Object = this;
        components.Add(c);
        if (!IsAwake) return c;
        c.Create();
        c.Apply();
        return c;
    }

    internal void Remove(Component c)
    {
        if (c.IsDestroyed) return;
        c.Enabled = false;
        c.StopRoutines();
        c.End();
        components.Remove(c);
        c.IsDestroyed = true;
    }

    public T? Get<T>() where T : class
    {
        foreach (var c in components) if (c is T found) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public void GetAll<T>(List<T> into) where T : class
    {
        foreach (var c in components) if (c is T found) into.Add(found);
    }

    /// <summary>The nearest component of a class upward, beginning with this object, active or not.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var o = this; o is not null; o = o.Parent) if (o.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>
    /// The first component of a class in this object or below it. Inactive children are skipped unless asked for; the
    /// state of the ancestors does not matter.
    /// </summary>
    public T? GetBelow<T>(bool inactiveToo = false) where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if ((inactiveToo || child.active) && child.GetBelow<T>(inactiveToo) is { } found) return found;
        return null;
    }

    /// <summary>All components of a class downward in the order of the tree, beginning with this object.</summary>
    public void GetAllBelow<T>(List<T> into, bool inactiveToo = false) where T : class
    {
        GetAll(into);
        foreach (var child in children) if (inactiveToo || child.active) child.GetAllBelow(into, inactiveToo);
    }

    public List<T> GetAllBelow<T>(bool inactiveToo = false) where T : class
    {
        var all = new List<T>();
        GetAllBelow(all, inactiveToo);
        return all;
    }

    /// <summary>Finds a descendant by its path of names, as in "Body/Head".</summary>
    public SceneObject? Find(ReadOnlySpan<char> path)
    {
        int slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in children)
            if (name.SequenceEqual(child.Name) && (slash < 0 ? child : child.Find(path[(slash + 1)..])) is { } found)
                return found;
        return null;
    }
}
