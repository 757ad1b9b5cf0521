using Velmora.Data;

namespace Velmora.Ui;

/// <summary>
/// Describes something that the player has clicked. The next press anywhere, the wheel or Enter hides it.
/// </summary>
public class UITooltipBase : UIBase
{
    [Authored] public Text? tooltipName, tooltipDesc;

    /// <summary>The picture of the thing; hidden for things without one.</summary>
    [Authored] public Image? icon;

    /// <summary>The arrow on the tooltip's upper edge, which points at what was touched; none = no arrow.</summary>
    [Authored] public RectPlacement? arrow;

    protected override UISystem.UIDef.EType Kind => UISystem.UIDef.EType.Tooltip;

    public virtual void SetData(IToolTipData toolTip)
    {
        tooltipName?.SetKeyArgs(toolTip.GetName());
        tooltipDesc?.SetKeyArgs(toolTip.GetDesc());
        if (!icon) return;
        icon.Sprite = toolTip.GetIcon();
        icon.Object.Active = icon.Sprite;
    }

    public void SetPosition(RectPlacement rt) => Position = rt.Position;

    /// <summary>The arrow is shown when the thing stands above the whole tooltip.</summary>
    public override void SetEdgePosition(RectPlacement relativeRect, Edge edge_, float offset_)
    {
        base.SetEdgePosition(relativeRect, edge_, offset_);
        if (!arrow) return;
        var own = Placement.Rect;
        var thing = Placement.FromBelow(relativeRect, relativeRect.Rect.Centre);
        float thingEnds = Placement.FromBelow(relativeRect, relativeRect.Rect.Low).Y;
        arrow.Object.Active = edge_ == Edge.Bottom && thingEnds >= own.High.Y - 1;
        arrow.AnchoredPosition = arrow.AnchoredPosition with { X = thing.X - own.X };
    }

    /// <summary>Closes all tooltips.</summary>
    public override void Close() => UISystem.Instance.CloseAll(Kind);

    protected override void OnEnabled() => Input.Arrived += MakeWay;

    protected override void OnDisabled()
    {
        Input.Arrived -= MakeWay;
        base.OnDisabled();
    }

    /// <summary>Closes the tooltip, before the wheel or Enter looks for what it covers.</summary>
    void MakeWay()
    {
        if (Input.Wheel != 0 || Input.IsPressed(Key.Enter)) Object.Active = false;
    }

    /// <summary>
    /// Closes the tooltip after a press. One on the tooltip itself has reached it by now, and not the buttons below.
    /// </summary>
    protected override void OnFrame()
    {
        if (Input.PointerPressed) Object.Active = false;
    }
}
