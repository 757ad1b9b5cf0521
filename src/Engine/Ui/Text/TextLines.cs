namespace Velmora.Engine;

/// <summary>A line of a text: its letters, and their length together, as a factor of the font's size.</summary>
readonly record struct TextLine(int First, int Count, float Width);

/// <summary>Word wrap. All lengths are in font sizes.</summary>
static class TextLines
{
    /// <summary>
    /// The part of the font's size by which a line may be too long, so
    /// that rounding does not break a text of exactly its preferred width.
    /// </summary>
    const float Tolerance = 0.001f;

    /// <param name="room">The longest that a line may be; infinite = no wrapping.</param>
    /// <returns>Whether all words fit: none had to be broken inside.</returns>
    public static bool Break(ReadOnlySpan<Letter> letters, float room, List<TextLine> into)
    {
        into.Clear();
        bool wordsFit = true;
        int first = 0;
        while (true)
        {
            int end = FindEnd(letters, first, room, out int next, ref wordsFit);
            into.Add(Measure(letters, first, end));
            if (next < 0) return wordsFit;
            first = next;
        }
    }

    /// <param name="next">The letter with which the next line begins; −1 after the last.</param>
    static int FindEnd(ReadOnlySpan<Letter> letters, int first, float room, out int next, ref bool wordsFit)
    {
        float width = 0;
        int wordStart = -1;
        for (int i = first; i < letters.Length; i++)
        {
            var letter = letters[i];
            if (letter.EndsLine) { next = i + 1; return i; }
            if (i > first && MayBeginLine(letters[i - 1], letter)) wordStart = i;
            width += letter.Advance;
            if (width <= room + Tolerance || letter.IsSpace || i == first) continue;
            if (wordStart < 0) wordsFit = false;
            next = wordStart < 0 ? i : wordStart;
            return next;
        }
        next = -1;
        return letters.Length;
    }

    /// <summary>
    /// Whether a line may begin with this letter. Lines break between
    /// words, also in Hangul; between Chinese characters and kana anywhere.
    /// </summary>
    static bool MayBeginLine(in Letter before, in Letter letter)
    {
        if (letter.IsSpace) return false;
        if (before.IsSpace) return true;
        if (before.Character == '-') return letter.Character is < '0' or > '9';      // "1-2" and "-5" stay whole
        return PartsFreely(before.Character) && PartsFreely(letter.Character);
    }

    static bool PartsFreely(int character) => character is >= 0x3040 and <= 0x30FF or >= 0x4E00 and <= 0x9FFF;

    /// <summary>Measures a line. Spaces at its end take no room.</summary>
    static TextLine Measure(ReadOnlySpan<Letter> letters, int first, int end)
    {
        while (end > first && letters[end - 1].IsSpace) end--;
        float width = 0;
        foreach (var letter in letters[first..end]) width += letter.Advance;
        return new(first, end - first, width);
    }
}
