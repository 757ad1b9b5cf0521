namespace Velmora.Engine;

/// <summary>Resizes its rectangle to the preferred size of its group, text or image.</summary>
public class SizeFitter : UiComponent
{
    [field: Authored("width")] public bool FitsWidth { get; set { field = value; Changed(); } }

    [field: Authored("height")] public bool FitsHeight { get; set { field = value; Changed(); } }

    internal bool Fits(Axis axis) => axis == Axis.Horizontal ? FitsWidth : FitsHeight;

    protected internal override void OnEnabled()
    {
        Placement.Fitter = this;
        Changed();
    }

    protected internal override void OnDisabled() => Placement.Fitter = null;

    void Changed() { if (IsOn) Layouts.Mark(Placement); }
}
