using System.Globalization;
using System.Numerics;

namespace Velmora.Engine;

/// <summary>Red, green, blue and opacity, 0 to 1; light may be brighter than 1.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);

    public static Colour FromBytes(byte r, byte g, byte b, byte a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>The colour in bytes: each part × 255, halves rounded to the even number.</summary>
    public (byte R, byte G, byte B, byte A) Bytes => (Byte(R), Byte(G), Byte(B), Byte(A));

    /// <summary>The colour as vertices carry it: a byte for each part, red first in memory.</summary>
    public uint Packed
    {
        get
        {
            var (r, g, b, a) = Bytes;
            return (uint)(r | g << 8 | b << 16 | a << 24);
        }
    }

    static byte Byte(float part) => (byte)MathF.Round(part.Held(0, 1) * 255);

    /// <summary>Reads #RRGGBB or #RRGGBBAA.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Colour colour)
    {
        colour = White;
        if (text.Length is not (7 or 9) || text[0] != '#') return false;
        if (!uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint bits))
            return false;
        if (text.Length == 7) bits = bits << 8 | 255;
        colour = FromBytes((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
        return true;
    }

    public override string ToString() =>
        Bytes is var b && b.A == 255 ? $"#{b.R:X2}{b.G:X2}{b.B:X2}" : $"#{b.R:X2}{b.G:X2}{b.B:X2}{b.A:X2}";

    /// <summary>Linear interpolation, clamped at both ends.</summary>
    public Colour Toward(Colour other, float part) => Vector4.Lerp(this, other, part.Held(0, 1));

    /// <summary>Multiplies each channel.</summary>
    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static implicit operator Vector4(Colour c) => new(c.R, c.G, c.B, c.A);
    public static implicit operator Colour(Vector4 v) => new(v.X, v.Y, v.Z, v.W);
}
