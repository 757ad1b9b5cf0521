namespace Velmora.Ui;

/// <summary>Dims and blocks the whole screen except one widget.</summary>
public sealed class ZBeginnerGuidePopUp : UiComponent, IClicked
{
    [Authored] public GuideMask mask = null!;

    /// <summary>The widget that is left free.</summary>
    public RectPlacement? rectTarget;

    internal Action? Clicked;

    protected override void OnLate()
    {
        if (rectTarget) mask.Around(GuideMask.PlaceOn(Placement, rectTarget), Placement.Size);
    }

    public void OnClicked(PointerData data) => Clicked?.Invoke();
}
