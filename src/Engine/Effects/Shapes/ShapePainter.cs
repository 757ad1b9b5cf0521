using System.Numerics;

namespace Velmora.Engine;

static class ShapePainter
{
    /// <summary>Draws a flat shape at a place.</summary>
    /// <param name="x">The way from the middle to the right edge.</param>
    /// <param name="y">The way from the middle to the upper edge.</param>
    /// <param name="colours">The premultiplied colours of the layers.</param>
    /// <param name="layer">The only layer that is drawn; none = all.</param>
    public static void Add(
        this EffectBatch batch, EffectShape shape, Vector3 at, Vector3 x, Vector3 y,
        in LayerColours colours, int? layer = null)
    {
        Span<uint> tones = stackalloc uint[shape.Tones.Length];
        for (int i = 0; i < tones.Length; i++) tones[i] = shape.Tones[i].Of(colours).Packed;

        var (corners, triangles) = shape.Part(layer);
        var to = batch.Triangles.AddVertices(corners.Length, out uint first);
        for (int i = 0; i < corners.Length; i++)
            to[i] = new(at + x * corners[i].X + y * corners[i].Y, tones[corners[i].Tone], default);
        var index = batch.Triangles.AddIndices(triangles.Length);
        for (int i = 0; i < triangles.Length; i++) index[i] = first + triangles[i];
    }
}
