using System.Text.RegularExpressions;

namespace Velmora.Core;

/// <summary>
/// Puts other texts in the place of tokens such as "[@Skill:12]". The game defines no keywords yet, so all texts stay
/// as they are.
/// </summary>
public sealed class KeywordReplacer
{
    /// <param name="m_keyPattern">The key of the text that replaces the token, with {0} for the token's number.</param>
    public sealed record KeywordDef(string m_keyword, string m_keyPattern);

    public List<KeywordDef> keywords { get; } = [];

    Regex? tokens;

    public string Replace(string input)
    {
        if (keywords.Count == 0) return input;
        tokens ??= new(
            string.Join('|', keywords.Select(k => $@"(\[@{k.m_keyword}:(?<{k.m_keyword}>\d+)\])")),
            RegexOptions.Compiled);
        return tokens.Replace(input, match =>
            {
                if (keywords.Find(k => match.Groups[k.m_keyword].Success) is not { } found) return "";
                var key = string.Format(found.m_keyPattern, match.Groups[found.m_keyword].Value);
                return StringManager.Instance.GetString(key);
            });
    }
}
