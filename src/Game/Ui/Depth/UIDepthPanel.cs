namespace Velmora.Ui;

/// <summary>Draws the <see cref="ImageDepth"/>s below it on top of its other children, batched by texture.</summary>
public sealed class UIDepthPanel : UiComponent
{
    readonly List<UIDepthDrawcall> drawcalls = [];

    /// <summary>Adds the image to the batch of its texture; a new batch is drawn above the others.</summary>
    public UIDepthDrawcall AddToPanel(ImageDepth ui)
    {
        drawcalls.RemoveAll(static group => !group);
        var picture = ui.Sprite?.Picture;
        if (drawcalls.Find(group => group.groupTexture == picture) is not { } group)
        {
            group = RectPlacement.Create("Drawcall", Object).Object.Add<UIDepthDrawcall>();
            group.groupTexture = picture;
            drawcalls.Add(group);
        }
        group.Add(ui);
        return group;
    }
}
