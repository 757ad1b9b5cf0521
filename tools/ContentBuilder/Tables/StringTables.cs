/*
 * Loads the tab-separated texts of each language folder and compares them by key. The constructor
 * reads all of them into one dictionary for each language, and the other methods only query these.
 * Check sends each entry through FindMistakes, which looks at the text itself and then at the same
 * key in the other languages.
 */
using System.Text.RegularExpressions;
using Velmora.Engine;

namespace Velmora.ContentBuilder.Tables;

/// <summary>The string tables of every language, and whether they fit each other.</summary>
sealed partial class StringTables
{
    sealed record Entry(string File, int Line, string Text);

    /// <summary>
    /// Goes from language to key to entry; a language is called what its folder is called.
    /// </summary>
    readonly Dictionary<string, Dictionary<string, Entry>> languages;
    readonly Letters letters;

    /// <param name="folder">The folder that holds a folder for each language.</param>
    public StringTables(string folder, Letters letters)
    {
        languages = Directory.GetDirectories(folder).ToDictionary(f => Path.GetFileName(f), Read);
        this.letters = letters;
    }

    public IEnumerable<string> Languages => languages.Keys;

    static Dictionary<string, Entry> Read(string folder)
    {
        var entries = new Dictionary<string, Entry>();
        // A line counts if it has a tab and a key before it; other lines are skipped, and columns
        // after the second are ignored. When a key comes twice in a language, the one read last
        // wins.
        foreach (var file in Directory.GetFiles(folder, "*.txt"))
            foreach (var (no, line) in File.ReadLines(file).Index())
                if (line.Split('\t') is [var key and not "", var text, ..]) entries[key] = new(file, no + 1, text);
        return entries;
    }

    /// <summary>The languages that lack a text.</summary>
    public IEnumerable<string> Without(string key) =>
        from language in languages
        where !language.Value.ContainsKey(key)
        select language.Key;

    /// <summary>The longest text for a key, measured in Latin letters.</summary>
    public int WidthOf(string key) =>
        languages.Values.Max(entries => entries.TryGetValue(key, out var entry) ? WidthOfText(entry.Text) : 0);

    /// <summary>The width of a text in Latin letters. Korean ones are nearly twice as wide.</summary>
    static int WidthOfText(string text) => (int)text.Sum(letter => letter >= 0x1100 ? 1.8 : 1);

    public void Check(Action<Mistake> tell)
    {
        foreach (var (language, entries) in languages)
            foreach (var (key, entry) in entries)
                foreach (var mistake in FindMistakes(key, entry))
                    tell(new(entry.File, entry.Line, 1, $"\"{key}\" ({language}): {mistake}"));
    }

    IEnumerable<string> FindMistakes(string key, Entry entry)
    {
        if (entry.Text == "") yield return "there is no text";
        // This is told at each entry that has the key: one found in two of three languages gives
        // two mistakes, both naming the third.
        foreach (var language in Without(key)) yield return $"there is no text in {language}";
        if (letters.FindMissing(entry.Text) is { } letter) yield return $"the typeface has no \"{letter}\"";

        var places = PlacesIn(entry.Text);
        if (places.Count == 0 && Particle().IsMatch(entry.Text))
            yield return "a particle is only chosen where the game fills something in; write the right one";

        // The entry's own language takes part too, but finds nothing. If this text has {0} and
        // another has {0} and {1}, then {1} is told here, while the other entry lacks nothing. For
        // each language only the first missing place is told.
        foreach (var (language, others) in languages)
        {
            // Without has already told of this language above.
            if (!others.TryGetValue(key, out var other)) continue;
            if (PlacesIn(other.Text).Except(places).FirstOrDefault() is { } missing)
                yield return $"{missing} is missing, {language} has it";
        }
    }

    /// <summary>
    /// As a set, it ignores order and repetition, so translations may move a place or use it twice.
    /// </summary>
    static HashSet<string> PlacesIn(string text) => [.. Place().Matches(text).Select(match => match.Value)];

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Place();

    /// <summary>
    /// Finds a particle in brackets with a Korean syllable right after it, as in (을)를 or (이)가.
    /// </summary>
    [GeneratedRegex(@"\((이|와|을|은|아|으)\)[가-힣]")]
    private static partial Regex Particle();
}
