using System.Globalization;
using System.Text;

namespace Velmora.Server;

/// <summary>
/// Knows the characters that all players can read. With others, a name could look like another player's, or like none.
/// </summary>
static class VisibleText
{
    /// <summary>The characters of the game's typeface, and of all Korean ones, which lack most others.</summary>
    static readonly Encoding korean = CodePagesEncodingProvider.Instance.GetEncoding(949)!;

    /// <summary>Signs of keyboards and of Japanese that the typeface has too, though not all Korean ones.</summary>
    const string AlsoReadable = "¢£¥₩©«»•・ー〜";

    /// <summary>
    /// The filler for missing parts of a syllable, which counts as a letter but is blank; the box that stands for what
    /// can't be shown; and the signs for ohm and ångström, which look like letters.
    /// </summary>
    const string Misleading = "\u3164□\u2126\u212B";

    public static bool HasOnlyVisible(string text) =>
        text.All(c => Accents.PartsOf(c) is not null || AlsoReadable.Contains(c) || IsKorean(c) && !IsMisleading(c));

    static bool IsKorean(char character)
    {
        var text = character.ToString();
        return korean.GetString(korean.GetBytes(text)) == text;
    }

    /// <summary>Some Hanja are there once for each reading.</summary>
    static bool IsMisleading(char character) =>
        Misleading.Contains(character) || character is >= '\uF900' and <= '\uFAFF'
        || char.GetUnicodeCategory(character) is UnicodeCategory.SpaceSeparator or UnicodeCategory.Control
            or UnicodeCategory.Format or UnicodeCategory.PrivateUse;
}
