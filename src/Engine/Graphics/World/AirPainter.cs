using System.Numerics;

namespace Velmora.Engine;

/// <summary>Draws the sky gradient, and the haze or vignette along the edges of the screen.</summary>
sealed class AirPainter(EffectBatch batch)
{
    static readonly Colour dusk = new(0.094f, 0.078f, 0.235f);

    /// <summary>
    /// Draws the sky, from haze at the horizon to its own colour.
    /// Call it with the frame set to the screen's own pixels.
    /// </summary>
    public void DrawSky(Camera camera, Atmosphere air)
    {
        var away = Vector3.Normalize(camera.Placement.Forward with { Y = 0 });
        float Height(float slope) =>
            camera.WorldToScreen(camera.Position + (away + new Vector3(0, slope, 0)) * 10000).Y;
        Begin();
        Gradient(Height(0), Height(0.22f), air.haze, air.sky);
        Gradient(Height(0.22f), Screen.Height, air.sky, air.sky);
        batch.Draw(DepthUse.None);
    }

    /// <summary>Draws the haze or vignette. Call it with the frame set to the screen's own pixels.</summary>
    /// <param name="sky">The upper edge shows the sky, and stays clear.</param>
    public void DrawEdges(Atmosphere air, bool sky)
    {
        float height = Screen.Height;
        Begin();
        Gradient(0, height / 6, Cover(dusk, air.dusk), default);
        if (air.veil > 0)
        {
            Gradient(height * 0.89f, height, Cover(air.haze, air.veil * 0.45f), Cover(air.haze, air.veil));
            Gradient(height * 0.72f, height * 0.89f, default, Cover(air.haze, air.veil * 0.45f));
        }
        else if (!sky) Gradient(height * 6 / 7, height, default, Cover(dusk, air.dusk));
        batch.Draw(DepthUse.None);
    }

    void Begin()
    {
        batch.Begin(Camera.Ui);
        batch.Use(null);
    }

    static Vector4 Cover(Colour colour, float by) => (Vector4)colour * by;

    /// <param name="below">The premultiplied colour at the lower end.</param>
    void Gradient(float from, float to, Vector4 below, Vector4 above)
    {
        if (to <= from) return;
        EffectVertex Corner(float x, float y, Vector4 colour) => new(new Vector3(x, y, 0), (Colour)colour);
        float width = Screen.Width;
        batch.Triangles.AddQuad(
            Corner(0, from, below), Corner(width, from, below), Corner(width, to, above), Corner(0, to, above));
    }
}
