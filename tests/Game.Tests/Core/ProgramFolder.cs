using System.Text;

namespace Velmora.Core.Tests;

/// <summary>A run of the game with a program folder of its own: a few small bundles, and a package.</summary>
public sealed class ProgramFolder : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("velmora-").FullName, before = Folders.Package;

    public ProgramFolder(params EnginePart[] parts)
    {
        Folders.Package = folder;
        World = new(parts);
        Kinds.Register(typeof(ZURAdminSetting).Assembly);
    }

    public World World { get; }
    public CDNFiles List { get; } = new();

    public string PlaceOf(string file) => Path.Combine(folder, file);

    /// <summary>Packs texts as a bundle, and puts it on the list.</summary>
    public void AddBundle(string name, params (string Name, string Text)[] files)
    {
        var place = PlaceOf("ContentBundles/" + name);
        Utils.CreateFilesDirectory(place);
        Bundle.Pack(place, name, [.. files.Select(f => (f.Name, Encoding.UTF8.GetBytes(f.Text)))]);
        Utils.ExtractFileInfo(place, out var checksum, out long size);
        List.files.Add(new(name, checksum, size));
        WriteList();
    }

    public void WriteList() => File.WriteAllText(PlaceOf("ContentBundles/bundleInfo.txt"), Json.Write(List));

    /// <summary>Opens a package of these texts.</summary>
    public void OpenPackage(params (string Name, string Text)[] files)
    {
        foreach (var (name, text) in files.Prepend(("ZURAdminSetting.jsonc", """{ "asset": "ZURAdminSetting" }""")))
        {
            Utils.CreateFilesDirectory(PlaceOf("package/" + name));
            File.WriteAllText(PlaceOf("package/" + name), text);
        }
        Package.OpenFolder(PlaceOf("package"));
    }

    public void Dispose()
    {
        World.Dispose();
        Folders.Package = before;
        Directory.Delete(folder, recursive: true);
    }
}
