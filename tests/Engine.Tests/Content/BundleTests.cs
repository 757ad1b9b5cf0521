/*
 * Packs three small files into one bundle and opens it whole, inside a larger file, cut, damaged
 * and replaced by plain text. The Library supplies the folder, the world, the registered kinds and
 * the list of reported mistakes. A bundle that cannot be opened throws, while a bad file inside a
 * good one is only reported.
 */
namespace Velmora.Engine.Tests;

public class BundleTests
{
    static string Pack(Library lib)
    {
        var file = Path.Combine(lib.Folder, "packed");
        Bundle.Pack(file, "box",
        [
            ("A.jsonc", """{ "asset": "Skill", "cooldown": 8 }"""u8.ToArray()),
            ("Scenes/Glade.jsonc", """{ "scene": "Glade" }"""u8.ToArray()),
            ("Rows.json", "[]"u8.ToArray()),
        ]);
        return file;
    }

    [Fact]
    public void A_packed_bundle_opens_by_itself_and_inside_a_larger_file()
    {
        using var lib = new Library();
        var file = Pack(lib);
        var larger = Path.Combine(lib.Folder, "larger");
        // Three bytes before and two after: places inside the bundle must count from its own
        // start, and what follows must not disturb it.
        File.WriteAllBytes(larger, [1, 2, 3, .. File.ReadAllBytes(file), 4, 5]);
        foreach (var bundle in new[] { Bundle.Open(file), Bundle.Open(larger, 3) })
        {
            Assert.Equal("box", bundle.Name);
            Assert.Equal("Glade", Assert.Single(bundle.Scenes));
            // Names are found without regard to case or ending: "a" is A.jsonc.
            Assert.Equal(8, bundle.Load<Skill>("a")!.cooldown);
            Assert.Equal("[]", Assets.Load<TextAsset>("box/rows")!.Text);
        }
    }

    [Fact]
    public void A_cut_or_damaged_bundle_is_one_clear_error()
    {
        using var lib = new Library();
        var file = Pack(lib);
        var whole = File.ReadAllBytes(file);

        // The range makes a copy, so `whole` is still complete for the next case.
        File.WriteAllBytes(file, whole[..(whole.Length / 2)]);
        Assert.Contains("cut off", Assert.Throws<InvalidDataException>(() => Bundle.Open(file)).Message);

        whole[^1] ^= 1;     // in the last file: the others stay good
        File.WriteAllBytes(file, whole);
        var bundle = Bundle.Open(file);
        // Opening succeeds, and the damage shows only when this file is loaded: null, and one
        // report.
        Assert.Null(bundle.Load<TextAsset>("Rows"));
        Assert.Contains("damaged", Assert.Single(lib.Found));
        Assert.Equal(8, bundle.Load<Skill>("A")!.cooldown);

        File.WriteAllText(file, "not a bundle at all, not even close");
        Assert.Contains("no bundle", Assert.Throws<InvalidDataException>(() => Bundle.Open(file)).Message);
    }
}
