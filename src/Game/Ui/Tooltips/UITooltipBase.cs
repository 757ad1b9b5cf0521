using Velmora.Data;

namespace Velmora.Ui;

/// <summary>Tells of something that the player touched. The next touch anywhere hides it.</summary>
public class UITooltipBase : UIBase
{
    [Authored] public Text? tooltipName, tooltipDesc;

    /// <summary>The thing's picture; not shown for things without one.</summary>
    [Authored] public Image? icon;

    protected override UISystem.UIDef.EType Kind => UISystem.UIDef.EType.Tooltip;

    public virtual void SetData(IToolTipData toolTip)
    {
        tooltipName.OrNone()?.SetKeyArgs(toolTip.GetName());
        tooltipDesc.OrNone()?.SetKeyArgs(toolTip.GetDesc());
        if (!icon) return;
        icon.Sprite = toolTip.GetIcon();
        icon.Object.Active = icon.Sprite;
    }

    public void SetPosition(RectPlacement rt) => Position = rt.Position;

    /// <summary>All tooltips go together.</summary>
    public override void Close() => UISystem.Instance.CloseAll(Kind);

    protected override void OnFrame()
    {
        if (Input.PointerPressed) Object.Active = false;
    }
}
