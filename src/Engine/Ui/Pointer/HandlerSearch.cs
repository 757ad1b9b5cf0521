namespace Velmora.Engine;

/// <summary>Finds the handlers of a pointer event and calls them.</summary>
static class HandlerSearch
{
    /// <summary>The nearest object upward that takes events of this kind.</summary>
    public static SceneObject? Above<T>(SceneObject? from) where T : class, IPointerHandler
    {
        for (var o = from.OrNone(); o is not null; o = o.Parent)
            foreach (var c in o.Components)
                if (Hears<T>(c)) return o;
        return null;
    }

    /// <summary>The object that takes a drag: the one on which it begins, or another to which that passes it.</summary>
    public static SceneObject? DragTaker(SceneObject? o, PointerData data)
    {
        if (!o) return null;
        foreach (var c in o.Components)
            if (Hears<IDragged>(c) && ((IDragged)c).PassesDragTo(data) is { } other && other != o)
                return DragTaker(other, data);
        return o;
    }

    /// <summary>Calls all handlers of this kind on the object.</summary>
    public static void Tell<T>(this SceneObject? o, PointerData data, Action<T, PointerData> call)
        where T : class, IPointerHandler
    {
        if (!o) return;
        for (int i = 0; i < o.Components.Count; i++)
            if (o.Components[i] is var c && Hears<T>(c))
                try { call((T)(object)c, data); } catch (Exception e) { Log.Exception(e, c); }
    }

    /// <summary>Whether the component takes events of this kind right now.</summary>
    public static bool Hears<T>(Component c) where T : class, IPointerHandler =>
        c is T handler && c.IsOn && handler.Hears<T>();
}
