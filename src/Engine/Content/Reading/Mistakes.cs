using System.Collections.Concurrent;

namespace Velmora.Engine;

/// <summary>A mistake in a content file, with its position.</summary>
public readonly record struct Mistake(string File, int Line, int Column, string Text)
{
    public override string ToString() => $"{File}({Line},{Column}): {Text}";
}

/// <summary>
/// Reports mistakes in content, each once. Reading goes on after a mistake, so that all those of a file are seen
/// together; the wrong value keeps its default.
/// </summary>
public static class Mistakes
{
    /// <summary>Raised for each mistake; without a listener they go to the log.</summary>
    public static event Action<Mistake>? Found;

    /// <summary>The mistakes that were reported already: a file is often read again and again.</summary>
    static readonly ConcurrentDictionary<Mistake, bool> told = [];

    /// <summary>Lets mistakes be reported again, after other content was opened.</summary>
    internal static void Forget() => told.Clear();

    internal static void Add(Mistake mistake)
    {
        if (!told.TryAdd(mistake, true)) return;
        if (Found is null) Log.Error(mistake.ToString());
        else Found(mistake);
    }

    internal static void Add(ContentNode at, string text) => Add(at.Source, at.Start, text);

    internal static void Add(ContentSource source, int at, string text)
    {
        var (line, column) = source.Place(at);
        Add(new(source.File, line, column, text + Users(source)));
    }

    /// <summary>Reports a member that its record's class does not have.</summary>
    internal static void AddUnknown(in ContentNode.Member member, string owner, IEnumerable<string> known)
    {
        var hint = Hint(member.Name, known.Concat(member.Parameters ?? []));
        Add(member.Source, member.Start, $"{owner} has no \"{member.Name}\"{hint}");
    }

    /// <summary>Makes the exception to throw where reading can't go on.</summary>
    internal static MistakeException At(ContentNode at, string text) => new(at, text);

    /// <summary>As <see cref="At"/>, with a hint which known name was meant.</summary>
    internal static MistakeException Unknown(ContentNode at, string text, string name, IEnumerable<string> known) =>
        At(at, text + Hint(name, known));

    /// <summary>The place of a value for messages, as in "Volley.jsonc(12)".</summary>
    internal static string Where(ContentNode at) =>
        $"{Path.GetFileName(at.Source.File)}({at.Source.Place(at.Start).Line})";

    /// <summary>The users of a pattern, the nearest first: a mistake in it may be theirs.</summary>
    static string Users(ContentSource source)
    {
        var users = new List<string>();
        for (var user = source.User; user is not null; user = user.Source.User) users.Add(Where(user));
        return users.Count == 0 ? "" : $" (used by {string.Join(", by ", users)})";
    }

    /// <summary>A type's name, as authors read it in messages.</summary>
    internal static string Say(Type type) =>
        type == typeof(string) ? "text"
        : type == typeof(bool) ? "true or false"
        : type == typeof(float) || type == typeof(double) ? "number"
        : type.IsPrimitive ? "whole number"
        : type.Name;

    /// <summary>A hint for an unknown name: the most similar one, or all names when there are few.</summary>
    internal static string Hint(string wrong, IEnumerable<string> right)
    {
        var all = right.Distinct().ToArray();
        var nearest = all.MinBy(r => Distance(wrong, r));
        if (nearest is not null && Distance(wrong, nearest) <= 1 + wrong.Length / 4)
            return $". Did you mean \"{nearest}\"?";
        return all.Length is > 0 and <= 12 ? $". There are: {string.Join(", ", all.Order())}" : "";
    }

    /// <summary>Edit distance: letters to add, drop, change or swap, ignoring case.</summary>
    static int Distance(string a, string b)
    {
        var above = new int[b.Length + 1];
        var last = new int[b.Length + 1];
        var row = new int[b.Length + 1];
        for (int j = 0; j <= b.Length; j++) last[j] = j;
        for (int i = 1; i <= a.Length; i++)
        {
            row[0] = i;
            for (int j = 1; j <= b.Length; j++)
            {
                row[j] = Math.Min(Math.Min(row[j - 1], last[j]) + 1, last[j - 1] + (Same(a[i - 1], b[j - 1]) ? 0 : 1));
                bool areSwapped = i > 1 && j > 1 && Same(a[i - 1], b[j - 2]) && Same(a[i - 2], b[j - 1]);
                if (areSwapped) row[j] = Math.Min(row[j], above[j - 2] + 1);
            }
            (above, last, row) = (last, row, above);
        }
        return last[b.Length];
    }

    static bool Same(char a, char b) => char.ToLowerInvariant(a) == char.ToLowerInvariant(b);
}
