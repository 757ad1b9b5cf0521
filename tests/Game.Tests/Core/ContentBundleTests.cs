/*
 * Checks how a resource path finds its bundle and file, and how bundles get from the program
 * folder to checked copies in the persistent folder. The constructor packs small bundles whose
 * files hold their own bundle and name, so a loaded text tells where it came from. Tests then
 * damage, block or move files before the first load, because that load is what reads the list and
 * makes the copies. A missing text comes back as an empty string, which is how the tests recognise
 * a failed load.
 */
namespace Velmora.Core.Tests;

public sealed class ContentBundleTests : IDisposable
{
    readonly ProgramFolder program = new();

    public ContentBundleTests()
    {
        Add("world_corvane", "Stage/A.txt", "B.txt");
        Add("world_corvane_new", "Stage/A.txt");
        Add("exampleproject_data", "Item.json");
        Add("exampleproject_localization", "EN/Item.txt");
        Add("gamecommon", "Fx/Hit.txt", "Fx/Ring_1.txt", "Fx/Ring_1.5.txt");

        // Each file holds its bundle and name.
        void Add(string bundle, params string[] files) =>
            program.AddBundle(bundle, [.. files.Select(file => (file, $"{bundle}: {file}"))]);
    }

    public void Dispose() => program.Dispose();

    /// <summary>
    /// Folders are joined with underscores in lower case, without a leading "Assets". For
    /// World/Corvane/Stage/A.txt there is no world_corvane_stage, so world_corvane is taken and
    /// Stage/A.txt is sought in it. Once a bundle is chosen no other is asked: Corvane_New has no
    /// B, though world_corvane does.
    /// </summary>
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
            ("GameCommon/Fx/Ring_1.5", "gamecommon: Fx/Ring_1.5.txt"),              // ".5" is no file extension
            ("GameCommon/Fx/Ring_1.5.txt", "gamecommon: Fx/Ring_1.5.txt"),
            ("World/Corvane_New/B", ""),                                            // another bundle would have it
            ("Nowhere/B", ""),
        ];
        foreach (var (path, expected) in table) Expect.Equal(expected, ResourceManager.LoadText(path), path);
    }

    [Fact]
    public void A_damaged_copy_is_made_again_and_a_damaged_bundle_is_never_used()
    {
        var copies = Directory.CreateDirectory(Path.Combine(Folders.Persistent, "ContentBundles")).FullName;
        // A copy that broke off: wrong size, and no .md5 file beside it.
        File.WriteAllText(Path.Combine(copies, "gamecommon"), "half a co");
        var zeros = program.List.files.Single(file => file.path == "exampleproject_data");
        // This copy has the right size and the right recorded sum, so only reading its content can
        // show that it is bad.
        File.WriteAllBytes(Path.Combine(copies, zeros.path), new byte[zeros.size]);
        File.WriteAllText(Path.Combine(copies, zeros.path + ".md5"), zeros.checksum);
        using (var bundle = File.OpenWrite(program.PlaceOf("ContentBundles/world_corvane")))
        {
            // Changes the original while the list keeps its old sum; with no good source left,
            // this bundle must not load at all.
            bundle.Seek(-1, SeekOrigin.End);
            bundle.WriteByte(0);
        }
        // A path that leads out of the folder, an entry without a path and an empty entry must not
        // stop the good bundles from loading.
        program.List.files.AddRange([new("../outside", "", 0), new(null!), null!]);
        // The loader reads the list from disk, so the added entries count only once it is written
        // again.
        program.WriteList();

        Assert.NotEqual("", ResourceManager.LoadText("GameCommon/Fx/Hit"));
        Assert.NotEqual("", ResourceManager.LoadText("Assets/ExampleProject/Data/Item.json"));
        Assert.Equal("", ResourceManager.LoadText("World/Corvane/B"));
        var copied = Directory.GetFiles(copies).Select(file => Path.GetFileName(file));
        // The exact list also proves that neither the damaged bundle nor a half-made .new file
        // stays behind.
        Assert.Equal(
            ["exampleproject_data", "exampleproject_localization", "gamecommon", "world_corvane_new"],
            copied.Where(file => !file.EndsWith(".md5", StringComparison.Ordinal)).Order());
        foreach (var bad in new[] { "world_corvane", "../outside" })
            Assert.Contains(program.World.Errors, error => error.Message.Contains(bad));
    }

    [Fact]
    public void Where_no_copy_can_be_written_the_originals_do()
    {
        // A file of that name keeps the folder for the copies from being created.
        File.WriteAllText(Path.Combine(Folders.Persistent, "ContentBundles"), "in the way");
        Assert.NotEqual("", ResourceManager.LoadText("GameCommon/Fx/Hit"));
    }

    [Fact]
    public void While_another_program_copies_a_bundle_the_original_does()
    {
        var copy = Path.Combine(Folders.Persistent, "ContentBundles", "gamecommon");
        Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
        File.WriteAllText(copy + ".new", "half a co");
        // An .md5 file held open without sharing stands for another process at work on the copy.
        // The loader must then read the original and leave the other's .new file untouched.
        using (File.Open(copy + ".md5", FileMode.Create, FileAccess.Write, FileShare.None))
            Assert.NotEqual("", ResourceManager.LoadText("GameCommon/Fx/Hit"));
        Assert.Equal("half a co", File.ReadAllText(copy + ".new"));
    }

    [Fact]
    public void Bundles_open_out_of_the_newest_archive()
    {
        var folder = program.PlaceOf("Android/obb/" + Application.Identifier);
        // Versions compare as numbers, 12 over 7. By name or by time of writing main.7 would win,
        // and it is no archive at all.
        ZMBFile.MakeZMB(program.PlaceOf("ContentBundles"), Path.Combine(folder, "main.12.x.obb"));
        File.WriteAllText(Path.Combine(folder, "main.7.x.obb"), "old");
        // Written after the default setting of the same name, and so replaces it.
        program.OpenPackage(("ZURAdminSetting.jsonc", """
            { "asset": "ZURAdminSetting", "settings": { "bundleLocation": "Obb_Android" } }
            """));

        // With this location nothing is opened on demand; the loading steps have to be run to
        // their end first.
        Assert.Equal("", ResourceManager.LoadText("GameCommon/Fx/Hit"));
        var steps = ContentBundleLoader.LoadAll_FromStreamingAsset(asynch: false, null, null);
        while (steps.MoveNext()) { }
        Assert.Equal("gamecommon: Fx/Hit.txt", ResourceManager.LoadText("GameCommon/Fx/Hit"));
    }
}
