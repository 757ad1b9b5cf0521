using System.Collections.Immutable;
using System.Text.RegularExpressions;

namespace Velmora.Engine;

/// <summary>The values that "$name" and "$(formula)" can name at one place.</summary>
/// <param name="Patterns">The paths of the patterns around that place, outermost first.</param>
sealed partial record Parameters(ImmutableDictionary<string, ContentNode> Values, ImmutableList<string> Patterns)
{
    public const char Mark = '$';

    /// <summary>
    /// The parameter that is known everywhere: the name of the file that is being read, for keys and guids.
    /// </summary>
    const string File = "file";

    public static Parameters OfFile(ContentNode file, string path) =>
        new Parameters([], []).With(File, file.WithText(path[(path.LastIndexOf('/') + 1)..]));

    public Parameters With(string name, ContentNode value) => this with { Values = Values.SetItem(name, value) };

    /// <summary>The parameters inside a pattern. It sees only those values of its user that it is given.</summary>
    public Parameters Enter(Pattern pattern, ContentNode user)
    {
        var way = Patterns.Add(pattern.Path);
        if (Patterns.Contains(pattern.Path))
            throw Mistakes.At(user, $"A pattern can't use itself: {string.Join(" > ", way)}");
        return new Parameters([], way).With(File, Values[File]);
    }

    public ContentNode Find(string name, ContentNode at) => Values.GetValueOrDefault(name)
        ?? throw Mistakes.At(at, $"There is no parameter \"{name}\" here{Mistakes.Hint(name, Values.Keys)}");

    /// <summary>
    /// Puts the values into a text. A lone placeholder becomes its
    /// value, of any form; in a longer text values are spelled out.
    /// </summary>
    public ContentNode PutInto(ContentNode text)
    {
        if (!text.Text.Contains(Mark)) return text;
        var first = Placeholder().Match(text.Text);
        if (first.Length == text.Text.Length) return ValueOf(first, text);
        return text.WithText(Placeholder().Replace(text.Text, match => Spell(ValueOf(match, text), match, text)));
    }

    ContentNode ValueOf(Match placeholder, ContentNode text) =>
        placeholder.Value == "$$" ? text.WithText("$") : Formula.Evaluate(placeholder.Value[1..], this, text);

    static string Spell(ContentNode value, Match placeholder, ContentNode text) =>
        value.Kind is NodeKind.Text or NodeKind.Number or NodeKind.Truth
            ? value.Text
            : throw Mistakes.At(text, $"{placeholder.Value} is {value}, which can't be part of a text");

    // Finds placeholders: "$$", "$name", "$(…)" up to its matching
    // bracket, or "$(" and the rest when that is never closed.
    [GeneratedRegex(@"\$(\$|[A-Za-z]\w*|\((?:[^()]|(?<open>\()|(?<-open>\)))*(?(open)(?!))\)|\(.*)")]
    private static partial Regex Placeholder();
}
