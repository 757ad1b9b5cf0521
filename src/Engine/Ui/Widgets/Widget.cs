namespace Velmora.Engine;

public enum WidgetState { Normal, Hovered, Pressed, Disabled }

/// <summary>
/// A control that can be pressed and focused. The <see cref="WidgetLook"/>s on its object show its state.
/// </summary>
public abstract class Widget : UiComponent, IPressed, IHovered, ISelected
{
    /// <summary>
    /// The widget can be used. If not, it shows its disabled look and swallows presses without doing anything.
    /// </summary>
    [Authored("interactable")] bool interactable = true;

    /// <summary>The widgets to which Shift+Tab and Tab go from here; none = the neighbour in reading order.</summary>
    [Authored] public Widget? above, below;

    bool pressed, hovered;

    [Bindable]
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            ShowState();
            OnInteractable(value);
        }
    }

    public WidgetState State { get; private set; }

    protected internal override void OnEnabled()
    {
        TabOrder.Add(this);
        hovered = false;
        ShowState(atOnce: true);
    }

    protected internal override void OnDisabled()
    {
        TabOrder.Remove(this);
        if (Selection.Current == Object) Selection.Select(null);
    }

    public virtual void OnPressed(PointerData data) => Press(true);

    /// <summary>Follows the finger. If it slides off, the widget rises; it may come back.</summary>
    public virtual void OnHeld(PointerData data) => Press(data.Over && data.Over.IsBelow(Object));
    public virtual void OnReleased(PointerData data) => Press(false);
    public virtual void OnCancelled(PointerData data) => Press(false);

    public virtual void OnHovered(bool over)
    {
        hovered = over;
        ShowState();
    }

    public virtual void OnSelected(bool selected) { }

    /// <summary>Called when the widget can be used from now on, or no longer.</summary>
    protected virtual void OnInteractable(bool interactable) { }

    void Press(bool down)
    {
        if (pressed == down) return;
        pressed = down;

        // One that is being hidden must not spring back when it is shown again.
        ShowState(atOnce: !Object.IsActive);
    }

    void ShowState(bool atOnce = false)
    {
        var state = !interactable ? WidgetState.Disabled
            : pressed ? WidgetState.Pressed
            : hovered ? WidgetState.Hovered
            : WidgetState.Normal;
        if (state == State && !atOnce) return;
        State = state;
        foreach (var c in Object.Components) (c as WidgetLook)?.Show(state, atOnce);
    }
}
