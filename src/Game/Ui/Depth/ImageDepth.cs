namespace Velmora.Ui;

/// <summary>
/// An image that its <see cref="UIDepthPanel"/> draws on top of the panel's other children. Without a panel it is an
/// ordinary image.
/// </summary>
public sealed class ImageDepth : Image
{
    UIDepthDrawcall? drawnBy;

    protected override void OnStarted()
    {
        drawnBy = Object.GetAbove<UIDepthPanel>()?.AddToPanel(this);
        MeshChanged();
    }

    /// <summary>Whether this batch draws the image. If its texture has changed since, it draws itself.</summary>
    internal bool IsDrawnBy(UIDepthDrawcall group) => IsOn && drawnBy == group && Sprite?.Picture == group.groupTexture;

    protected override void FillMesh(GraphicMesh mesh)
    {
        if (drawnBy.OrNone() is not { } group || !IsDrawnBy(group)) base.FillMesh(mesh);
    }

    internal void FillFor(GraphicMesh mesh) => base.FillMesh(mesh);
}
