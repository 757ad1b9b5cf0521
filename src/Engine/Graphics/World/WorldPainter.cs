using System.Numerics;

namespace Velmora.Engine;

/// <summary>Draws what a camera sees, from the ground up.</summary>
sealed class WorldPainter
{
    /// <summary>Units outside of the view from which a shadow can still fall into it.</summary>
    const float ShadowLength = 1.5f;

    /// <summary>Pixels for each unit from which on the full mesh is drawn instead of the simplified one.</summary>
    const float ShowsDetails = 110;

    readonly GpuValues<FrameValues> frame = new(FrameValues.Slot);
    readonly SurfaceList models = new();
    readonly SurfacePainter surfaces = new();
    readonly ShadowMap shadows = new();
    readonly StageLayer stage = new();
    readonly ShadeArea shade = new();
    readonly MarkPainter marks = new();
    readonly EffectPainter groundEffects, effects;
    readonly AirPainter air;

    public WorldPainter()
    {
        var batch = new EffectBatch();      // they draw one after the other
        (groundEffects, effects) = (new(batch, onGround: true), new(batch, onGround: false));
        air = new(batch);
    }

    public void CompileShaders() => surfaces.CompileShaders();

    public void ForgetStage() => stage.Forget();

    /// <param name="over">The colours that are there stay: another camera has drawn before.</param>
    /// <returns>Whether the whole stage had to be painted, as at the start of a fight.</returns>
    public bool Paint(Camera camera, RenderTarget target, bool over)
    {
        var view = new CameraView(camera);
        var around = Atmosphere.Current;
        var light = Lighting(camera, view, around);
        var scenery = StageScenery.Current is { } s && view.Draws(s.Object) ? s : null;
        bool layered = scenery is not null && camera.orthographic;
        bool isNewStage = false;
        if (layered)
        {
            isNewStage = stage.Prepare(camera, scenery!, target, light, this);
            light.ToClip = stage.Agree(camera, light.ToClip);
        }

        Gather(camera, view, layered ? scenery : null);
        if (!layered) scenery?.AddTo(models, camera);
        if (Quality.Now.Shadows && !shadows.IsEmpty) PaintShadows(ref light);

        if (layered) stage.Draw(camera, target); else target.Begin(over ? null : around.haze);
        if (!camera.orthographic && !over)
        {
            frame.Set(OnScreen(light));
            air.DrawSky(camera, around);
        }
        frame.Set(light);
        shadows.Texture?.Bind(1);
        if (layered && light.Eye.W > 0) stage.Shade(camera, light, shade);
        groundEffects.Draw(camera, view);
        marks.Draw(view, around);
        surfaces.DrawHidden(models);
        surfaces.Draw(models);
        effects.Draw(camera, view);
        frame.Set(OnScreen(light));
        air.DrawEdges(around, sky: !camera.orthographic);
        return isNewStage;
    }

    /// <summary>Draws only these surfaces, without shadows.</summary>
    public void PaintAlone(SurfaceList what, in FrameValues light, RenderTarget target, Vector4 behind)
    {
        frame.Set(light);
        target.Begin(behind);
        surfaces.Draw(what);
    }

    /// <summary>Draws models on a transparent background, with portrait lighting.</summary>
    public void PaintModels(
        List<ModelRenderer> which, in Matrix4x4 toPicture, in Matrix4x4 toClip, float outlineWidth, RenderTarget target)
    {
        models.Clear();
        foreach (var model in which)
        {
            if (model is not { Part: { } part, Palette: { } palette }) continue;
            var place = model.Placement.ToWorld * toPicture;
            models.Add(part.Fine.OnCard, null, palette, model.Values, place, model.Bones, outlineWidth);
        }
        var light = new FrameValues
        {
            ToClip = toClip,
            Sun = new(Light.TowardPortraits, 0),
            Eye = new(0, 0, -1, 0),
            Bright = Vector4.One,
            Dim = Atmosphere.Plain.shade,
        };
        PaintAlone(models, light, target, default);
    }

    /// <param name="painted">The stage, if it is a painting; else its pieces are among the models.</param>
    void Gather(Camera camera, in CameraView view, StageScenery? painted)
    {
        var towardViewer = camera.TowardViewer;
        models.Clear();
        Floor.AddAll(models, view);
        shade.Clear();
        shadows.Begin(Light.TowardSun);
        for (int i = 0, n = ModelRenderer.All.BeginWalk(); i < n; i++)
        {
            if (ModelRenderer.All[i] is not { Part: { } part, Palette: { } palette } model) continue;
            if (!view.Draws(model.Object)) continue;
            var (centre, radius) = model.Ball(part);
            if (!view.Sees(centre, radius + ShadowLength)) continue;
            var mesh = view.PixelsPerUnit(centre) < ShowsDetails ? part.Coarse : part.Fine;
            var shadow = model.castsShadow ? part.Coarse.OnCard : null;
            bool showsThrough = model.showsThrough && painted?.MayHide(centre, radius, towardViewer) == true;
            models.Add(
                mesh.OnCard, shadow, palette, model.Values, model.DrawnToWorld, model.Bones, camera.outlineWidth,
                showsThrough);
            if (!model.castsShadow) continue;
            shadows.Cover(centre, radius);
            shade.Cover(view, centre, radius, Light.TowardSun);
        }
    }

    void PaintShadows(ref FrameValues light)
    {
        shadows.Open();
        light.ToSun = shadows.ToMap;
        light.Sun.W = 3 * shadows.Reach / ShadowMap.Size;
        light.Eye.W = 1f / ShadowMap.Size;
        frame.Set(light);
        surfaces.DrawDepths(models);
    }

    static FrameValues Lighting(Camera camera, in CameraView view, Atmosphere around) => new()
    {
        ToClip = view.ToClip,
        Sun = new(Light.TowardSun, 0),
        Eye = new(camera.TowardViewer, 0),
        Bright = around.sun * Light.SunColour,
        Dim = around.shade,
        Haze = around.haze,
        HazeAt = camera.orthographic ? default : new(around.hazeNear, around.hazeFar, 0, 0),
    };

    /// <summary>The same light for drawing in pixels of the screen.</summary>
    static FrameValues OnScreen(FrameValues light)
    {
        light.ToClip = Camera.Ui.ToClip;
        return light;
    }
}
