namespace Velmora.Engine;

/// <summary>Layout and picture of the interface.</summary>
public sealed class UiPart : EnginePart
{
    protected internal override void Begin()
    {
        Canvases.Clear();
        Picture.Canvases = new CanvasPainter();
    }

    protected internal override void Layout() => Canvases.Prepare();
}
