namespace Velmora.Engine;

/// <summary>Another colour for each state: for plain rows, which have no pictures of their own.</summary>
public class ColourLook : WidgetLook
{
    [Authored] public Graphic? picture;
    [Authored] public Colour normal = Colour.Clear, hovered = Colour.Clear;
    [Authored] public Colour pressed = Colour.Clear, disabled = Colour.Clear;

    protected internal override void Show(WidgetState state, bool atOnce)
    {
        if (!picture) return;
        picture.Colour = state switch
        {
            WidgetState.Hovered => hovered,
            WidgetState.Pressed => pressed,
            WidgetState.Disabled => disabled,
            _ => normal,
        };
    }
}
