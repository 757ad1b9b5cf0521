/*
 * Checks that archives and zip files give back what was put in, and that harmful lists or paths in
 * them are refused. The tests work in a temporary folder that Dispose deletes, and the bad
 * archives are written there piece by piece.
 */
using System.IO.Compression;
using System.Text;

namespace Velmora.Core.Tests;

public sealed class ArchiveTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("velmora-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Hides System.IO.File inside this class, hence the full names elsewhere.
    /// </summary>
    string File(string name, string text)
    {
        var place = Path.Combine(folder, name);
        System.IO.File.WriteAllText(place, text);
        return place;
    }

    [Fact]
    public void What_was_archived_is_found_at_its_place()
    {
        var archive = Path.Combine(folder, "out", "all.zmb");
        ZMBFile.MakeZMB([File("a", "0123456789"), File("b", "한글")], archive);

        using var opened = new ZMBFile(archive);
        Assert.Equal(["a", "b"], opened.GetAllFileNames());
        Assert.Equal("0123456789", opened.GetFileText("a"));
        Assert.Equal("한글", opened.GetFileText("b"));
        // Names are matched with their case, and one that is missing does not throw.
        Assert.Equal("", opened.GetFileText("B"));
        var b = opened.GetFileInfo("b")!;
        // start counts from the beginning of the archive, not of its data, so the last file ends
        // where the archive ends.
        Assert.Equal(b.start + b.size, new FileInfo(archive).Length);

        opened.ExtractFile("", "b");
        Assert.Equal("한글", System.IO.File.ReadAllText(Path.Combine(folder, "out", "Extract", "b", "b")));
    }

    /// <summary>
    /// In turn: a path out of the folder, a size beyond the data, a negative start, a name given
    /// twice, a null entry, JSON broken off and no list at all. They must all end in the same
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("""{"headers":[{"fileName":"../a","start":0,"size":1}]}""")]
    [InlineData("""{"headers":[{"fileName":"a","start":0,"size":9999999999}]}""")]
    [InlineData("""{"headers":[{"fileName":"a","start":-20,"size":1}]}""")]
    [InlineData("""{"headers":[{"fileName":"a","start":0,"size":1},{"fileName":"a","start":1,"size":1}]}""")]
    [InlineData("""{"headers":[null]}""")]
    [InlineData("""{"headers":[{"fileName":"a" """)]
    [InlineData("")]
    public void Archives_that_would_do_harm_are_refused_and_closed(string list)
    {
        var file = Path.Combine(folder, "bad.zmb");
        using (var output = new BinaryWriter(System.IO.File.Create(file)))
        {
            output.Write(1);
            output.Write((byte)'x');
            output.Write(Encoding.UTF8.GetByteCount(list));
            output.Write(Encoding.UTF8.GetBytes(list));
            output.Write("data"u8);
        }
        Assert.Throws<FileLoadException>(() => new ZMBFile(file));
        // Asking for the file alone fails if the refused ZMBFile still holds it open.
        using var free = new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
    }

    [Fact]
    public void Zip_entries_cannot_leave_their_target()
    {
        var zip = Path.Combine(folder, "all.zip");
        using (var output = ZipFile.Open(zip, ZipArchiveMode.Create))
            foreach (var name in new[] { "data/a.txt", "../b.txt", "/c.txt" })
                using (var writer = new StreamWriter(output.CreateEntry(name).Open())) writer.Write(name);

        var target = Path.Combine(folder, "target");
        ZipHelper.DeCompression(zip, target);
        // The search starts above target, so ../b.txt would be found if it had been written.
        Assert.Equal(
            [Path.Combine(target, "data", "a.txt")],
            Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories));
        // An entry in a subfolder is found by its bare file name; its text is its own full name.
        Assert.Equal("data/a.txt", ZipHelper.DeCompression_Text(zip, "a.txt"));
    }
}
