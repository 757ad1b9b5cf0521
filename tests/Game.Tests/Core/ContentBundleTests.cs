using System.Text;

namespace Velmora.Core.Tests;

/// <summary>A program folder with a few small bundles, and a player's folder.</summary>
public sealed class ContentBundleTests : IDisposable
{
    readonly string program = Directory.CreateTempSubdirectory("velmora-").FullName, oldProgram = Folders.Package;
    readonly CDNFiles list = new();
    readonly World world = new();

    public ContentBundleTests()
    {
        Folders.Package = program;
        Add("world_corvane", "Stage/A.txt", "B.txt");
        Add("world_corvane_new", "Stage/A.txt");
        Add("exampleproject_data", "Item.json");
        Add("exampleproject_localization", "EN/Item.txt");
        Add("gamecommon", "Fx/Hit.txt");
        WriteList();
    }

    public void Dispose()
    {
        world.Dispose();
        Folders.Package = oldProgram;
        Directory.Delete(program, recursive: true);
    }

    string PlaceOf(string bundle) => Path.Combine(program, "ContentBundles", bundle);

    /// <summary>Each file holds its bundle and name.</summary>
    void Add(string bundle, params string[] files)
    {
        Utils.CreateFilesDirectory(PlaceOf(bundle));
        Bundle.Pack(PlaceOf(bundle), bundle, [.. files.Select(f => (f, Encoding.UTF8.GetBytes($"{bundle}: {f}")))]);
        Utils.ExtractFileInfo(PlaceOf(bundle), out var checksum, out long size);
        list.files.Add(new(bundle, checksum, size));
    }

    void WriteList() => File.WriteAllText(PlaceOf("bundleInfo.txt"), Json.Write(list));

    [Fact]
    public void The_longest_run_of_folders_names_the_bundle()
    {
        (string Path, string Expected)[] table =
        [
            ("World/Corvane/Stage/A.txt", "world_corvane: Stage/A.txt"),
            ("World/Corvane_New/Stage/A", "world_corvane_new: Stage/A.txt"),
            ("World\\Corvane\\Stage\\A", "world_corvane: Stage/A.txt"),
            ("World/Corvane/Elsewhere/B", "world_corvane: B.txt"),                  // the bare name is tried too
            ("Assets/ExampleProject/Data/Item.json", "exampleproject_data: Item.json"),
            ("Assets/ExampleProject/Localization/EN/Item.txt", "exampleproject_localization: EN/Item.txt"),
            ("GameCommon/Fx/Hit", "gamecommon: Fx/Hit.txt"),
            ("World/Corvane_New/B", ""),                                            // another bundle would have it
            ("Nowhere/B", ""),
        ];
        foreach (var (path, expected) in table) Assert.Equal((path, expected), (path, ResourceManager.LoadText(path)));
    }

    [Fact]
    public void A_damaged_copy_is_made_again_and_a_damaged_bundle_is_never_used()
    {
        var copies = Directory.CreateDirectory(Path.Combine(Folders.Persistent, "ContentBundles")).FullName;
        File.WriteAllText(Path.Combine(copies, "gamecommon"), "half a co");
        using (var bundle = File.OpenWrite(PlaceOf("world_corvane"))) { bundle.Seek(-1, SeekOrigin.End); bundle.WriteByte(0); }
        list.files.Add(new("../outside", "", 0));
        WriteList();

        Assert.NotEqual("", ResourceManager.LoadText("GameCommon/Fx/Hit"));
        Assert.Equal("", ResourceManager.LoadText("World/Corvane/B"));
        Assert.Equal(["exampleproject_data", "exampleproject_localization", "gamecommon", "world_corvane_new"],
            Directory.GetFiles(copies).Select(f => Path.GetFileName(f)).Where(f => !f.EndsWith(".md5", StringComparison.Ordinal)).Order());
        Assert.Contains(world.Errors, e => e.Message.Contains("world_corvane"));
        Assert.Contains(world.Errors, e => e.Message.Contains("../outside"));
    }

    [Fact]
    public void Bundles_open_out_of_the_newest_archive()
    {
        var folder = Directory.CreateDirectory(Path.Combine(program, "Android/obb", Application.Identifier)).FullName;
        ZMBFile.MakeZMB(Path.Combine(program, "ContentBundles"), Path.Combine(folder, "main.12.x.obb"));
        File.WriteAllText(Path.Combine(folder, "main.7.x.obb"), "old");
        File.WriteAllText(Path.Combine(program, "ZURAdminSetting.jsonc"), """{ "asset": "ZURAdminSetting", "settings": { "bundleLocation": "Obb_Android" } }""");
        Kinds.Register(typeof(ZURAdminSetting).Assembly);
        Bundle.OpenFolder("Resources", program);

        Assert.Equal("", ResourceManager.LoadText("GameCommon/Fx/Hit"));
        for (var steps = ContentBundleLoader.LoadAll_FromStreamingAsset(asynch: false, null, null); steps.MoveNext();) { }
        Assert.Equal("gamecommon: Fx/Hit.txt", ResourceManager.LoadText("GameCommon/Fx/Hit"));
    }
}
