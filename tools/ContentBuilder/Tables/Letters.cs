using SkiaSharp;

namespace Velmora.ContentBuilder.Tables;

/// <summary>The letters that the interface's typeface has. Any other would be shown as an empty box.</summary>
sealed class Letters(Part package)
{
    readonly SKFont? typeface =
        SKTypeface.FromFile(Path.Combine(package.Made, "UI", "Fonts", "NanumSquareRoundB.ttf"))?.ToFont();

    readonly Dictionary<int, bool> known = [];

    /// <summary>
    /// The first letter that is missing in the text; null when all are there, or where no typeface is installed.
    /// </summary>
    public string? FindMissing(string text)
    {
        if (typeface is null) return null;
        foreach (var letter in text.EnumerateRunes())
            if (!Has(letter.Value)) return letter.ToString();
        return null;
    }

    bool Has(int letter)
    {
        if (!known.TryGetValue(letter, out bool isThere))
            known[letter] = isThere = letter < ' ' || typeface!.GetGlyph(letter) != 0;
        return isThere;
    }
}
