using System.Text;

namespace Velmora.Server;

/// <summary>The content that the server reads, without the engine: tables, server.json and error texts.</summary>
public sealed class ServerFiles
{
    const string Tables = "exampleproject_data", Texts = "exampleproject_localization", Own = "server.json",
        KeyOfTexts = "Server:";

    readonly Dictionary<string, byte[]> files = new(StringComparer.OrdinalIgnoreCase);

    ServerFiles() { }

    /// <summary>Reads the packed bundles of a built program.</summary>
    public static ServerFiles OfProgram(string folder)
    {
        var all = new ServerFiles();
        foreach (var bundle in (string[])[Tables, Texts])
            foreach (var (name, bytes) in Bundle.Unpack(Path.Combine(folder, "ContentBundles", bundle)))
                all.files[$"{bundle}/{name}"] = bytes;
        all.files[Own] = File.ReadAllBytes(Path.Combine(folder, Own));
        return all;
    }

    /// <summary>Reads the unpacked content folder of the repository.</summary>
    public static ServerFiles OfAuthors(string folder)
    {
        var all = new ServerFiles();
        var bundles = Path.Combine(folder, "bundles");
        var files = ((string[])[Tables, Texts])
            .SelectMany(
                bundle => Directory.EnumerateFiles(Path.Combine(bundles, bundle), "*", SearchOption.AllDirectories));
        foreach (var file in files)
            all.files[Path.GetRelativePath(bundles, file).Replace('\\', '/')] = File.ReadAllBytes(file);
        all.files[Own] = File.ReadAllBytes(Path.Combine(folder, Own));
        return all;
    }

    /// <summary>A table, by the path under which the game knows it.</summary>
    public string Table(string path) => Text($"{Tables}/{Path.GetFileName(path)}");

    public ServerContent ReadContent() => ServerContent.Read(Text(Own));

    /// <summary>The error texts of a language, keyed by the name after "Server:".</summary>
    public IReadOnlyDictionary<string, string> TextsIn(string language) => (
        from file in files.Keys
        where file.StartsWith($"{Texts}/{language}/", StringComparison.OrdinalIgnoreCase)
        from line in Text(file).Split('\n')
        where line.StartsWith(KeyOfTexts, StringComparison.Ordinal)
        select line[KeyOfTexts.Length..].TrimEnd().Split('\t')).ToDictionary(parts => parts[0], parts => parts[1]);

    string Text(string name) => files.TryGetValue(name, out var bytes) ? Encoding.UTF8.GetString(bytes) : "";
}
