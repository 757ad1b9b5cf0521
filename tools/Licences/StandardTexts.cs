using System.Text.RegularExpressions;

namespace Velmora.Licences;

/// <summary>
/// The texts of licences that packages only name. They stand word for word in what other packages bring, and are cut
/// out there.
/// </summary>
static class StandardTexts
{
    /// <summary>The first and the last words of each text.</summary>
    static readonly Dictionary<string, (string First, string Last)> bounds = new()
    {
        ["Apache-2.0"] = ("TERMS AND CONDITIONS FOR USE, REPRODUCTION,", "END OF TERMS AND CONDITIONS"),
        ["MIT"] = ("Permission is hereby granted, free of charge,", "OR OTHER DEALINGS IN THE SOFTWARE."),
        ["Zlib"] = ("This software is provided 'as-is',", "removed or altered from any source distribution."),
    };

    /// <summary>The text of a licence; null when none of the others holds it.</summary>
    public static string? Find(string licence, IEnumerable<string> others)
    {
        if (!bounds.TryGetValue(licence, out var words)) return null;
        var whole = new Regex($"{Anywhere(words.First)}.*?{Anywhere(words.Last)}", RegexOptions.Singleline);
        return others.Select(text => whole.Match(text)).FirstOrDefault(match => match.Success)?.Value;
    }

    /// <summary>Each text breaks its lines elsewhere.</summary>
    static string Anywhere(string words) => string.Join(@"\s+", words.Split(' ').Select(Regex.Escape));
}
