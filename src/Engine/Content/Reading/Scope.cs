namespace Velmora.Engine;

/// <summary>
/// A file that is being read: where its references are looked up, and whose fields its names fill.
/// User is the scope of the file that uses it.
/// </summary>
sealed record Scope(string Path, Scope? User)
{
    /// <summary>The template's top object, or all top objects of a scene.</summary>
    public List<SceneObject> Roots { get; init; } = [];

    /// <summary>The nearest component that the text calls "kind".</summary>
    public Component? Owner { get; init; }

    /// <summary>The inline assets of the outermost file.</summary>
    public InlineAssets Inline { get; } = User?.Inline ?? new(Path);

    /// <summary>The chain of files, if using this path would be circular; null if not.</summary>
    public string? CircleTo(string path)
    {
        var way = path;
        for (var s = this; s is not null; s = s.User)
        {
            way = $"{s.Path} > {way}";
            if (s.Path.Equals(path, StringComparison.OrdinalIgnoreCase)) return way;
        }
        return null;
    }

    /// <summary>Finds an object by its path from the top, or by the end of its path when only one has it.</summary>
    public SceneObject Find(string path, ContentNode at)
    {
        if (path == "" && Roots.Count == 1) return Roots[0];
        var found = new List<SceneObject>();
        foreach (var root in Roots)
        {
            if (root.Find(path) is { } exact) return exact;
            if (root.Name == path) return root;
            bool beginsAtRoot = path.StartsWith(root.Name + "/", StringComparison.Ordinal);
            if (beginsAtRoot && root.Find(path.AsSpan(root.Name.Length + 1)) is { } below) return below;
            Search(root, path, found);
        }
        return found.Count switch
        {
            1 => found[0],
            0 => throw Mistakes.At(at, $"There is no object \"{path}\" here{Mistakes.Hint(path, Names())}"),
            _ => throw Mistakes.At(at, $"{found.Count} objects are called \"{path}\": "
                + $"write more of the path, as in \"#{found[0].Parent!.Name}/{path}\""),
        };
    }

    static void Search(SceneObject above, string path, List<SceneObject> found)
    {
        foreach (var child in above)
        {
            if (child.Find(path) is { } one) found.Add(one);
            Search(child, path, found);
        }
    }

    IEnumerable<string> Names() =>
        Roots.SelectMany(r => r.GetAllBelow<Placement>(inactiveToo: true)).Select(p => p.Name);
}
