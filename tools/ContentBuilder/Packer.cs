using System.Security.Cryptography;
using System.Text.Json;
using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>Packs each part whose files have changed, and lists the bundles for whoever brings them to the player.</summary>
static class Packer
{
    /// <summary>Raise it with the form of the bundles.</summary>
    const int Version = 1;

    sealed record Entry(string path, string checksum, long size);

    public static int PackAll(Library library)
    {
        int packed = 0;
        Parallel.ForEach(library.Parts, part =>
        {
            var files = Files(part).ToArray();
            if (Stamp.Update(Path.Combine(part.Made, "packed"), files.Select(f => f.File), Version, () => Pack(part, files))) Interlocked.Increment(ref packed);
        });
        foreach (var old in Directory.GetFiles(library.BundleFolder))
            if (Path.GetFileName(old) != "bundleInfo.txt" && !library.Bundles.Any(b => b.Packed == old)) File.Delete(old);
        WriteList(library);
        return packed;
    }

    static void Pack(Part part, (string Name, string File)[] files) =>
        Replace(part.Packed, to => Bundle.Pack(to, part.Name, files.Select(f => (f.Name, File.ReadAllBytes(f.File))).ToArray()));

    /// <summary>The programs of earlier builds may be linked to the old file, so that stays as it is.</summary>
    static void Replace(string file, Action<string> write)
    {
        write(file + ".new");
        File.Move(file + ".new", file, overwrite: true);
    }

    static IEnumerable<(string Name, string File)> Files(Part part) =>
        from top in part.Folders
        where Directory.Exists(top)
        from file in Directory.EnumerateFiles(top, "*", SearchOption.AllDirectories)
        where !IsSource(file)
        select (Path.GetRelativePath(top, file).Replace('\\', '/'), file);

    /// <summary>What only serves to make other content.</summary>
    static bool IsSource(string file) =>
        Path.GetFileName(file).StartsWith('.') || SpriteBook.IsDrawn(file) || Path.GetExtension(file) is ".glb" or ".md" || Path.GetFileName(file) == SpriteBook.Borders
        || (file.EndsWith(".json", StringComparison.Ordinal) && File.Exists(Path.ChangeExtension(file, "glb")));

    static void WriteList(Library library)
    {
        var entries = library.Bundles.AsParallel().AsOrdered()
            .Select(b => new Entry(Path.GetFileName(b.Packed), Convert.ToHexString(MD5.HashData(File.ReadAllBytes(b.Packed))), new FileInfo(b.Packed).Length)).ToArray();
        var list = JsonSerializer.Serialize(new { files = entries, dir = (string?)null, sourceType = 0 }, new JsonSerializerOptions { WriteIndented = true });
        Replace(Path.Combine(library.BundleFolder, "bundleInfo.txt"), to => File.WriteAllText(to, list));
    }
}
