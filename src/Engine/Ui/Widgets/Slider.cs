namespace Velmora.Engine;

/// <summary>A number that the player sets by moving a knob along a bar.</summary>
public class Slider : Widget, IDragged
{
    /// <summary>From one end to the other by keys; whole numbers are visited one by one.</summary>
    const int Steps = 20;

    [Authored("minimum")] float minimum;
    [Authored("maximum")] float maximum = 1;
    [Authored("whole")] bool whole;
    [Authored("value")] float value;

    /// <summary>The knob's middle travels from one end of its parent to the other.</summary>
    [Authored] public RectPlacement? knob;

    /// <summary>Reaches from the left end of its parent to the knob.</summary>
    [Authored] public RectPlacement? fill;

    /// <summary>Shows the value as a text, written in that form.</summary>
    [Authored] public Text? label;
    [Authored] public string format = "P0";

    /// <summary>The value has changed, by hand or by code.</summary>
    [field: Authored("changed")] public ContentEvent<float> Changed { get; set; } = new();

    /// <summary>Always within the two limits.</summary>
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

    /// <summary>Only whole numbers.</summary>
    public bool Whole { get => whole; set { whole = value; Refresh(); } }

    /// <summary>0 at the minimum, 1 at the maximum.</summary>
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

    void Follow(PointerData data)
    {
        if (!Interactable || (knob ?? fill)?.Object.Parent?.Placement is not RectPlacement way) return;
        Share = (way.ScreenToLocal(data.Position).X - way.Rect.X) / MathF.Max(1, way.Size.X);
    }

    /// <summary>A new range may move the value, and tells so; else only the knob moves.</summary>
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
