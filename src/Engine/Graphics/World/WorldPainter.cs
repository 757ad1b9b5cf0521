using System.Numerics;

namespace Velmora.Engine;

/// <summary>Draws what a camera sees, from the ground up.</summary>
sealed class WorldPainter
{
    /// <summary>Figures reach beyond their resting box when they move, and their shadows farther.</summary>
    const float Margin = 1.5f;

    readonly GpuValues<FrameValues> frame = new(FrameValues.Slot);
    readonly SurfaceList figures = new();
    readonly SurfacePainter painter = new();
    readonly ShadowMap shadows = new();
    readonly StageLayer stage = new();

    public void Paint(Camera camera, RenderTarget target)
    {
        var view = new CameraView(camera);
        var light = Lighting(camera, view);
        var scenery = StageScenery.Current;
        bool layered = camera.orthographic && scenery is not null;
        if (layered) stage.Prepare(camera, scenery!, target, light, this);

        Gather(view, camera.outlineWidth);
        if (scenery is not null && !layered) scenery.AddTo(figures, camera.outlineWidth);
        if (Quality.Now.Shadows && !shadows.IsEmpty) PaintShadows(ref light);

        frame.Set(light);
        shadows.Texture.Bind(1);
        target.Begin(default);
        if (layered) stage.Draw(camera, light);
        painter.Draw(figures);
    }

    /// <summary>Nothing but these surfaces, without shadows.</summary>
    public void PaintAlone(SurfaceList surfaces, in FrameValues light, RenderTarget target)
    {
        frame.Set(light);
        target.Begin(light.Haze);
        painter.Draw(surfaces);
    }

    void PaintShadows(ref FrameValues light)
    {
        shadows.Open();
        light.ToSun = shadows.ToMap;
        (light.Sun.W, light.Eye.W) = (3 * shadows.Reach / ShadowMap.Size, 1f / ShadowMap.Size);
        frame.Set(light);
        painter.DrawDepths(figures);
    }

    void Gather(in CameraView view, float outlineWidth)
    {
        figures.Clear();
        shadows.Begin(Light.TowardSun);
        for (int i = 0, n = ModelRenderer.All.BeginWalk(); i < n; i++)
        {
            if (ModelRenderer.All[i] is not { Part: { } part } renderer || (view.Layers & 1 << renderer.Object.Layer) == 0) continue;
            var place = renderer.Placement.ToWorld;
            var scale = renderer.Placement.EffectiveScale;
            float radius = Vector3.Distance(part.Low, part.High) / 2 * Math.Max(scale.X, Math.Max(scale.Y, scale.Z)) + Margin;
            var centre = Vector3.Transform((part.Low + part.High) / 2, place);
            if (!view.Sees(centre, radius)) continue;
            if (renderer.Palette is { } palette) figures.Add(part.Mesh, palette, renderer.Values, place, renderer.Bones, renderer.castsShadow, outlineWidth);
            if (renderer.castsShadow) shadows.Cover(centre, radius);
        }
    }

    static FrameValues Lighting(Camera camera, in CameraView view)
    {
        var air = Atmosphere.Current;
        return new()
        {
            ToClip = view.ToClip,
            Sun = new(Light.TowardSun, 0),
            Eye = new(camera.TowardViewer, 0),
            Bright = air.sun,
            Dim = air.shade,
            Haze = air.haze,
            HazeAt = camera.orthographic ? default : new(air.hazeNear, air.hazeFar, 0, 0),
        };
    }
}
