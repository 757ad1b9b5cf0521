using System.Text.RegularExpressions;

namespace Velmora.Core;

/// <summary>
/// Korean particles have one form after a final consonant and another after a vowel. Authors can't know the word that
/// is filled in before one, so they write a marker such as "(이)가", and the form is chosen here.
/// </summary>
public sealed partial class HangulJosaParser
{
    const char FirstSyllable = '가', LastSyllable = '힣';

    /// <summary>
    /// Characters below this one (Latin letters, digits, punctuation) are skipped when choosing a form.
    /// </summary>
    const char FirstThatDecides = '\u3000';

    /// <summary>How many final consonants there are (0 is none), and the number of ㄹ among them.</summary>
    const int Finals = 28, Rieul = 8;

    /// <summary>The two forms of a particle.</summary>
    /// <param name="josa1">The form after a final consonant.</param>
    /// <param name="josa2">The form after anything else.</param>
    public readonly record struct JosaPair(string josa1, string josa2);

    public IReadOnlyDictionary<string, JosaPair> JosaPattern { get; } = new Dictionary<string, JosaPair>
    {
        ["(이)가"] = new("이", "가"),
        ["(와)과"] = new("과", "와"),
        ["(을)를"] = new("을", "를"),
        ["(은)는"] = new("은", "는"),
        ["(아)야"] = new("아", "야"),
        ["(이)여"] = new("이여", "여"),
        ["(으)로"] = new("으로", "로"),
        ["(이)라"] = new("이라", "라"),
    };

    /// <summary>The text with a form in the place of each marker.</summary>
    public string Parse(string src) => src.Contains('(') ? Marker().Replace(src, match => Choose(src, match)) : src;

    string Choose(string src, Match marker)
    {
        var (josa1, josa2) = JosaPattern[marker.Value];
        if (marker.Index == 0) return josa1;
        char before = GetPrevChar(src, marker.Index - 1);
        return (marker.Value == "(으)로" ? HasJongExceptRieul(before) : HasJong(before)) ? josa1 : josa2;
    }

    /// <summary>
    /// The nearest character at or before the index that can decide a form; if there is none, the first of the text.
    /// </summary>
    public static char GetPrevChar(string? src, int iIndex)
    {
        if (src is null || iIndex < 0 || iIndex >= src.Length) return '\0';
        while (iIndex > 0 && src[iIndex] < FirstThatDecides) iIndex--;
        return src[iIndex];
    }

    public static bool HasJong(char inChar) => Final(inChar) != 0;
    public static bool HasJongExceptRieul(char inChar) => Final(inChar) is not (0 or Rieul);

    static int Final(char c) => c is >= FirstSyllable and <= LastSyllable ? (c - FirstSyllable) % Finals : 0;

    [GeneratedRegex(@"\((이\)가|와\)과|을\)를|은\)는|아\)야|이\)여|으\)로|이\)라)")]
    private static partial Regex Marker();
}
