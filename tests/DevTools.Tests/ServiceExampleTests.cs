/*
 * Runs the patch sample and the service sample against local servers, from their buttons to the
 * text they show. The patch tests compare the source folder `aaa` with the download folder `bbb`
 * by their `.bin` files, and the service test restarts its server in one state after another.
 * `Patcher.Pause` is static and shared with the running download, so the order of pressing,
 * pausing and waiting matters.
 */
using Velmora.Startup;

namespace Velmora.DevTools.Tests;

public class ServiceExampleTests
{
    static PatchExample Patch => Developer.The<PatchExample>();

    /// <summary>
    /// Maps relative paths to file contents as text, so that comparing two of these compares names
    /// and bytes. Sorting makes the first key the same on each call.
    /// </summary>
    static SortedDictionary<string, string> Samples(string folder) => new(
        Directory.GetFiles(folder, "*.bin", SearchOption.AllDirectories).ToDictionary(
            file => Path.GetRelativePath(folder, file), file => Convert.ToBase64String(File.ReadAllBytes(file))));

    static Developer OpenPatcher()
    {
        var developer = new Developer("PatchExample");
        Patch.Server!.Latency = TimeSpan.FromMilliseconds(10);
        return developer;
    }

    [Fact]
    public void A_patch_is_made_downloaded_with_a_pause_and_deleted()
    {
        using var developer = OpenPatcher();
        var from = Path.Combine(developer.Folder, "aaa");
        var to = Path.Combine(developer.Folder, "bbb");
        developer.Press("btnPause");
        // With no download begun, the button leaves the pause off.
        Assert.False(Patcher.Pause);
        developer.Press("btnStartDownload");
        // No patch has been made yet, so the server has no list to give.
        developer.Until(() => Patch.textProgress.Content.Contains("404"));

        File.WriteAllText(Path.Combine(from, "old.md5"), "");
        developer.Press("btnMakePatch");
        // The second run finds the `patch.json` of the first in the folder. Neither that file nor
        // an `.md5` may get into the list.
        developer.Press("btnMakePatch");
        Assert.DoesNotMatch(@"\.(json|md5)", File.ReadAllText(Path.Combine(from, "patch.json")));

        // Paused before the first frame: on a busy machine the download could end between two.
        Patch.btnStartDownload.Click.Raise();
        Patcher.Pause = true;
        developer.Until(() => Patch.textProgress.Content == "start");
        developer.Until(() => Patch.textProgress.Content.Contains('%'));
        Assert.True(Patcher.Pause);
        // The pause holds the download part of the way: progress is shown, but the slider has not
        // reached its end.
        Expect.Below(1, Patch.sliderProgress.Value);
        developer.Press("btnPause");
        developer.Until(() => Patch.textProgress.Content == "Complete");
        Assert.Equal(Samples(from), Samples(to));

        developer.Press("btnPause");
        Assert.True(Patcher.Pause);

        // A new download ends the pause. A file that was cut off is resumed by a range.
        using (var cut = File.OpenWrite(Path.Combine(to, Samples(to).Keys.First()))) cut.SetLength(100);
        developer.Press("btnStartDownload");
        developer.Until(() => Patch.textProgress.Content == "Complete");
        Assert.Equal(Samples(from), Samples(to));

        developer.Press("btnDeleteFolder");
        Assert.False(Directory.Exists(to));
    }

    [Fact]
    public void Nothing_outside_the_download_folder_is_deleted_and_a_pause_ends_with_the_scene()
    {
        using var developer = OpenPatcher();
        // These three resolve to the developer's folder itself, which does not count as being
        // inside it. Deleting it would take the samples along.
        foreach (string folder in new[] { "", ".", "aaa/.." })
        {
            Patch.downloadFolder = folder;
            developer.Press("btnDeleteFolder");
            Assert.EndsWith("is not in " + developer.Folder, Patch.textProgress.Content);
        }
        Patch.patchFileName = "../patch.json";
        developer.Press("btnMakePatch");
        Assert.Contains("is not in", Patch.textProgress.Content);
        Assert.NotEmpty(Samples(developer.Folder));

        // A static value would outlive the scene, so leaving has to reset it.
        Patcher.Pause = true;
        developer.ReturnToMenu();
        Assert.False(Patcher.Pause);
    }

    [Fact]
    public void Each_verdict_of_the_service_is_explained()
    {
        using var developer = new Developer("ZURAdmin_Example");
        var desc = Developer.The<ZURAdmin_Example>().desc;
        var server = developer.Program.Server;
        foreach (var (state, startup, login) in new[]
        {
            ("OK", "Startup OK", "Login OK"),
            ("UpdateRecommand", "업데이트 추천 띄워주고", "업데이트 추천이 Startup에서"),
            ("ForceUpdate", "패치 과정과", "강업 메시지"),
            ("ServerDown", "서버 점검 중...", "서버 점검 중..."),
            ("Odd", "ZURAdmin erroo : Odd", "ZURAdmin erroo : Odd"),
        })
        {
            // The server is stopped while its state changes, and the new state applies from the
            // next start.
            server.Stop();
            server.ServiceState = state;
            server.Start();
            Assert.Contains(startup, Answer("btnStartup"));
            Assert.Contains(login, Answer("btnLogin"));
        }
        Assert.Equal("cdnAddress : " + TestPatchServer.Address, Answer("btnGetOption"));

        string Answer(string button)
        {
            // Emptied first, so that an old answer cannot end the wait. "ServerDown" gives both
            // buttons the same text, which would otherwise hide a missing reply.
            desc.Content = "";
            developer.Press(button);
            developer.Until(() => desc.Content != "");
            return desc.Content;
        }
    }
}
