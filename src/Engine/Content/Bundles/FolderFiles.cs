/*
 * Lists the files of the folders once, when it is built, and maps each relative path to its place
 * on disk. Later reads go to the disk through that map, so they see changed contents but no added
 * files.
 */
namespace Velmora.Engine;

/// <summary>Unpacked files in source folders. When several folders have the same file, the first one wins.</summary>
sealed class FolderFiles : FileSet
{
    readonly SortedDictionary<string, (string Name, string Place)> places = new(StringComparer.OrdinalIgnoreCase);

    public FolderFiles(params ReadOnlySpan<string> folders)
    {
        foreach (var folder in folders)
            if (Directory.Exists(folder))
                foreach (var place in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                {
                    var name = Path.GetRelativePath(folder, place).Replace('\\', '/');
                    // TryAdd keeps the entry of the earlier folder, so the order of the folders
                    // decides. Only the file's own name is tested for a leading dot, not its
                    // folders.
                    if (!Path.GetFileName(name).StartsWith('.')) places.TryAdd(name, (name, place));
                }
    }

    public override IEnumerable<string> Names => places.Values.Select(p => p.Name);
    public override string? Find(string name) => places.TryGetValue(name, out var file) ? file.Name : null;
    public override byte[] Read(string name) => File.ReadAllBytes(places[name].Place);

    public override void Read(string name, int start, Span<byte> into)
    {
        using var file = File.OpenRead(places[name].Place);
        file.Position = start;
        // Throws when the file ends before the span is full.
        file.ReadExactly(into);
    }

    public override string Describe(string name) => places[name].Place;
}
