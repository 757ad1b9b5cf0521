using System.Numerics;

namespace Velmora.Engine;

/// <summary>Shows another picture for each state, with a label that sinks together with the key.</summary>
public class SpriteLook : WidgetLook
{
    [Authored] public Image? picture;
    [Authored] public Sprite? normal;

    /// <summary>The pictures while the widget is pressed, and while it can't be used; none = the normal one.</summary>
    [Authored] public Sprite? pressed, disabled;

    /// <summary>The label that moves while the widget is pressed; none = nothing moves.</summary>
    [Authored] public RectPlacement? label;

    /// <summary>Canvas units by which the label moves while the widget is pressed.</summary>
    [Authored] public Vector2 sink = new(0, -6);

    /// <summary>How much brighter the picture gets under the mouse; 0 = it stays the same.</summary>
    [Authored] public float hoverLight = 0.06f;

    bool isSunk;
    WidgetState shown;

    /// <summary>Changes the pictures of all states, and shows the one of the current state.</summary>
    public void SetSprites(Sprite? normal, Sprite? pressed, Sprite? disabled)
    {
        this.normal = normal;
        this.pressed = pressed;
        this.disabled = disabled;
        Show(shown, atOnce: true);
    }

    protected internal override void Show(WidgetState state, bool atOnce)
    {
        shown = state;
        if (picture)
        {
            picture.Sprite = state switch
            {
                WidgetState.Pressed => pressed ?? normal,
                WidgetState.Disabled => disabled ?? normal,
                _ => normal,
            };
            picture.Light = state == WidgetState.Hovered ? hoverLight : 0;
        }
        bool sinks = state == WidgetState.Pressed;
        if (sinks == isSunk) return;
        isSunk = sinks;
        if (label) label.AnchoredPosition += sinks ? sink : -sink;
    }
}
