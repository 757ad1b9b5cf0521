/*
 * Asks ContentFiles for paths and byte ranges and compares each reply, written as one short line
 * of text. A temporary folder holds a listed file, an unlisted one and the list itself, so that a
 * 404 can be told from a file that does not exist.
 */
namespace Velmora.Server.Tests;

public class ContentFilesTests
{
    /// <summary>
    /// The text is 77 characters long, and the row for bundleInfo.txt expects just that, so a
    /// change here needs a change there.
    /// </summary>
    const string List = """{"files":[{"path":"ui","checksum":"","size":5000}],"dir":null,"sourceType":0}""";

    /// <summary>
    /// Ranges include both ends, so 10-19 is 10 bytes. An end beyond the last byte, 4999, is cut:
    /// 990-5000 gives 5000 - 990 = 4010 bytes. A start at 5000, or an end before the start, gives
    /// 416.
    /// </summary>
    [Theory]
    [InlineData("/Android_0.0.0.txt", null, "200 https://host/content/bundles")]
    [InlineData("/Android_0.0.0-older.txt", null, "404")]
    [InlineData("/bundles/bundleInfo.txt", null, "200 0+77 of 77")]
    [InlineData("/bundles/ui", null, "200 0+5000 of 5000")]
    [InlineData("/bundles/ui", "bytes=990-5000", "206 990+4010 of 5000")]
    [InlineData("/bundles/ui", "bytes=10-19", "206 10+10 of 5000")]
    [InlineData("/bundles/ui", "bytes=5000-5000", "416")]
    [InlineData("/bundles/ui", "bytes=9-9", "206 9+1 of 5000")]
    [InlineData("/bundles/ui", "bytes=9-8", "416")]
    [InlineData("/bundles/ui", "bytes=9-5", "416")]
    [InlineData("/bundles/ui", "bytes=x", "416")]
    [InlineData("/bundles/secret", null, "404")]
    [InlineData("/bundles/../secret", null, "404")]
    [InlineData("/secret", null, "404")]
    public void Clients_get_the_files_of_the_list_and_no_others(string path, string? range, string expected)
    {
        var folder = Directory.CreateTempSubdirectory("content").FullName;
        File.WriteAllBytes(Path.Combine(folder, "ui"), new byte[5000]);
        File.WriteAllText(Path.Combine(folder, "secret"), "");
        File.WriteAllText(Path.Combine(folder, "bundleInfo.txt"), List);
        var reply = new ContentFiles(folder, "https://host/content").Answer(path, range);
        // The order of the cases matters: a reply with text shows the text, one with a file shows
        // start, length and full size, and one with neither shows the status alone.
        Assert.Equal(expected, reply switch
        {
            { Text: not "" } => $"{reply.Status} {reply.Text}",
            { File: not "" } => $"{reply.Status} {reply.Start}+{reply.Length} of {reply.Size}",
            _ => $"{reply.Status}",
        });
        Directory.Delete(folder, true);
    }
}
