namespace Velmora.Engine;

/// <summary>Cache of parsed content files: templates and words are used again and again.</summary>
static class ParsedFiles
{
    public const string Extension = "jsonc";

    sealed class Cache
    {
        public readonly Dictionary<string, ContentNode?> Parsed = new(StringComparer.OrdinalIgnoreCase);
        public readonly Dictionary<string, ContentNode?> Expanded = new(StringComparer.OrdinalIgnoreCase);
    }

    static readonly Cache kept = new();
    static Cache passing = new();

    static Cache CacheOf(ContentFile file) => KeptFiles.Keeps(file) ? kept : passing;

    /// <summary>The text at a path that is named in another one.</summary>
    public static ContentNode Find(string path, ContentNode at)
    {
        if (Bundle.Find(path, Extension) is { } file)
            return Parse(file) ?? throw Mistakes.At(at, $"\"{path}\" can't be read");
        var hint = Mistakes.Hint(path, Bundle.Paths(Extension));
        throw Mistakes.At(at, $"There is no template or pattern \"{path}\"{hint}");
    }

    /// <summary>
    /// Reads a file and puts its patterns in. Null when nothing can be made of it; its mistakes are reported once.
    /// </summary>
    public static ContentNode? Parse(ContentFile file)
    {
        var path = file.Path;
        var expanded = CacheOf(file).Expanded;
        if (expanded.TryGetValue(path, out var known)) return known;
        return expanded[path] = AsWritten(file) is { } text ? Expansion.Of(text, path) : null;
    }

    public static ContentNode? AsWritten(ContentFile file)
    {
        var path = file.Path;
        var parsed = CacheOf(file).Parsed;
        if (parsed.TryGetValue(path, out var known)) return known;
        var root = file.Read() is { } bytes ? new ContentSource(file.Description, bytes).Parse() : null;
        if (root is { Kind: not NodeKind.Record } or { Members.Count: 0 })
        {
            Mistakes.Add(root, "A file holds one record { … }, and its first member tells what it is");
            root = null;
        }
        return parsed[path] = root;
    }

    /// <summary>Empties the cache. That is safe while another thread reads: it parses anew what it needs.</summary>
    public static void Forget() => passing = new();
}
