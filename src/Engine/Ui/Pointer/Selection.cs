namespace Velmora.Engine;

public interface ISelected
{
    void OnSelected(bool selected);
}

/// <summary>The keyboard focus: the widget that was chosen last, by a press, with the Tab key or by code.</summary>
public static class Selection
{
    static SceneObject? current;

    public static SceneObject? Current => current.OrNone();

    /// <summary>
    /// Whether the focus was last moved without the pointer. Then a frame shows it, and Enter presses that widget.
    /// </summary>
    public static bool IsByKeys { get; private set; }

    /// <summary>Gives the focus to a widget; none ends the selection.</summary>
    public static void Select(SceneObject? o) => Select(o, byKeys: o is not null || IsByKeys);

    internal static void Select(SceneObject? o, bool byKeys)
    {
        IsByKeys = byKeys;
        if (o == current) return;
        var last = Current;
        current = o;
        Tell(last, false);
        if (o == current) Tell(o, true);
    }

    /// <summary>A press selects the widget that it hits; a press anywhere else ends the selection.</summary>
    internal static void Follow(SceneObject? hit)
    {
        var o = hit;
        while (o is not null && o.Get<ISelected>() is not Component { IsOn: true }) o = o.Parent;
        Select(o, byKeys: false);
    }

    internal static void Reset()
    {
        current = null;
        IsByKeys = false;
    }

    static void Tell(SceneObject? o, bool selected)
    {
        if (!o) return;
        foreach (var c in o.Components)
        {
            try { (c as ISelected)?.OnSelected(selected); }
            catch (Exception e) { Log.Exception(e, c); }
        }
    }
}
