using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Renders the models below its object into a texture on a canvas, so that they obey the order, masks and fades of
/// windows. They stand on its pivot, scaled by <see cref="unit"/>, and are seen from behind: turn them by 180 degrees
/// to see their faces. The rectangle does not cut them off: they may reach out of it.
/// </summary>
public partial class ModelPicture : Graphic
{
    static readonly List<ModelPicture> active = [];
    static bool isKeepAsked;

    /// <summary>Canvas units for each unit of the models: the more, the larger they are.</summary>
    [Authored] public float unit = 160;

    /// <summary>Degrees by which the viewer looks down.</summary>
    [Authored] public float pitch = 9;

    /// <summary>Units of the models that their outlines are wide.</summary>
    [Authored] public float outlineWidth = 0.012f;

    readonly List<ModelRenderer> models = [];
    RenderTarget? target;

    /// <summary>
    /// Whether the picture is new. It is not painted for one frame: a window
    /// is hardly seen in its first, and has its own pictures to upload then.
    /// </summary>
    bool isNew = true;

    /// <summary>Whether the target holds a picture of the models, if perhaps an old one.</summary>
    bool isPainted;

    /// <summary>Whether the last picture is shown once more, see <see cref="KeepForAFrame"/>.</summary>
    bool isKept;

    /// <summary>
    /// Lets all pictures be shown once more instead of being painted, for
    /// a frame that has much else to do: nobody sees it in slow figures.
    /// </summary>
    public static void KeepForAFrame() => isKeepAsked = true;

    public override Texture? Texture => target?.Texture;

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        active.Add(this);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        active.Remove(this);
        target?.Dispose();
        target = null;
        isPainted = false;
    }

    /// <summary>
    /// Draws only the part that the models take: the empty rest would have to be repainted with it in every frame.
    /// </summary>
    protected override void FillMesh(GraphicMesh mesh)
    {
        var whole = Frame;
        Vector2 low = Vector2.Max(taken.Low, whole.Low), high = Vector2.Min(taken.High, whole.High);
        if (target is null || low.X >= high.X || low.Y >= high.Y) return;
        Vector2 from = (low - whole.Low) / whole.Size, size = (high - low) / whole.Size;
        mesh.AddRect(Rect.Between(low, high), new(from.X, from.Y + size.Y, size.X, -size.Y), Colour);
    }

    /// <summary>Whether the models have to be rendered in this frame.</summary>
    internal bool IsRequested;

    /// <summary>Adds a model, and forgets that the viewer has stepped back for one that stood here before.</summary>
    internal void Join(ModelRenderer model)
    {
        models.Add(model);
        zoom = 1;
    }

    internal void Leave(ModelRenderer model) => models.Remove(model);

    bool CanBeSeen => models.Count > 0 && Object.GetAbove<Canvas>() is { Enabled: true };

    /// <summary>Gives each picture its texture, before the canvases are looked at.</summary>
    /// <param name="screenWidth">Pixels across the whole screen.</param>
    /// <param name="isRequested">All pictures are needed. If not, the canvases will say which.</param>
    internal static void PrepareAll(int screenWidth, bool isRequested)
    {
        foreach (var picture in active)
        {
            picture.IsRequested = isRequested;
            picture.isKept = picture.isPainted && isKeepAsked;
            if (picture.isKept) continue;
            picture.MeasureModels();
            if (picture is { CanBeSeen: true, isNew: false }) picture.Prepare(screenWidth / Canvas.AuthoredSize.X);
            picture.isNew = false;
        }
        isKeepAsked = false;
    }

    void Prepare(float sharpness)
    {
        if (!staysInside) MakeRoom();
        // The size is that of the widget at rest: a window that pops open must not make a new texture each frame.
        var size = Frame.Size * sharpness;
        int width = (int)MathF.Ceiling(size.X), height = (int)MathF.Ceiling(size.Y);
        if (width <= 0 || height <= 0) return;

        // Multisampling would triple the cost in software; scaling down into the window smooths the edges there.
        int samples = Gpu.IsSoftware ? 1 : Quality.Now.Samples;
        if (target is null || target.Width != width || target.Height != height || target.Samples != samples)
        {
            target?.Dispose();
            target = new(width, height, samples);
            isPainted = false;
            MeshChanged();
        }
        target.Texture.Version++;       // the models move all the time
    }

    /// <summary>Paints the pictures that are needed, before the windows themselves are drawn.</summary>
    internal static void PaintRequested(WorldPainter painter)
    {
        foreach (var picture in active)
            if (picture is { IsRequested: true, isKept: false, CanBeSeen: true, target: { } target })
                picture.Paint(painter, target);
    }

    void Paint(WorldPainter painter, RenderTarget target)
    {
        painter.PaintModels(models, ToView, ToClip, outlineWidth, target);
        target.Resolve();
        isPainted = true;
    }
}
