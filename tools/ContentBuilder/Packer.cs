using System.Security.Cryptography;
using System.Text.Json;
using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>
/// Packs each part whose files have changed, and lists the bundles for whoever brings them to the player.
/// </summary>
static class Packer
{
    /// <summary>The version of the bundles' form. Raise it when that changes, so that all are packed anew.</summary>
    const int Version = 2;

    static readonly HashSet<string> extensions = [.. Bundle.Extensions];

    sealed record Entry(string path, string checksum, long size, string? build);

    /// <param name="build">The build's name; null for what another program adds.</param>
    public static int PackAll(Library library, string? build)
    {
        int packed = 0;
        Parallel.ForEach(library.Parts, part =>
        {
            // In a fixed order everybody makes the same bundle of the same files.
            var files = Files(part).OrderBy(f => f.Name, StringComparer.Ordinal).ToArray();
            var stamped = Path.Combine(part.Made, "packed");
            if (Stamp.Update(stamped, files.Select(f => f.File), Version, () => Pack(part, files)))
                Interlocked.Increment(ref packed);
        });
        RemoveOld(library);
        WriteList(library, build);
        return packed;
    }

    static void RemoveOld(Library library)
    {
        var current = library.Bundles.Select(bundle => bundle.Packed).Append(library.BundleList);
        foreach (var old in Directory.GetFiles(library.BundleFolder).Except(current)) File.Delete(old);
    }

    static void Pack(Part part, (string Name, string File)[] files)
    {
        var content = files.Select(f => (f.Name, File.ReadAllBytes(f.File))).ToArray();
        Replace(part.Packed, to => Bundle.Pack(to, part.Name, content));
    }

    /// <summary>
    /// Replaces a file by a new one. The programs of earlier builds
    /// may be linked to the old file, so that stays as it is.
    /// </summary>
    public static void Replace(string file, Action<string> write)
    {
        write(file + ".new");
        File.Move(file + ".new", file, overwrite: true);
    }

    /// <summary>All files of a bundle, with their names in it.</summary>
    public static IEnumerable<(string Name, string File)> Files(Part part) =>
        from top in part.Folders
        where Directory.Exists(top)
        from file in Directory.EnumerateFiles(top, "*", SearchOption.AllDirectories)
        where !StaysOutside(file)
        select (Path.GetRelativePath(top, file).Replace('\\', '/'), file);

    /// <summary>
    /// Whether a file is not packed itself: it only serves to make other content, or is a note or an editor's backup.
    /// </summary>
    static bool StaysOutside(string file) =>
        !extensions.Contains(Path.GetExtension(file).TrimStart('.'))
        || Path.GetFileName(file) is ['.', ..] or SpriteBook.Borders
        || SpriteBook.IsDrawn(file)
        || IsNoteOfModel(file);

    static bool IsNoteOfModel(string file) =>
        Path.GetExtension(file) == ".json" && File.Exists(Path.ChangeExtension(file, "glb"));

    static void WriteList(Library library, string? build)
    {
        var entries = library.Bundles.AsParallel().AsOrdered().Select(bundle => Describe(bundle, build)).ToArray();
        var list = new { files = entries, dir = (string?)null, sourceType = 0 };
        var text = JsonSerializer.Serialize(list, new JsonSerializerOptions { WriteIndented = true });
        Replace(library.BundleList, to => File.WriteAllText(to, text));
    }

    static Entry Describe(Part bundle, string? build)
    {
        var content = File.ReadAllBytes(bundle.Packed);
        return new(Path.GetFileName(bundle.Packed), Convert.ToHexString(MD5.HashData(content)), content.Length, build);
    }
}
