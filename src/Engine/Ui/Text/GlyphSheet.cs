using System.Numerics;
using Raylib_cs;

namespace Velmora.Engine;

/// <summary>
/// The glyph atlas of one font, filled on demand. It grows when full; at its largest size it is cleared.
/// </summary>
sealed unsafe class GlyphSheet(Font font)
{
    /// <summary>Pixels on the sheet for a letter as high as the font's size.</summary>
    const int Resolution = 48;
    const int Width = 2048, FirstHeight = 512, LargestHeight = 4096;

    static readonly DistanceField field = new();

    readonly Dictionary<int, Glyph> glyphs = [];
    byte[] pixels = [];
    SheetRows rows = new(Width);
    int height, changedFrom, changedTo;
    Texture? texture;

    /// <summary>
    /// What the shader needs: the distances for which 0 and 1 stand,
    /// and the width of a pixel, all in parts of the font's size.
    /// </summary>
    public static readonly Vector3 ShaderValues =
        new(DistanceField.Outside / Resolution, -DistanceField.Inside / Resolution, 1f / Resolution);

    /// <summary>How often any atlas has been cleared.</summary>
    public static int Restarts { get; private set; }

    /// <summary>A version number that changes when the atlas is cleared and all glyphs move.</summary>
    public int Edition { get; private set; }

    /// <summary>The atlas texture, with all glyphs so far uploaded.</summary>
    public Texture Texture
    {
        get
        {
            if (texture?.Height != height)
            {
                texture?.Free();
                texture = new(Width, height, TextureKind.Single);
                changedFrom = 0;
                changedTo = height;
            }
            int changedRows = changedTo - changedFrom;
            if (changedRows > 0) texture.Update(0, changedFrom, Width, changedRows, pixels.AsSpan(changedFrom * Width));
            changedFrom = height;
            changedTo = 0;
            return texture;
        }
    }

    public Glyph this[int character] => glyphs.TryGetValue(character, out var known) ? known : Draw(character);

    Glyph Draw(int character)
    {
        var (source, letter, accent) = font.Find(character);
        float lineHeight = source.Ascent + source.Descent;
        int lines = (int)MathF.Round(Resolution * DistanceField.Oversampling * lineHeight);
        int* parts = stackalloc[] { letter, accent };
        int count = accent == 0 ? 1 : 2;
        GlyphInfo* drawn;
        fixed (byte* data = source.Bytes)
            drawn = Raylib.LoadFontData(data, source.Bytes.Length, lines, parts, count, FontType.Default);
        if (drawn == null) return glyphs[character] = default;
        if (accent != 0) Accents.Add(ref drawn[0], ref drawn[1], gap: lines / 20);

        // The library counts from the top of the line; we count from the baseline.
        var picture = drawn->Image;
        float scale = lines / lineHeight;
        var glyph = picture.Data == null || picture.Width == 0 ? default
            : Add(new(picture.Data, picture.Width * picture.Height), picture.Width, picture.Height,
                drawn->OffsetX / scale, source.Ascent - drawn->OffsetY / scale, scale);
        Raylib.UnloadFontData(drawn, count);
        return glyphs[character] = glyph;
    }

    Glyph Add(ReadOnlySpan<byte> shape, int shapeWidth, int shapeHeight, float left, float top, float scale)
    {
        field.Make(shape, shapeWidth, shapeHeight);
        var (x, y) = TakeRoom(field.Width, field.Height);
        for (int row = 0; row < field.Height; row++)
            field.Pixels.AsSpan(row * field.Width, field.Width).CopyTo(pixels.AsSpan((y + row) * Width + x));
        changedFrom = Math.Min(changedFrom, y);
        changedTo = Math.Max(changedTo, y + field.Height);

        float pixel = DistanceField.Oversampling / scale, border = DistanceField.Border * pixel;
        var area = new Rect(x, y, field.Width, field.Height);
        float placeWidth = field.Width * pixel, placeHeight = field.Height * pixel;
        return new(new(left - border, top + border - placeHeight, placeWidth, placeHeight), area);
    }

    (int X, int Y) TakeRoom(int glyphWidth, int glyphHeight)
    {
        var place = rows.Take(glyphWidth, glyphHeight);
        if (rows.Bottom > LargestHeight)
        {
            Restart();
            place = rows.Take(glyphWidth, glyphHeight);
        }
        if (rows.Bottom > height)
        {
            height = Math.Max(height * 2, FirstHeight);
            Array.Resize(ref pixels, Width * height);
        }
        return place;
    }

    void Restart()
    {
        glyphs.Clear();
        Array.Clear(pixels);
        rows = new(Width);
        changedFrom = 0;
        changedTo = height;
        Edition++;
        Restarts++;
    }
}
