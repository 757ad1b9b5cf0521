using System.Text;

namespace Velmora.Engine;

/// <summary>A font. Glyphs are rasterised when first needed; metrics are in font sizes (1 = the font's size).</summary>
public sealed class Font : DataAsset, IMedium<Font>
{
    /// <summary>Is shown for a character that can't be: a gap would hide that there is one.</summary>
    const int Unknown = '□';

    readonly FontFile file;
    readonly Dictionary<int, float> widths = [];

    public static IReadOnlyList<string> Extensions => ["ttf"];

    public static Font Read(MediaFile file) => new(file.Bytes, file.Path);

    /// <param name="name">The name of the font for messages.</param>
    public Font(byte[] bytes, string name)
    {
        Name = name;
        Bytes = bytes;
        file = new(new MemoryStream(bytes), name);
        file.Tables.MakeSingle(bytes);
        Sheet = new(this);
    }

    internal byte[] Bytes { get; }
    internal GlyphSheet Sheet { get; }

    /// <summary>The height from the baseline to the top of a line's letters, as a part of the font's size.</summary>
    public float Ascent => file.Ascent;

    /// <summary>The depth from the baseline to the bottom of a line's letters, as a part of the font's size.</summary>
    public float Descent => file.Descent;

    /// <summary>Whether players can read the character.</summary>
    public bool Has(int character) => Find(character).Letter != Unknown;

    /// <summary>
    /// What is drawn for a character: a letter of this font, perhaps with an accent (0 = none), or one of the spare
    /// font.
    /// </summary>
    internal (Font Font, int Letter, int Accent) Find(int character)
    {
        if (file.Has(character) || Rune.IsWhiteSpace(new(character))) return (this, character, 0);
        if (Accents.PartsOf(character) is var (letter, accent) && file.Has(letter) && file.Has(accent))
            return (this, letter, accent);
        return Fonts.Spare.file.Has(character) ? (Fonts.Spare, character, 0) : (this, Unknown, 0);
    }

    /// <summary>Rasterises a glyph now, rather than in the frame that first shows it.</summary>
    public void Prepare(char character) => _ = Sheet[character];

    /// <summary>The width that a letter takes, as a part of the font's size.</summary>
    public float Width(int character)
    {
        if (widths.TryGetValue(character, out float width)) return width;
        var (font, letter, _) = Find(character);
        return widths[character] = font.file.Width(letter);
    }

    /// <summary>The kerning of a pair of letters, as a part of the font's size.</summary>
    public float Between(int first, int second) => file.Between(first, second);
}
