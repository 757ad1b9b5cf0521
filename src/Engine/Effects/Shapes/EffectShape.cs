using System.Numerics;

namespace Velmora.Engine;

/// <summary>A corner between −1 and 1 on each axis, and which of the shape's tones it has.</summary>
public readonly record struct ShapeCorner(float X, float Y, int Tone);

/// <summary>One of the three colours of an effect, at some strength.</summary>
/// <param name="Brightness">
/// Below 1 the colour is darker without covering less, as for outlines and shaded sides.
/// </param>
public readonly record struct Tone(int Layer, float Strength, float Brightness = 1)
{
    public Colour Of(in LayerColours colours) => colours[Layer] * Strength * new Vector4(new Vector3(Brightness), 1);
}

/// <summary>The triangles of a shape, or of one of its layers.</summary>
public readonly record struct ShapePart(ShapeCorner[] Corners, ushort[] Triangles);

/// <summary>A flat figure of coloured triangles, made once and drawn many times.</summary>
public sealed class EffectShape
{
    readonly ShapePart whole;
    readonly ShapePart[] layers;
    readonly Tone[] tones;

    public EffectShape(ShapeCorner[] corners, ushort[] triangles, Tone[] tones)
    {
        this.tones = tones;
        whole = new(corners, triangles);
        layers = [.. Enumerable.Range(0, LayerColours.Count).Select(LayerOf)];
    }

    public ReadOnlySpan<Tone> Tones => tones;

    /// <param name="layer">The layer; null = all of them over each other.</param>
    public ShapePart Part(int? layer) => layer is { } one ? layers[one] : whole;

    ShapePart LayerOf(int layer)
    {
        var kept = Enumerable.Range(0, whole.Corners.Length)
            .Where(i => tones[whole.Corners[i].Tone].Layer == layer)
            .ToList();
        var triangles = whole.Triangles.Select(i => kept.IndexOf(i)).Where(i => i >= 0).Select(i => (ushort)i);
        return new([.. kept.Select(i => whole.Corners[i])], [.. triangles]);
    }
}
