namespace Velmora.Engine;

/// <summary>The toon look: surfaces in two tones, then their outlines.</summary>
sealed class SurfacePainter
{
    readonly SurfacePrograms toon = new("toon", Prepare), rimmed = new("toon", Prepare, "RIM"), outlines = new("outline", Prepare), depths = new("depth", Prepare);

    static void Prepare(ShaderProgram program)
    {
        program.Set(program.Find("palette"), 0);
        program.Set(program.Find("shadowMap"), 1);
    }

    public void Draw(SurfaceList surfaces)
    {
        DrawState.Set(Blending.None, DepthUse.Write, Faces.Front);
        surfaces.Draw(Quality.Now.Rim ? rimmed : toon, static _ => true);
        DrawState.Set(Blending.None, DepthUse.Write, Faces.Back);
        surfaces.Draw(outlines, static s => s.HasOutline);
    }

    /// <summary>Only what throws a shadow, into the bound map.</summary>
    public void DrawDepths(SurfaceList surfaces)
    {
        DrawState.Set(Blending.None, DepthUse.Write, Faces.Front);
        surfaces.Draw(depths, static s => s.CastsShadow);
    }
}
