using System.Numerics;
using Raylib_cs;

namespace Velmora.Engine;

/// <summary>The characters of one font that have been shown so far, drawn on demand. A full sheet starts anew at twice the size.</summary>
sealed unsafe class GlyphSheet(byte[] font, FontFile file)
{
    /// <summary>Pixels that one size takes on the sheet.</summary>
    const int Resolution = 48;
    const int FirstSide = 1024, LargestSide = 4096;

    static readonly DistanceField field = new();

    readonly Dictionary<int, Glyph> glyphs = [];
    byte[] pixels = [];
    int side, rowTop, rowHeight, x, changedFrom, changedTo;
    Texture? texture;

    /// <summary>What the shader needs to read it: the distances that 0 and 1 stand for, and the width of a pixel, all in sizes.</summary>
    public static readonly Vector3 ShaderValues = new(DistanceField.Outside / Resolution, -DistanceField.Inside / Resolution, 1f / Resolution);

    /// <summary>How often any sheet has begun anew.</summary>
    public static int Resets { get; private set; }

    /// <summary>Grows when all characters have got new places on the sheet.</summary>
    public int Edition { get; private set; }

    /// <summary>With everything that was asked for.</summary>
    public Texture Texture
    {
        get
        {
            texture ??= new(side, side, TextureKind.Single);
            if (changedTo > changedFrom) texture.Update(0, changedFrom, side, changedTo - changedFrom, pixels.AsSpan(changedFrom * side));
            (changedFrom, changedTo) = (side, 0);
            return texture;
        }
    }

    public Glyph this[int character] => glyphs.TryGetValue(character, out var known) ? known : Draw(character);

    Glyph Draw(int character)
    {
        if (side == 0) Begin(FirstSide);
        float height = file.Ascent + file.Descent;
        int lines = (int)MathF.Round(Resolution * DistanceField.Oversampling * height);
        GlyphInfo* drawn;
        fixed (byte* data = font) drawn = Raylib.LoadFontData(data, font.Length, lines, &character, 1, FontType.Default);
        if (drawn == null) return glyphs[character] = default;

        // The library counts from the top of the line; we count from the baseline.
        var picture = drawn->Image;
        float scale = lines / height;
        var glyph = picture.Data == null || picture.Width == 0 ? default
            : Add(new(picture.Data, picture.Width * picture.Height), picture.Width, picture.Height,
                drawn->OffsetX / scale, file.Ascent - drawn->OffsetY / scale, scale);
        Raylib.UnloadFontData(drawn, 1);
        return glyphs[character] = glyph;
    }

    Glyph Add(ReadOnlySpan<byte> shape, int width, int height, float left, float top, float scale)
    {
        field.Make(shape, width, height);
        FindRoom(field.Width, field.Height);
        for (int row = 0; row < field.Height; row++)
            field.Pixels.AsSpan(row * field.Width, field.Width).CopyTo(pixels.AsSpan((rowTop + row) * side + x));
        changedFrom = Math.Min(changedFrom, rowTop);
        changedTo = Math.Max(changedTo, rowTop + field.Height);

        float pixel = DistanceField.Oversampling / scale, border = DistanceField.Border * pixel;
        var place = new Rect(left - border, top + border - field.Height * pixel, field.Width * pixel, field.Height * pixel);
        var area = new Rect((float)x / side, (float)rowTop / side, (float)field.Width / side, (float)field.Height / side);
        x += field.Width + 1;
        return new(place, area);
    }

    void FindRoom(int width, int height)
    {
        if (x + width > side) (x, rowTop, rowHeight) = (0, rowTop + rowHeight + 1, 0);
        rowHeight = Math.Max(rowHeight, height);
        if (rowTop + rowHeight > side) Begin(Math.Min(side * 2, LargestSide));
        rowHeight = Math.Max(rowHeight, height);
    }

    void Begin(int newSide)
    {
        glyphs.Clear();
        texture?.Free();
        texture = null;
        side = newSide;
        pixels = new byte[side * side];
        (x, rowTop, rowHeight, changedFrom, changedTo) = (0, 0, 0, side, 0);
        Edition++;
        Resets++;
    }
}
