using System.Numerics;

namespace Velmora.Engine;

/// <summary>A font. Glyphs are rasterised when first needed; metrics are in font sizes (1 = the font's size).</summary>
public sealed class Font : DataAsset, IMedium<Font>
{
    readonly FontFile file;
    readonly Dictionary<int, float> widths = [];

    public static IReadOnlyList<string> Extensions => ["ttf"];

    public static Font Read(MediaFile file) => new(file.Bytes, file.Path);

    /// <param name="name">The name of the font for messages.</param>
    public Font(byte[] bytes, string name)
    {
        Name = name;
        file = new(new MemoryStream(bytes), name);
        file.Tables.MakeSingle(bytes);
        Sheet = new(bytes, file);
    }

    internal GlyphSheet Sheet { get; }

    /// <summary>The height from the baseline to the top of a line's letters, as a part of the font's size.</summary>
    public float Ascent => file.Ascent;

    /// <summary>The depth from the baseline to the bottom of a line's letters, as a part of the font's size.</summary>
    public float Descent => file.Descent;

    public bool Has(int character) => file.Has(character);

    /// <summary>Rasterises a glyph now, rather than in the frame that first shows it.</summary>
    public void Prepare(char character) => _ = Sheet[character];

    /// <summary>The width that a letter takes, as a part of the font's size.</summary>
    public float Width(int character)
    {
        if (!widths.TryGetValue(character, out float width)) widths[character] = width = file.Width(character);
        return width;
    }

    /// <summary>The kerning of a pair of letters, as a part of the font's size.</summary>
    public float Between(int first, int second) => file.Between(first, second);
}
