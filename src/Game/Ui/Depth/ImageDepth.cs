namespace Velmora.Ui;

/// <summary>An image that the <see cref="UIDepthPanel"/> above it draws, over the panel's other children. Without a panel it is like any other.</summary>
public sealed class ImageDepth : Image
{
    UIDepthDrawcall? drawnBy;

    protected override void OnStarted()
    {
        drawnBy = Object.GetAbove<UIDepthPanel>()?.AddToPanel(this);
        MeshChanged();
    }

    /// <summary>One that got another picture meanwhile draws itself.</summary>
    internal bool IsDrawnBy(UIDepthDrawcall group) => IsOn && drawnBy == group && Sprite?.Picture == group.groupTexture;

    protected override void FillMesh(GraphicMesh mesh)
    {
        if (drawnBy.OrNone() is not { } group || !IsDrawnBy(group)) base.FillMesh(mesh);
    }

    internal void FillFor(GraphicMesh mesh) => base.FillMesh(mesh);
}
