namespace Velmora.Engine;

public interface ISelected
{
    void OnSelected(bool selected);
}

/// <summary>The widget that the player has chosen last, by a press, with the Tab key or by code. Keys go to it.</summary>
public static class Selection
{
    static SceneObject? current;

    public static SceneObject? Current => current.OrNone();

    /// <summary>None ends the selection.</summary>
    public static void Select(SceneObject? o)
    {
        if (o == current) return;
        var last = Current;
        current = o;
        Tell(last, false);
        if (o == current) Tell(o, true);
    }

    /// <summary>A press selects the widget that it hits, and anywhere else ends the selection.</summary>
    internal static void Follow(SceneObject? hit)
    {
        var o = hit;
        while (o is not null && !(o.Get<ISelected>() is Component { IsOn: true })) o = o.Parent;
        Select(o);
    }

    internal static void Reset() => current = null;

    static void Tell(SceneObject? o, bool selected)
    {
        if (!o) return;
        foreach (var c in o.Components)
            if (c is ISelected s) try { s.OnSelected(selected); } catch (Exception e) { Log.Exception(e, c); }
    }
}
