using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// The static stage, pre-rendered into one large texture with depth (the painting). The battle's camera moves but never
/// turns, so each frame copies a part of it instead of drawing thousands of triangles. Figures are depth-tested against
/// it as usual, and their shadows are added here. Positions in it are pixels from where the world's origin would be
/// seen.
/// </summary>
sealed class StageLayer
{
    /// <summary>
    /// The room that is painted at each side, as a part of the view: the camera shakes, and leans toward the edge.
    /// </summary>
    const float Side = 0.12f;

    const int Samples = 4;

    /// <summary>Pixels that a strip is high. They become a little lower or higher, so that all are equal.</summary>
    const int StripHeight = 512;

    /// <summary>Units that the tallest piece may be high.</summary>
    const float Height = 8;

    /// <summary>Everything that the painting depends on.</summary>
    readonly record struct Subject(
        StageScenery Scenery, Quaternion Rotation, float HalfHeight, float Lean, float Near, float Far,
        int Width, int Quality);

    readonly SurfaceList surfaces = new();

    RenderTarget? picture;
    Subject painted;
    int left, bottom;
    float depth;

    /// <summary>The shader for the figures' shadows, which is made only where they throw any.</summary>
    ShadowProgram Shadows => field ??= new();

    /// <summary>Renders the painting again if the camera or the quality has changed, or where the stage has.</summary>
    /// <returns>Whether all of it was painted.</returns>
    public bool Prepare(
        Camera camera, StageScenery scenery, RenderTarget target, in FrameValues light, WorldPainter painter)
    {
        var subject = new Subject(
            scenery, camera.Placement.Rotation, camera.halfHeight, camera.lean, camera.near, camera.far,
            target.Width, Quality.Level);
        bool isNew = picture is null || subject != painted || !Holds(Corner(camera), target);
        if (!isNew && scenery.Changed == Bounds.None) return false;
        if (isNew)
        {
            painted = subject;
            depth = camera.ToView.M43;
            Frame(camera, scenery, target);
        }
        Paint(camera, scenery, isNew ? null : scenery.Changed, light, painter);
        scenery.Changed = Bounds.None;
        return isNew;
    }

    /// <summary>
    /// Paints the stage. Since that is rare, it is multisampled at every quality;
    /// and it is done in strips, since that takes four times the memory.
    /// </summary>
    /// <param name="part">The box whose strips are painted; none = all are.</param>
    void Paint(Camera camera, StageScenery scenery, Bounds? part, FrameValues light, WorldPainter painter)
    {
        int strips = Math.Max(1, (picture!.Height + StripHeight / 2) / StripHeight);
        int height = (picture.Height + strips - 1) / strips;
        using var strip = new RenderTarget(picture.Width, height + height % 2, Samples);
        var view = camera.ToView;
        var scale = new Vector2(2 * camera.PixelsPerUnit) / new Vector2(strip.Width, strip.Height);
        var projection = camera.Projection with { M11 = scale.X, M22 = scale.Y };
        view.M41 = -(left + strip.Width / 2) / camera.PixelsPerUnit;
        view.M43 = depth;
        for (int y = 0; y < picture.Height; y += strip.Height)
        {
            view.M42 = -(bottom + y + strip.Height / 2) / camera.PixelsPerUnit;
            light.ToClip = view * projection;
            var toStrip = scenery.Placement.ToWorld * light.ToClip;
            if (part is { } changed && !Reaches(changed, toStrip)) continue;

            surfaces.Clear();
            scenery.AddTo(surfaces, camera, row => Reaches(row, toStrip));
            painter.PaintAlone(surfaces, light, strip, light.Haze);
            strip.CopyTo(picture, (0, 0), (0, y));
        }
        // A software driver keeps all this in the game's memory, where it is not needed until the stage changes.
        if (!Gpu.IsSoftware) return;
        surfaces.Clear();
        scenery.Free();
    }

    static bool Reaches(Bounds box, in Matrix4x4 toStrip)
    {
        const float EdgeWithOutlines = 1.05f;
        var seen = box.Transformed(toStrip);
        return seen.Low.Y < EdgeWithOutlines && seen.High.Y > -EdgeWithOutlines;
    }

    /// <summary>Frees the painting, and lets go of the stage that it shows.</summary>
    public void Forget()
    {
        picture?.Dispose();
        picture = null;
        painted = default;
        surfaces.Clear();
    }

    /// <summary>
    /// Decides which part of the world is painted: all of the
    /// stage's depth, but no more to the sides than the camera sees.
    /// </summary>
    void Frame(Camera camera, StageScenery scenery, RenderTarget target)
    {
        var (x, y) = Corner(camera, 0, 0);
        int top = y + target.Height;
        int side = (int)(target.Width * Side);
        left = x - side;
        bottom = y;
        var half = (scenery.layout?.Size ?? default) / 2;
        for (int i = 0; i < 8; i++)
        {
            var end = new Vector3(
                (i & 1) == 0 ? half.X : -half.X,
                (i & 2) == 0 ? 0 : Height,
                (i & 4) == 0 ? half.Y : -half.Y);
            float seen =
                Vector3.TransformNormal(scenery.Placement.PointToWorld(end), camera.ToView).Y * camera.PixelsPerUnit;
            bottom = Math.Min(bottom, (int)MathF.Floor(seen));
            top = Math.Max(top, (int)MathF.Ceiling(seen));
        }
        var size = (Width: target.Width + 2 * side, Height: top - bottom);
        if (picture?.Width == size.Width && picture.Height == size.Height) return;
        picture?.Dispose();
        picture = new(size.Width, size.Height);
    }

    /// <summary>The pixel of the painting that stands in the lower left of the screen.</summary>
    (int X, int Y) Corner(Camera camera) => Corner(camera, left, bottom);

    static (int X, int Y) Corner(Camera camera, int left, int bottom)
    {
        var view = camera.ToView;
        int x = (int)MathF.Round(-view.M41 * camera.PixelsPerUnit) - Screen.Width / 2;
        int y = (int)MathF.Round(-view.M42 * camera.PixelsPerUnit) - Screen.Height / 2;
        return (x - left, y - bottom);
    }

    bool Holds((int X, int Y) at, RenderTarget target) =>
        at.X >= 0 && at.Y >= 0 && at.X + target.Width <= picture!.Width && at.Y + target.Height <= picture.Height;

    /// <summary>
    /// Shifts depths by how far the camera has moved since the stage was painted, so that figures and painting agree.
    /// </summary>
    public Matrix4x4 Agree(Camera camera, Matrix4x4 toClip)
    {
        toClip.M43 -= 2 * (camera.ToView.M43 - depth) / (camera.far - camera.near);
        return toClip;
    }

    /// <summary>Copies the painting into the target, colours and depths.</summary>
    public void Draw(Camera camera, RenderTarget target)
    {
        picture!.CopyTo(target, Corner(camera), (0, 0));
        target.Resume();
    }

    /// <summary>Adds the figures' shadows to the painting.</summary>
    public void Shade(Camera camera, in FrameValues light, ShadeArea area)
    {
        var (x, y) = Corner(camera);
        Matrix4x4.Invert(light.ToClip, out var toWorld);
        Shadows.Use(new(x, y), toWorld * light.ToSun);
        picture!.Depth!.Bind(0);
        DrawState.Set(Blending.Multiply, DepthUse.None);
        area.Draw();
    }
}
