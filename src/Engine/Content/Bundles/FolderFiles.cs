namespace Velmora.Engine;

/// <summary>Files as they lie in folders: what authors work with. Later folders fill up what earlier ones don't have.</summary>
sealed class FolderFiles : FileSet
{
    readonly Dictionary<string, string> places = new(StringComparer.OrdinalIgnoreCase);
    readonly List<string> names = [];

    public FolderFiles(params ReadOnlySpan<string> folders)
    {
        foreach (var folder in folders)
            if (Directory.Exists(folder))
                foreach (var place in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                {
                    var name = Path.GetRelativePath(folder, place).Replace('\\', '/');
                    if (places.TryAdd(name, place)) names.Add(name);
                }
        names.Sort(StringComparer.Ordinal);
    }

    public override IEnumerable<string> Names => names;
    public override string? Find(string name) => places.ContainsKey(name) ? names[names.FindIndex(n => n.Equals(name, StringComparison.OrdinalIgnoreCase))] : null;
    public override byte[] Read(string name) => File.ReadAllBytes(places[name]);
    public override string Describe(string name) => places[name];
}
