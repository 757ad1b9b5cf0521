namespace Velmora.Engine;

/// <summary>The toon look: surfaces in two tones, then their outlines.</summary>
sealed class SurfacePainter
{
    readonly SurfacePrograms toon = new("toon", Prepare), rimmed = new("toon", Prepare, "RIM");
    readonly SurfacePrograms outlines = new("outline", Prepare), depths = new("depth", Prepare);

    static void Prepare(ShaderProgram program)
    {
        program.Set(program.Find("palette"), 0);
        program.Set(program.Find("shadowMap"), 1);
    }

    SurfacePrograms Lit => Quality.Now.Rim ? rimmed : toon;

    public void CompileShaders()
    {
        Lit.CompileForModels();
        outlines.CompileForModels();
        if (Quality.Now.Shadows) depths.CompileForModels();
    }

    public void Draw(SurfaceList surfaces)
    {
        Draw(surfaces, Blending.None, DepthUse.Write, fading: false);
        if (!surfaces.HasFading) return;
        // Depths are drawn first, so that only the outside of a see-through figure shows.
        Draw(surfaces, Blending.DepthOnly, DepthUse.Write, fading: true);
        Draw(surfaces, Blending.Alpha, DepthUse.Test, fading: true);
    }

    /// <summary>
    /// Draws what shows through the stage where that hides it. Call it while nothing else has written its depth.
    /// </summary>
    public void DrawHidden(SurfaceList surfaces)
    {
        if (!surfaces.HasShowingThrough) return;
        DrawState.Set(Blending.Half, DepthUse.Behind, Faces.Front);
        surfaces.Draw(Lit, static s => s.ShowsThrough ? s.Mesh : null);
    }

    void Draw(SurfaceList surfaces, Blending blending, DepthUse depth, bool fading)
    {
        DrawState.Set(blending, depth, Faces.Front);
        surfaces.Draw(Lit, fading ? static s => s.IsFading ? s.Mesh : null : static s => s.IsFading ? null : s.Mesh);
        DrawState.Set(blending, depth, Faces.Back);
        surfaces.Draw(outlines,
            fading ? static s => s.IsFading ? s.Outlined : null : static s => s.IsFading ? null : s.Outlined);
    }

    /// <summary>Draws the shadow casters into the bound shadow map.</summary>
    public void DrawDepths(SurfaceList surfaces)
    {
        DrawState.Set(Blending.None, DepthUse.Write, Faces.Front);
        surfaces.Draw(depths, static s => s.Shadow);
    }
}
