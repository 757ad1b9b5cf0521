using System.Buffers.Binary;

namespace Velmora.Engine;

/// <summary>
/// Reads character map, advance widths and kerning from a TrueType file. All lengths are parts of the font's size.
/// </summary>
sealed class FontFile
{
    readonly byte[] bytes;
    readonly int widths, widthCount, map;
    readonly float unit;
    readonly Dictionary<int, float> pairs = [];

    /// <summary>The height from the baseline up, and the depth from the baseline down.</summary>
    public float Ascent { get; }
    public float Descent { get; }

    /// <param name="name">The name of the font for messages.</param>
    public FontFile(byte[] bytes, string name)
    {
        this.bytes = bytes;
        try
        {
            int head = Table("head"), lines = Table("hhea");
            unit = 1f / U16(head + 18);
            (Ascent, Descent) = (I16(lines + 4) * unit, -I16(lines + 6) * unit);
            (widths, widthCount) = (Table("hmtx"), U16(lines + 34));
            map = FindMap(Table("cmap"));
            if (Table("kern") is > 0 and var kern) ReadPairs(kern);
        }
        catch (Exception e) when (e is ArgumentOutOfRangeException or IndexOutOfRangeException)
        {
            throw new InvalidDataException($"{name}: not a TrueType font, or cut short", e);
        }
        if (map == 0) throw new InvalidDataException($"{name}: the font tells no characters in a way that can be read");
    }

    public bool Has(int character) => Glyph(character) != 0;

    public float Width(int character) => U16(widths + 4 * Math.Min(Glyph(character), widthCount - 1)) * unit;

    /// <summary>The kerning of a pair of letters; mostly 0 or less.</summary>
    public float Between(int first, int second) =>
        pairs.Count == 0 ? 0 : pairs.GetValueOrDefault(Glyph(first) << 16 | Glyph(second));

    int Table(string tag)
    {
        for (int i = 0, n = U16(4); i < n; i++)
        {
            int entry = 12 + 16 * i;
            if (System.Text.Ascii.Equals(bytes.AsSpan(entry, 4), tag)) return I32(entry + 8);
        }
        return 0;
    }

    /// <summary>The cmap subtable of format 4 (Unicode up to FFFF), which every font for Windows has.</summary>
    int FindMap(int table)
    {
        for (int i = 0, n = U16(table + 2); i < n; i++)
        {
            int entry = table + 4 + 8 * i, place = table + I32(entry + 4);
            if (U16(entry) is 0 or 3 && U16(place) == 4) return place;
        }
        return 0;
    }

    int Glyph(int character)
    {
        if (character > 0xFFFF) return 0;
        int segments = U16(map + 6) / 2;
        int ends = map + 14;
        int starts = ends + 2 * segments + 2;
        int shifts = starts + 2 * segments;
        int ranges = shifts + 2 * segments;
        int low = 0, high = segments - 1;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (U16(ends + 2 * middle) < character) low = middle + 1; else high = middle;
        }
        int start = U16(starts + 2 * low), shift = U16(shifts + 2 * low), range = U16(ranges + 2 * low);
        if (character < start) return 0;
        if (range == 0) return (character + shift) & 0xFFFF;
        int glyph = U16(ranges + 2 * low + range + 2 * (character - start));
        return glyph == 0 ? 0 : (glyph + shift) & 0xFFFF;
    }

    void ReadPairs(int table)
    {
        if (U16(table) != 0 || U16(table + 2) == 0 || U16(table + 8) >> 8 != 0) return;
        for (int i = 0, n = U16(table + 10); i < n; i++)
        {
            int entry = table + 18 + 6 * i;
            pairs[U16(entry) << 16 | U16(entry + 2)] = I16(entry + 4) * unit;
        }
    }

    int U16(int at) => BinaryPrimitives.ReadUInt16BigEndian(bytes.AsSpan(at));
    int I16(int at) => BinaryPrimitives.ReadInt16BigEndian(bytes.AsSpan(at));
    int I32(int at) => BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(at));
}
