using Raylib_cs;

namespace Velmora.Engine;

/// <summary>
/// Makes accented letters of what Korean fonts have: the plain letter, and the accent as a sign of its own.
/// </summary>
public static unsafe class Accents
{
    /// <summary>In these fonts it is a sign for itself, and twice as large as an accent.</summary>
    const char Circumflex = '^';

    /// <summary>For each accent the letters that carry it, and below them what these are without it.</summary>
    static readonly (char Accent, string Letters, string Plain)[] known =
    [
        ('`', "ÀÈÌÒÙàèìòù",
              "AEIOUaeıou"),
        ('´', "ÁĆÉÍĹŃÓŔŚÚÝŹáćéíĺńóŕśúýź",
              "ACEILNORSUYZaceılnorsuyz"),
        (Circumflex, "ÂĈÊĜĤÎĴÔŜÛŴŶâĉêĝîôŝûŵŷ",
                     "ACEGHIJOSUWYacegıosuwy"),
        ('˜', "ÃĨÑÕŨãĩñõũ",
              "AINOUaınou"),
        ('¨', "ÄËÏÖÜŸäëïöüÿ",
              "AEIOUYaeıouy"),
        ('˚', "ÅŮåů",
              "AUau"),
        ('ˇ', "ČĎĚĽŇŘŠŤŽčďěľňřšťž",
              "CDELNRSTZcdelnrstz"),
        ('˘', "ĂĔĞĬŎŬăĕğĭŏŭ",
              "AEGIOUaegıou"),
        ('˙', "ĊĖĠİŻċėġż",
              "CEGIZcegz"),
        ('˝', "ŐŰőű",
              "OUou"),
        ('-', "ĀĒĪŌŪāēīōū",
              "AEIOUaeıou"),
        (',', "ĢĶĻŅȘȚķļņșț",
              "GKLNSTklnst"),
        ('¸', "ÇŞŢçşţ",
              "CSTcst"),
        ('˛', "ĄĘĮŲąęįų",
              "AEIUaeiu"),
    ];

    /// <summary>The plain letter and the accent of which a letter consists; null when it has none.</summary>
    public static (char Letter, char Accent)? PartsOf(int character)
    {
        if (character > char.MaxValue) return null;
        foreach (var (accent, letters, plain) in known)
            if (letters.IndexOf((char)character) is >= 0 and var i) return (plain[i], accent);
        return null;
    }

    /// <summary>Draws the accent into the letter's picture: above it, below it, or hanging from it.</summary>
    /// <param name="gap">The pixels between a letter and an accent that does not touch it.</param>
    internal static void Add(ref GlyphInfo letter, ref GlyphInfo accent, int gap)
    {
        if (accent.Value == Circumflex)
            Raylib.ImageResize(ref accent.Image, accent.Image.Width * 2 / 3, accent.Image.Height / 2);
        int width = accent.Image.Width, height = accent.Image.Height;
        int x = (letter.Image.Width - width) / 2;
        int y = accent.Value switch
        {
            '¸' or '˛' => accent.OffsetY - letter.OffsetY,
            ',' => letter.Image.Height + gap,
            _ => -gap - height,
        };

        int left = Math.Min(x, 0), right = Math.Max(x + width, letter.Image.Width);
        int top = Math.Min(y, 0), bottom = Math.Max(y + height, letter.Image.Height);
        Raylib.ImageResizeCanvas(ref letter.Image, right - left, bottom - top, -left, -top, Color.Black);
        letter.OffsetX += left;
        letter.OffsetY += top;

        byte* from = (byte*)accent.Image.Data, to = (byte*)letter.Image.Data;
        for (int row = 0; row < height; row++)
            for (int column = 0; column < width; column++, from++)
            {
                int at = (y - top + row) * letter.Image.Width + x - left + column;
                to[at] = Math.Max(to[at], *from);
            }
    }
}
