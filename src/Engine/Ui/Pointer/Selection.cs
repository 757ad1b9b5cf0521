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

    /// <summary>Chosen without a press: a frame shows where the keys go, and Enter presses it.</summary>
    public static bool IsByKeys { get; private set; }

    /// <summary>None ends the selection.</summary>
    public static void Select(SceneObject? o) => Select(o, byKeys: true);

    static void Select(SceneObject? o, bool byKeys)
    {
        IsByKeys = byKeys;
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
        Select(o, byKeys: false);
    }

    /// <summary>The Enter key does what a click would, where a click could reach.</summary>
    internal static void TakeKeys(PointerData data)
    {
        if (!IsByKeys || !Input.IsPressed(Key.Enter) || Current?.Get<Widget>() is not { } widget) return;
        if (Neighbours.IsWithinReach(widget)) Current.Tell<IClicked>(data, static (h, d) => h.OnClicked(d));
    }

    internal static void Reset() => (current, IsByKeys) = (null, false);

    static void Tell(SceneObject? o, bool selected)
    {
        if (!o) return;
        foreach (var c in o.Components)
            if (c is ISelected s) try { s.OnSelected(selected); } catch (Exception e) { Log.Exception(e, c); }
    }
}
