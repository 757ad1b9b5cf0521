using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Shows the models below its object as a picture on a canvas, so that they obey the order, masks and fades of windows.
/// They stand on its pivot, a unit of theirs measures <see cref="unit"/>, and the viewer sees them from where their backs are:
/// turn them by 180 degrees to see their faces.
/// </summary>
public class ModelPicture : Graphic
{
    static readonly List<ModelPicture> active = [];

    /// <summary>Canvas units for each unit of the models.</summary>
    [Authored] public float unit = 160;

    /// <summary>How steeply the viewer looks down, in degrees.</summary>
    [Authored] public float pitch = 9;

    /// <summary>Width of the outlines, in units of the models.</summary>
    [Authored] public float outlineWidth = 0.012f;

    internal readonly List<ModelRenderer> Models = [];
    RenderTarget? target;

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
    }

    protected override void FillMesh(GraphicMesh mesh) => mesh.AddRect(Placement.Rect, new(0, 1, 1, -1), Colour);

    /// <summary>Draws all that can be seen, before the windows themselves.</summary>
    internal static void PaintAll(WorldPainter painter)
    {
        foreach (var picture in active)
            if (picture.Models.Count > 0 && picture.Object.GetAbove<Canvas>() is { Enabled: true }) picture.Paint(painter);
    }

    void Paint(WorldPainter painter)
    {
        // Sized for the widget at rest: a window that pops open must not make a new picture each frame.
        var rect = Placement.Rect;
        float sharpness = Screen.Width / Canvas.AuthoredSize.X;
        int width = (int)MathF.Ceiling(rect.Width * sharpness), height = (int)MathF.Ceiling(rect.Height * sharpness);
        if (width <= 0 || height <= 0) return;
        if (target is null || target.Width != width || target.Height != height || target.Samples != Quality.Now.Samples)
        {
            target?.Dispose();
            target = new(width, height, Quality.Now.Samples);
            MeshChanged();
        }

        Matrix4x4.Invert(Placement.ToWorld, out var toPicture);
        var place = toPicture * Matrix4x4.CreateRotationX(-pitch * Angles.ToRadians);
        painter.PaintModels(Models, place, ToClip(rect), outlineWidth, target);
        target.Resolve();
    }

    Matrix4x4 ToClip(Rect rect)
    {
        const float Deep = 20;
        var clip = Matrix4x4.CreateScale(2 * unit / rect.Width, 2 * unit / rect.Height, 1 / Deep);
        (clip.M41, clip.M42) = (-1 - 2 * rect.X / rect.Width, -1 - 2 * rect.Y / rect.Height);
        return clip;
    }
}
