namespace Velmora.Ui;

/// <summary>Marks the canvas of a layer of windows.</summary>
public class UISystem_CanvasRoot : Component
{
    public Canvas? rootCanvas => Object.Get<Canvas>();

    public void ChangeRenderMode(RenderMode renderMode)
    {
        if (rootCanvas is { } canvas) canvas.RenderMode = renderMode;
    }
}
