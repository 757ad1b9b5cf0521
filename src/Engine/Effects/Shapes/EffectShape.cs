namespace Velmora.Engine;

/// <summary>A corner between −1 and 1 on each axis, and which of the shape's tones it has.</summary>
public readonly record struct ShapeCorner(float X, float Y, int Tone);

/// <summary>One of the three colours of an effect, at some strength.</summary>
public readonly record struct Tone(int Layer, float Strength);

/// <summary>A flat figure of coloured triangles, made once and drawn many times.</summary>
public sealed class EffectShape(ShapeCorner[] corners, ushort[] triangles, Tone[] tones)
{
    public ReadOnlySpan<ShapeCorner> Corners => corners;
    public ReadOnlySpan<ushort> Triangles => triangles;
    public ReadOnlySpan<Tone> Tones => tones;
}
