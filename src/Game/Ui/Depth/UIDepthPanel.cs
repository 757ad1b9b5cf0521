namespace Velmora.Ui;

/// <summary>Lifts the <see cref="ImageDepth"/>s below it above all that it holds. Those with the same picture lie together, in the order in which they came.</summary>
public sealed class UIDepthPanel : UiComponent
{
    readonly List<UIDepthDrawcall> drawcalls = [];

    /// <summary>Gives the image to the group of its picture; a new group lies above the others.</summary>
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
