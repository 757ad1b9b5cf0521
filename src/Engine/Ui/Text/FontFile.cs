using System.Buffers.Binary;

namespace Velmora.Engine;

/// <summary>
/// Reads character map, advance widths and kerning from a TrueType or OpenType file. All lengths are parts of the
/// font's size.
/// </summary>
sealed class FontFile
{
    readonly byte[] widths, map, shapes;
    readonly bool hasLongPlaces;
    readonly int widthCount;
    readonly float unit;
    readonly Dictionary<int, float> pairs = [];

    public FontTables Tables { get; }

    /// <summary>The height from the baseline up, and the depth from the baseline down.</summary>
    public float Ascent { get; }
    public float Descent { get; }

    /// <param name="name">The name of the font for messages.</param>
    /// <exception cref="InvalidDataException">It is no font, or none that can be drawn.</exception>
    public FontFile(Stream file, string name)
    {
        try
        {
            Tables = new(file);
            byte[] head = Tables.Read("head"), lines = Tables.Read("hhea");
            unit = 1f / U16(head, 18);
            (shapes, hasLongPlaces) = (Tables.Read("loca"), U16(head, 50) != 0);
            (Ascent, Descent) = (I16(lines, 4) * unit, -I16(lines, 6) * unit);
            (widths, widthCount) = (Tables.Read("hmtx"), U16(lines, 34));
            map = FindMap(Tables.Read("cmap"));
            ReadPairs(Tables.Read("kern"));
        }
        catch (Exception e) when (e is ArgumentOutOfRangeException or EndOfStreamException)
        {
            throw new InvalidDataException($"{name}: not a TrueType font, or cut short", e);
        }
        if (map is []) throw new InvalidDataException($"{name}: the font tells its characters in no way that is known");
        if (shapes is [] && !Tables.Has("CFF "))
            throw new InvalidDataException($"{name}: the font has no outlines that can be drawn");
    }

    /// <summary>Whether the font draws the character. Some list syllables, but leave them blank.</summary>
    public bool Has(int character) => Glyph(character) is not 0 and var glyph && !IsBlank(glyph);

    public float Width(int character) => U16(widths, 4 * Math.Min(Glyph(character), widthCount - 1)) * unit;

    /// <summary>The kerning of a pair of letters; mostly 0 or less.</summary>
    public float Between(int first, int second) =>
        pairs.Count == 0 ? 0 : pairs.GetValueOrDefault(Glyph(first) << 16 | Glyph(second));

    /// <summary>The cmap subtable of format 4 (Unicode up to FFFF), which every font for Windows has.</summary>
    static byte[] FindMap(byte[] table)
    {
        for (int i = 0, n = U16(table, 2); i < n; i++)
        {
            int entry = 4 + 8 * i, place = BinaryPrimitives.ReadInt32BigEndian(table.AsSpan(entry + 4));
            if (U16(table, entry) is 0 or 3 && U16(table, place) == 4) return table[place..];
        }
        return [];
    }

    int Glyph(int character)
    {
        if (character > 0xFFFF) return 0;
        int segments = U16(map, 6) / 2;
        int ends = 14;
        int starts = ends + 2 * segments + 2;
        int shifts = starts + 2 * segments;
        int ranges = shifts + 2 * segments;
        int low = 0, high = segments - 1;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (U16(map, ends + 2 * middle) < character) low = middle + 1; else high = middle;
        }
        int start = U16(map, starts + 2 * low), shift = U16(map, shifts + 2 * low), range = U16(map, ranges + 2 * low);
        if (character < start) return 0;
        if (range == 0) return (character + shift) & 0xFFFF;
        int glyph = U16(map, ranges + 2 * low + range + 2 * (character - start));
        return glyph == 0 ? 0 : (glyph + shift) & 0xFFFF;
    }

    /// <summary>Whether a glyph's outline ends where it begins. Only TrueType has a table that tells it.</summary>
    bool IsBlank(int glyph) => shapes is not [] && PlaceOf(glyph) == PlaceOf(glyph + 1);

    int PlaceOf(int glyph) => hasLongPlaces
        ? BinaryPrimitives.ReadInt32BigEndian(shapes.AsSpan(4 * glyph)) : U16(shapes, 2 * glyph);

    void ReadPairs(byte[] table)
    {
        if (table is [] || U16(table, 0) != 0 || U16(table, 2) == 0 || U16(table, 8) >> 8 != 0) return;
        for (int i = 0, n = U16(table, 10); i < n; i++)
        {
            int entry = 18 + 6 * i;
            pairs[U16(table, entry) << 16 | U16(table, entry + 2)] = I16(table, entry + 4) * unit;
        }
    }

    static int U16(byte[] table, int at) => BinaryPrimitives.ReadUInt16BigEndian(table.AsSpan(at));
    static int I16(byte[] table, int at) => BinaryPrimitives.ReadInt16BigEndian(table.AsSpan(at));
}
