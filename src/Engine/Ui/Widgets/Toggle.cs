namespace Velmora.Engine;

/// <summary>On or off. In a group, switching one on switches the others off.</summary>
public class Toggle : Widget, IClicked
{
    /// <summary>The toggle is on at the start.</summary>
    [Authored("on")] bool value;

    [Authored("group")] ToggleGroup? group;

    /// <summary>The object that is shown while the toggle is on. It may be taken away.</summary>
    [Authored] public SceneObject? check;

    /// <summary>The object that is shown while the toggle is off; none = nothing is.</summary>
    [Authored] public SceneObject? uncheck;

    /// <summary>Raised with the value when it has changed, by hand or by code.</summary>
    [field: Authored("changed")] public ContentEvent<bool> Changed { get; set; } = new();

    [Bindable]
    public bool Value
    {
        get => value;
        set
        {
            group.OrNone()?.Join(this);
            if (this.value == value || (!value && group && !group.MayGoOff(this))) return;
            this.value = value;
            ShowValue();
            Changed.Raise(value);
            if (this.value && group) group.SwitchOthersOff(this);
        }
    }

    public ToggleGroup? Group
    {
        get => group.OrNone();
        set
        {
            group.OrNone()?.Leave(this);
            group = value;
            group.OrNone()?.Join(this);
        }
    }

    protected internal override void OnCreated()
    {
        group.OrNone()?.Join(this);
        ShowValue();
    }

    public virtual void OnClicked(PointerData data)
    {
        if (Interactable) Value = !Value;
    }

    /// <summary>
    /// Shows the value. The setter calls this too, because the value may be set before the object was ever active.
    /// </summary>
    void ShowValue()
    {
        if (check) check.Active = value;
        if (uncheck) uncheck.Active = !value;
    }
}
