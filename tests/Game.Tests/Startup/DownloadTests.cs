/*
 * Runs the patcher against a local file server that can cut lines, refuse requests or serve
 * changed bytes. Publish puts a file on the server and writes the matching list, Prepare compares
 * that list with the local folder, and Download plays the whole transfer and returns the error
 * that ended it, or null. The tests then look at the file on disk, at what a new Prepare still
 * wants and at what the server was asked. The patience of the download core is static, so Dispose
 * sets it back.
 */
using Velmora.Core.Tests;

namespace Velmora.Startup.Tests;

public sealed class DownloadTests : IDisposable
{
    readonly ProgramFolder game = new();
    readonly FileServer server = new();
    readonly string folder = Path.Combine(Folders.Persistent, "patch");
    readonly byte[] content = new byte[100_000];

    public DownloadTests()
    {
        // The fixed seed gives the same bytes in each run.
        new Random(1).NextBytes(content);
        game.OpenPackage();
        Publish("world/forest", content);
    }

    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
        HttpDownloadCore.Patience = TimeSpan.FromSeconds(120);
    }

    string Local => Path.Combine(folder, "world/forest");
    string List => Path.Combine(Folders.Persistent, "list");

    /// <summary>
    /// Serves the bytes and builds the list from a temporary copy of them, so server and list
    /// agree. The list is made from this one file alone, and the whole temporary folder goes
    /// afterwards.
    /// </summary>
    void Publish(string path, byte[] bytes)
    {
        server.Files["cdn/" + path] = bytes;
        var published = Path.Combine(Directory.CreateTempSubdirectory("velmora-").FullName, "files");
        Utils.CreateFilesDirectory(Path.Combine(published, path));
        File.WriteAllBytes(Path.Combine(published, path), bytes);
        Patcher.MakePatchFile(published, List);
        Directory.Delete(Path.GetDirectoryName(published)!, recursive: true);
    }

    /// <summary>
    /// Gives the files that still have to be fetched, or null when the list is refused.
    /// </summary>
    PatchList? Prepare() => Patcher.PrepareDownloadAsync(List, server.Address + "/cdn", folder).Result;

    /// <summary>Plays a whole download, and returns what ended it.</summary>
    Exception? Download()
    {
        var patcher = new Patcher();
        patcher.StartDownload(4, Prepare()!);
        // Either outcome ends the wait, and 20 seconds without one fails the test.
        Assert.True(SpinWait.SpinUntil(() => patcher.IsDone() || patcher.error is not null, 20_000));
        patcher.CancelDownload();
        return patcher.error;
    }

    /// <summary>
    /// The connection breaks at a byte of the first answer, then at one of the second, which begins ten bytes earlier.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 5)]
    [InlineData(9, 9)]
    [InlineData(10, 10)]
    [InlineData(11, 11)]
    [InlineData(50_000, 10)]
    [InlineData(99_999, 11)]
    public void A_download_goes_on_where_the_line_broke(int first, int second)
    {
        // Each answer takes one cut, so the third comes whole. After 50,000 bytes the second
        // answer starts at 49,990: its 10 bytes only reach the old end again, while 11 would bring
        // one new byte.
        server.Cuts.Enqueue(first);
        server.Cuts.Enqueue(second);
        Assert.Null(Download());
        Assert.Equal(content, File.ReadAllBytes(Local));
        Assert.Empty(Prepare()!.files);
    }

    [Fact]
    public void A_file_that_has_changed_on_the_server_is_fetched_anew()
    {
        // The list is still the old one: the part that is here fits no longer, and after some tries it goes.
        Prepare();
        File.WriteAllBytes(Local, content[..40_000]);
        // Flipping the bits changes each byte, so the part already here can not match the new file
        // anywhere.
        var newer = content.Select(b => (byte)~b).ToArray();
        server.Files["cdn/world/forest"] = newer;
        Assert.IsType<CdnBadReadException>(Download());
        Assert.False(File.Exists(Local));
        Assert.Contains("cdn/world/forest?no=4", server.Asked);

        // With the new list it is whole at once.
        Publish("world/forest", newer);
        Assert.Null(Download());
        Assert.Equal(newer, File.ReadAllBytes(Local));
    }

    [Fact]
    public void Files_are_judged_by_their_checksum_and_by_what_they_were_to_become()
    {
        Assert.Null(Download());
        var good = File.ReadAllText(Local + ".md5");

        // Starts from a whole file with its right checksum, makes one change, and expects the file
        // to be wanted again with the given number of bytes kept. The checksum beside it must be
        // the listed one afterwards.
        void Expect(long here, Action change)
        {
            File.WriteAllBytes(Local, content);
            File.WriteAllText(Local + ".md5", good);
            change();
            Assert.Equal(here, Assert.Single(Prepare()!.files).localsize);
            Assert.Equal(good, File.ReadAllText(Local + ".md5"));
        }
        Expect(0, () => File.Delete(Local));
        Expect(0, () => File.AppendAllText(Local, "x"));
        // The size is right here, so only the checksum can tell.
        Expect(0, () => File.WriteAllBytes(Local, [.. content.Reverse()]));
        Expect(0, () => File.Delete(Local + ".md5"));
        // A shorter file counts as a part to go on from, as long as the checksum beside it is that
        // of the listed version; in the next case it is not, and the same 700 bytes count for
        // nothing.
        Expect(700, () => File.WriteAllBytes(Local, content[..700]));
        Expect(0, () =>
        {
            File.WriteAllBytes(Local, content[..700]);
            File.WriteAllText(Local + ".md5", "of an older version");
        });
    }

    [Theory]
    [InlineData("../escaped")]
    [InlineData("a/../../escaped")]
    [InlineData("/tmp/escaped")]
    [InlineData("")]
    public void A_list_that_names_a_file_elsewhere_is_refused_whole(string path)
    {
        var victim = Path.Combine(Folders.Persistent, "escaped");
        File.WriteAllText(victim, "mine");
        // A good entry stands first, so a patcher that judged entries one by one would already
        // have made the folder. The path "a/../../escaped" goes into a, back to patch and out to
        // the victim beside it.
        File.WriteAllText(List, Json.Write(new CDNFiles { files = [new("good", "", 5), new(path, "", 5)] }));
        Assert.Null(Prepare());
        Assert.Equal("mine", File.ReadAllText(victim));
        Assert.False(Directory.Exists(folder));
    }

    [Fact]
    public void What_can_not_be_mended_ends_the_download()
    {
        const string Hotel = "http://hotel.example/login";
        // The blank line that ends the head is missing because the server adds it. The address
        // reported below has lost its query.
        server.Refusal = $"HTTP/1.1 302 Found\r\nLocation: {Hotel}?from=game\r\nContent-Length: 0\r\n";
        HttpDownloadCore.DisableAutoRedirect = true;
        Assert.Equal(Hotel, Assert.IsType<RedirectNotAllowedException>(Download()).openUrl);

        server.Refusal = "HTTP/1.1 500 Internal Server Error\r\nContent-Length: 0\r\n";
        // The usual 120 seconds would outlast the 20 that Download waits.
        HttpDownloadCore.Patience = TimeSpan.FromSeconds(2);
        Assert.StartsWith("Unexpected response(http) status code: (500)", Download()!.Message);

        server.Refusal = null;
        // A folder in the file's place can not be opened for writing, and trying again would not
        // change that.
        Directory.CreateDirectory(Local);
        Assert.IsType<UnauthorizedAccessException>(Download());

        HttpDownloadCore.Patience = TimeSpan.FromSeconds(120);
        // On Linux each write to this device fails as if the disk were full; where it does not
        // exist, the test ends here.
        if (!File.Exists("/dev/full")) return;
        Exception? full = null;
        var core = new HttpDownloadCore(new()
        {
            cdnFileInfo = new("forest", "", content.Length), localSavePath = "/dev/full",
            remoteUrl = server.Address + "/cdn/world/forest",
        }, true, error => full = error);

        // The worker tells first, then calls.
        Assert.True(SpinWait.SpinUntil(() => core.isError && Volatile.Read(ref full) is not null, 20_000));
        Assert.IsType<IOException>(full);
    }
}
