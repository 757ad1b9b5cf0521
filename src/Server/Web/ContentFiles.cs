using System.Globalization;

namespace Velmora.Server;

/// <summary>Serves the content bundles for download. Only files named in the bundle list are served.</summary>
/// <param name="folder">The folder of the bundles and their list.</param>
/// <param name="address">The base URL for clients.</param>
public sealed class ContentFiles(string folder, string address)
{
    const string List = "bundleInfo.txt", Bundles = "/bundles/";

    /// <summary>The file that tells clients where their bundles are. Other versions could not read these.</summary>
    static string VersionFile => $"/Android_{Application.Version}.txt";

    /// <summary>What to send: a text, or a part of a file.</summary>
    /// <param name="Size">Of the whole file.</param>
    public readonly record struct Reply(
        int Status, string Text = "", string File = "", long Start = 0, long Length = 0, long Size = 0)
    {
        /// <summary>The same as a whole answer, for a client inside this program.</summary>
        public WebAnswer ToAnswer()
        {
            if (File == "") return new(Status, Text);
            using var file = System.IO.File.OpenRead(File);
            file.Seek(Start, SeekOrigin.Begin);
            var part = new byte[Length];
            file.ReadExactly(part);
            return new(Status, part);
        }
    }

    public string Address => address;

    readonly HashSet<string> files =
        [List, .. CDNFiles.Parse(File.ReadAllText(Path.Combine(folder, List)), List).files.Select(f => f.path)];

    /// <param name="path">Relative to the base URL.</param>
    /// <param name="range">As in "bytes=100-200"; null = the whole file.</param>
    public Reply Answer(string path, string? range)
    {
        if (path == VersionFile) return new(200, address + Bundles.TrimEnd('/'));
        if (!path.StartsWith(Bundles, StringComparison.Ordinal) || !files.Contains(path[Bundles.Length..]))
            return new(404);
        return PartOf(Path.Combine(folder, path[Bundles.Length..]), range);
    }

    /// <param name="range">As in "bytes=100-200"; null = the whole file.</param>
    public static Reply PartOf(string file, string? range)
    {
        long size = new FileInfo(file).Length;
        if (range is null) return new(200, File: file, Length: size, Size: size);

        // Clients may name an end beyond the end of the file.
        long last = Math.Min(EndOf(range) ?? size, size - 1);
        if (StartOf(range) is not { } start || start > last) return new(416, Size: size);
        return new(206, File: file, Start: start, Length: last - start + 1, Size: size);
    }

    static long? StartOf(string range) => Bound(range, 0);
    static long? EndOf(string range) => Bound(range, 1);

    static long? Bound(string range, int which) =>
        range.StartsWith("bytes=", StringComparison.Ordinal)
        && range["bytes=".Length..].Split('-') is { Length: 2 } bounds
        && long.TryParse(bounds[which], NumberStyles.None, CultureInfo.InvariantCulture, out long at) ? at : null;
}
