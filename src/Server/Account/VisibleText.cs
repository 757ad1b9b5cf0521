using System.Globalization;
using System.Text;

namespace Velmora.Server;

/// <summary>
/// Finds characters that nobody can see. With them, a name could look like another player's, or like none.
/// </summary>
static class VisibleText
{
    /// <summary>Characters that count as letters, marks or symbols, although nothing is drawn for them.</summary>
    static readonly (int First, int Last)[] blanks =
    [
        (0x034F, 0x034F),       // the joiner of combining marks
        (0x115F, 0x1160), (0x3164, 0x3164), (0xFFA0, 0xFFA0),       // fillers for missing parts of Korean syllables
        (0x17B4, 0x17B5),       // Khmer vowels that are heard but not written
        (0x180B, 0x180F), (0xFE00, 0xFE0F), (0xE0100, 0xE01EF),     // selectors of a letter's variants
        (0x2800, 0x2800),       // the Braille letter without dots
        (0xFFFC, 0xFFFD),       // what stands for an object, and for what could not be read
        (0x1D159, 0x1D159),     // a note without a head
    ];

    public static bool HasOnlyVisible(string text)
    {
        foreach (var character in text.EnumerateRunes())
            if (!IsVisible(character)) return false;
        return true;
    }

    static bool IsVisible(Rune character) => Rune.GetUnicodeCategory(character) switch
    {
        UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.Surrogate => false,
        UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned => false,
        UnicodeCategory.SpaceSeparator or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator => false,
        _ => !Array.Exists(blanks, blank => character.Value >= blank.First && character.Value <= blank.Last),
    };
}
