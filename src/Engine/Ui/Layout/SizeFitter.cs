namespace Velmora.Engine;

/// <summary>Gives its own rectangle the size that its group, text or picture prefers. Switched off, it leaves the size as it is.</summary>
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
