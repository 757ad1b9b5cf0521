using System.Numerics;

namespace Velmora.Engine;

/// <summary>Outlines the widget with the keyboard focus while nothing covers it. One serves all windows.</summary>
public class SelectionFrame : UiComponent
{
    /// <summary>The picture of the frame.</summary>
    [Authored] public Image? picture;

    /// <summary>Canvas units by which the frame stands out from the widget on every side.</summary>
    [Authored] public float outside = 9;

    protected internal override void OnLate()
    {
        var widget = Selection.IsByKeys ? Selection.Current?.Get<Widget>() : null;
        if (widget && !TabOrder.IsReachable(widget)) widget = null;
        if (picture) picture.Enabled = widget;
        if (!widget) return;
        var place = widget.Placement;
        var scale = widget.Placement.EffectiveScale / Placement.EffectiveScale;
        Placement.Position = place.PointToWorld(new(place.Rect.Centre, 0));
        Placement.SizeDelta = place.Size * new Vector2(scale.X, scale.Y) + new Vector2(2 * outside);
    }
}
