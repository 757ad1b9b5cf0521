namespace Velmora.Engine;

/// <summary>
/// Short forms of content: a record that begins with a word uses the template of that name in "Resources/Words". The
/// word's value names the field that the object is assigned to, unless the template takes it as a parameter.
/// </summary>
static class Words
{
    const string Folder = "Resources/Words/";

    public sealed record Start(string Word, string Path);

    /// <summary>The word that a record begins with; null when it begins plainly.</summary>
    public static Start? StartOf(ContentNode node)
    {
        var first = node.Members[0];
        if (first.Name is "kind" or "use" or "name" or "takes" || Placement(first.Name) is not null) return null;
        if (Bundle.Has(Folder + first.Name, "jsonc")) return new(first.Name, Folder + first.Name);
        var hint = Mistakes.Hint(first.Name, Beginnings());
        throw Mistakes.At(node, $"An object can't begin with \"{first.Name}\"{hint}");
    }

    /// <summary>
    /// Whether a text is only a start for others, who may have to
    /// fill required fields: every word, and files that say so.
    /// </summary>
    public static bool IsAbstract(string path, ContentNode text) =>
        path.StartsWith(Folder, StringComparison.OrdinalIgnoreCase) || text["abstract"] is { Text: "true" };

    static IEnumerable<string> Beginnings() =>
        Bundle.Paths(ParsedFiles.Extension)
            .Where(path => path.StartsWith(Folder, StringComparison.OrdinalIgnoreCase))
            .Select(path => path[Folder.Length..])
            .Concat(["object", "rect", "kind", "use"]);

    /// <summary>The class of placement that an object gets by beginning in this way.</summary>
    public static Type? Placement(string word) => word switch
    {
        "object" => typeof(Placement),
        "rect" => typeof(RectPlacement),
        _ => null,
    };

    /// <summary>An object's class of placement: that of what it uses, unless it asks for a derived one.</summary>
    public static Type PlacementOf(ContentNode node, Scope scope)
    {
        var best = typeof(Placement);
        foreach (var member in node.Members) Better(Placement(member.Name));
        if (StartOf(node) is { } word) Better(Used(word.Path, node));
        if (node["use"] is { } use) Better(Used(use.Text, use));
        return best;

        void Better(Type? other) { if (other is not null && other.IsAssignableTo(best)) best = other; }
        Type Used(string path, ContentNode at) =>
            scope.CircleTo(path) is { } circle
                ? throw Mistakes.At(at, $"A template can't use itself: {circle}")
                : PlacementOf(ParsedFiles.Find(path, at), new Scope(path, scope));
    }
}
