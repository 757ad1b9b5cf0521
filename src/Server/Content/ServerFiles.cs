using System.Text;

namespace Velmora.Server;

/// <summary>The content that the server reads, without the engine: tables and server.json.</summary>
public sealed class ServerFiles
{
    const string Tables = "exampleproject_data", Own = "server.json";

    readonly Dictionary<string, byte[]> files = new(StringComparer.OrdinalIgnoreCase);

    ServerFiles() { }

    /// <summary>Reads the packed bundles of a built program.</summary>
    public static ServerFiles OfProgram(string folder)
    {
        var all = new ServerFiles();
        foreach (var (name, bytes) in Bundle.Unpack(Path.Combine(folder, "ContentBundles", Tables)))
            all.files[name] = bytes;
        all.files[Own] = File.ReadAllBytes(Path.Combine(folder, Own));
        return all;
    }

    /// <summary>Reads the unpacked content folder of the repository.</summary>
    public static ServerFiles OfAuthors(string folder)
    {
        var all = new ServerFiles();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(folder, "bundles", Tables)))
            all.files[Path.GetFileName(file)] = File.ReadAllBytes(file);
        all.files[Own] = File.ReadAllBytes(Path.Combine(folder, Own));
        return all;
    }

    /// <summary>The text of a table, by the path under which the game knows it.</summary>
    public string Table(string path) => Text(Path.GetFileName(path));

    public ServerContent ReadContent() => ServerContent.Read(Text(Own));

    string Text(string name) => files.TryGetValue(name, out var bytes) ? Encoding.UTF8.GetString(bytes) : "";
}
