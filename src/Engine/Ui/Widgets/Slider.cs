namespace Velmora.Engine;

/// <summary>A number that the player sets by moving a knob along a bar.</summary>
public class Slider : Widget, IDragged
{
    /// <summary>How many key presses lead from one end to the other. Whole numbers are visited one by one.</summary>
    const int Steps = 20;

    [Authored("minimum")] float minimum;
    [Authored("maximum")] float maximum = 1;
    [Authored("whole")] bool whole;
    [Authored("value")] float value;

    /// <summary>The knob. Its middle travels from one end of its parent to the other.</summary>
    [Authored] public RectPlacement? knob;

    /// <summary>The filling, which reaches from the left end of its parent to the knob; none = there is none.</summary>
    [Authored] public RectPlacement? fill;

    /// <summary>The text that shows the value; none = nothing does.</summary>
    [Authored] public Text? label;

    /// <summary>How the value is written: "P0" = in percent, "N0" = as a whole number.</summary>
    [Authored] public string format = "P0";

    /// <summary>Raised with the value when it has changed, by hand or by code.</summary>
    [field: Authored("changed")] public ContentEvent<float> Changed { get; set; } = new();

    /// <summary>The value, which is always within the two limits.</summary>
    [Bindable]
    public float Value
    {
        get => value;
        set
        {
            float possible = Possible(value);
            if (possible == this.value) return;
            this.value = possible;
            ShowValue();
            Changed.Raise(possible);
        }
    }

    public float Minimum { get => minimum; set { minimum = value; Refresh(); } }
    public float Maximum { get => maximum; set { maximum = value; Refresh(); } }

    /// <summary>The value is always a whole number.</summary>
    public bool Whole { get => whole; set { whole = value; Refresh(); } }

    /// <summary>How far the knob is: 0 = at the minimum, 1 = at the maximum.</summary>
    public float Share
    {
        get => maximum > minimum ? (value - minimum) / (maximum - minimum) : 0;
        set => Value = minimum + (maximum - minimum) * value.Held(0, 1);
    }

    public void Step(int steps) => Value += steps * (whole ? 1 : (maximum - minimum) / Steps);

    protected internal override void OnCreated()
    {
        value = Possible(value);
        ShowValue();
    }

    public override void OnPressed(PointerData data)
    {
        base.OnPressed(data);
        Follow(data);
    }

    public virtual void OnDragged(PointerData data) => Follow(data);

    /// <summary>The slider stays where the finger has left it.</summary>
    public virtual void OnDragCancelled(PointerData data) { }

    void Follow(PointerData data)
    {
        if (!Interactable || (knob ?? fill)?.Object.Parent?.Placement is not RectPlacement way) return;
        Share = (way.ScreenToLocal(data.Position).X - way.Rect.X) / MathF.Max(1, way.Size.X);
    }

    /// <summary>
    /// Draws the slider after a change. A new range may move the value, which is reported; if not, only the knob moves.
    /// </summary>
    void Refresh()
    {
        Value = value;
        ShowValue();
    }

    float Possible(float wanted)
    {
        if (!float.IsFinite(wanted)) return minimum;
        return (whole ? MathF.Round(wanted) : wanted).Held(minimum, maximum);
    }

    void ShowValue()
    {
        float share = Share;
        if (knob) knob.AnchorLow = knob.AnchorLow with { X = share };
        if (knob) knob.AnchorHigh = knob.AnchorHigh with { X = share };
        if (fill) fill.AnchorHigh = fill.AnchorHigh with { X = share };
        if (label) label.Content = value.ToString(format);
    }
}
