/*
 * Reads an animated value from content text into four floats, trying a colour first and then one
 * to four numbers split at commas. Parse relies on TryParse and throws where that returns false.
 */
using System.Globalization;
using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// An animated value of up to four numbers. Content writes 1.2 (for all of them), "0, 12" or "#FFC440"; a flag is
/// on at 1.
/// </summary>
public readonly record struct FieldValue(Vector4 Numbers) : IParsable<FieldValue>
{
    public static implicit operator FieldValue(Vector4 v) => new(v);
    public static implicit operator FieldValue(float all) => new(new(all));

    public static FieldValue Parse(string text, IFormatProvider? format = null) =>
        TryParse(text, format, out var value)
            ? value
            : throw new FormatException($"Expected 1.2, \"0, 12\" or \"#FFC440\", found \"{text}\"");

    public static bool TryParse(string? text, IFormatProvider? format, out FieldValue value)
    {
        value = default;
        if (Colour.TryParse(text, out var colour)) { value = (Vector4)colour; return true; }
        var parts = (text ?? "").Split(',');
        Span<float> numbers = stackalloc float[4];
        if (parts.Length > 4) return false;
        for (int i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                return false;
        // A single 1.2 converts through the float operator to 1.2 in all four places.
        value = parts.Length == 1 ? numbers[0] : new Vector4(numbers);
        return true;
    }
}
