using System.Runtime.InteropServices;

namespace Velmora.Ui;

/// <summary>Draws, in one batch, the images of a <see cref="UIDepthPanel"/> that share a texture.</summary>
public sealed class UIDepthDrawcall : Graphic
{
    readonly List<ImageDepth> uis = [];
    readonly GraphicMesh one = new();

    public Texture? groupTexture { get; internal set; }

    /// <summary>The texture that all images of the batch share, or the atlas that holds it.</summary>
    public override Texture? Texture
    {
        get
        {
            foreach (var ui in uis) if (ui && ui.IsDrawnBy(this)) return ui.Texture;
            return null;
        }
    }

    public void Add(ImageDepth ui) => uis.Add(ui);

    /// <summary>The batch takes no clicks: the images themselves do.</summary>
    protected override void OnCreated() => TakesHits = false;

    /// <summary>Draws the batch anew, since its images may have moved.</summary>
    protected override void OnLate() => MeshChanged();

    protected override void FillMesh(GraphicMesh mesh)
    {
        foreach (var ui in uis)
        {
            if (!ui || !ui.IsDrawnBy(this)) continue;
            one.Clear();
            ui.FillFor(one);
            foreach (ref var corner in CollectionsMarshal.AsSpan(one.Corners))
                corner.Position = Placement.FromBelow(ui.Placement, corner.Position);
            mesh.Add(one);
        }
    }
}
