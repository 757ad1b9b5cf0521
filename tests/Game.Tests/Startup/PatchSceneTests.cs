/*
 * Plays the title screen's patch step until it reaches the login, offers a retry or quits. Most
 * tests get a screen and a file server from WithDelivery, spoil something on one side, step with
 * screen.Until and check the message shown, the content loaded or the requests the server noted.
 * Several then repair the damage and raise the retry button, to show that the player is not stuck.
 * Both the screen and the server have to be disposed by the test that asked for them.
 */
using System.Security.Cryptography;
using System.Text;
using static Velmora.Core.ZURAdminSetting;

namespace Velmora.Startup.Tests;

public sealed class PatchSceneTests
{
    [Theory]
    [InlineData("OK", "", "login")]
    [InlineData("UpdateRecommand", "no", "login")]
    [InlineData("UpdateRecommand", "esc", "login")]
    [InlineData("UpdateRecommand", "yes", "stands")]
    [InlineData("ForceUpdate", "yes", "stands")]
    [InlineData("ForceUpdate", "no", "stands")]
    [InlineData("ServerDown", "yes", "quits")]
    [InlineData("ServerDown", "no", "stands")]
    [InlineData("ok", "yes", "quits")]
    [InlineData("", "esc", "stands")]
    [InlineData("<html>Who are you?</html>", "yes", "quits")]
    [InlineData("<html>Who are you?</html>", "no", "stands")]
    public void Each_verdict_has_a_way_on(string state, string answer, string end)
    {
        using var screen = new TitleScreen { State = state };
        // An empty answer means that no question is expected, so none is waited for.
        if (answer != "")
        {
            screen.Until(() => screen.Question);
            var question = screen.Question!;
            if (answer == "esc") question.OnESC();
            else (answer == "yes" ? question.btnYes! : question.btnNo!).Click.Raise();
        }
        // Waits for whichever end comes first; a wrong one then shows up as a wrong word rather
        // than as a wait without end.
        screen.Until(() => screen.IsAtLogin || screen.CanRetry || Runtime.QuitAsked);
        Assert.Equal(end, Runtime.QuitAsked ? "quits" : screen.IsAtLogin ? "login" : "stands");
        // Only a start that stands still has a retry to offer. "ok" in small letters is among the
        // unknown states, so with "yes" it quits, where "OK" goes on to the login.
        if (end != "stands") return;

        // Better news at the next try.
        screen.State = "OK";
        screen.Patch.btnRetry!.Click.Raise();
        screen.Until(() => screen.IsAtLogin);
    }

    [Fact]
    public void Damaged_content_is_told_before_anybody_gets_stuck()
    {
        using var screen = new TitleScreen();
        var whole = screen.Read("ui");
        // The list still has the old size and checksum, so half the file can not pass.
        File.WriteAllBytes(screen.PlaceOf("ui"), whole[..(whole.Length / 2)]);
        screen.Until(() => screen.CanRetry);
        Assert.Equal("patch failed. (1) file(s)", screen.Patch.patchText!.Content);

        File.WriteAllBytes(screen.PlaceOf("ui"), whole);
        screen.Patch.btnRetry!.Click.Raise();
        screen.Until(() => screen.IsAtLogin);
    }

    /// <summary>
    /// Builds the chain the start follows: the option gives the server, the text file named after
    /// the version gives the patch address, and the list there names the bundles beside it. Tests
    /// change single links of it before the first step.
    /// </summary>
    static (TitleScreen, FileServer) WithDelivery(EDefaultBundleLocation location = EDefaultBundleLocation.CustomCDN)
    {
        var screen = new TitleScreen(location);
        var server = new FileServer();
        server.Add($"Android_{Application.Version}.txt", server.Address + "/patch\n");
        server.Add("patch/bundleInfo.txt", Json.Write(screen.Bundles));
        foreach (var file in screen.Bundles.files) server.Files["patch/" + file.path] = screen.Read(file.path);
        screen.Options = $$"""[{ "Option": "cdn", "Value": "{{server.Address}}" }]""";
        return (screen, server);
    }

    [Fact]
    public void Content_comes_over_the_network_through_broken_lines()
    {
        var (screen, server) = WithDelivery();
        using var _ = screen;
        using var __ = server;
        // One cut goes to each of the next five answers, whatever they carry, so the small files
        // at the beginning are hit as well. A cut of 0 sends the head and no content.
        foreach (int cut in new[] { 3, 40, 0, 20, 5 }) server.Cuts.Enqueue(cut);
        screen.Until(() => screen.IsAtLogin);
        Assert.Equal("a frame", ResourceManager.LoadText("UI/Frame.txt"));
        Assert.Equal("a sword", ResourceManager.LoadText("GameCommon/Sword.txt"));
    }

    [Fact]
    public void Only_bundles_of_another_build_replace_those_that_came_with_the_game()
    {
        var (screen, server) = WithDelivery(EDefaultBundleLocation.StreamingAssets_iOS_Live);
        using var _ = screen;
        using var __ = server;
        // The bundles that came with the game are marked as build "ours", to be compared with the
        // builds offered below.
        var own = new CDNFiles { files = [.. screen.Bundles.files.Select(file => file with { build = "ours" })] };
        File.WriteAllText(screen.PlaceOf("bundleInfo.txt"), Json.Write(own));
        // Other bytes but the same build: the local bundle stays, and the server must not even be
        // asked for it. The sword comes from build "next" and is fetched.
        var drawnElsewhere = Offer("ui", "Frame.txt", "a frame, drawn elsewhere", "ours");
        var changed = Offer("gamecommon", "Sword.txt", "a better sword", "next");
        server.Add("patch/bundleInfo.txt", Json.Write(new CDNFiles { files = [drawnElsewhere, changed] }));
        screen.Until(() => screen.IsAtLogin);
        Assert.Equal("a frame", ResourceManager.LoadText("UI/Frame.txt"));
        Assert.Equal("a better sword", ResourceManager.LoadText("GameCommon/Sword.txt"));
        Assert.DoesNotContain("patch/ui", server.Asked);

        // Packs a bundle, serves its bytes and returns an entry with their real checksum and size,
        // so only the build decides whether it is wanted. The packed file is used again by the
        // next call, which is why its bytes are read at once.
        CDNFiles.CDNFileInfo Offer(string bundle, string file, string text, string build)
        {
            string packed = screen.PlaceOf("offered");
            Bundle.Pack(packed, bundle, [(file, Encoding.UTF8.GetBytes(text))]);
            server.Files["patch/" + bundle] = File.ReadAllBytes(packed);
            Utils.ExtractFileInfo(packed, out var checksum, out long size);
            return new(bundle, checksum, size, build);
        }
    }

    [Fact]
    public void Trying_again_and_again_ends_and_the_player_can_begin_anew()
    {
        var (screen, server) = WithDelivery();
        using var _ = screen;
        using var __ = server;
        var list = server.Files["patch/bundleInfo.txt"];
        server.Files.Remove("patch/bundleInfo.txt");
        screen.Until(() => screen.CanRetry);
        Assert.Equal("error : bundleInfo.txt", screen.Patch.patchText!.Content);
        // The missing list is asked for ten times before the player sees the error.
        Assert.Equal(10, server.Asked.Count(a => a.StartsWith("patch/bundleInfo.txt")));

        // A file that never becomes what the list says is fetched twice, not for ever.
        var good = server.Files["patch/ui"];
        server.Files["patch/bundleInfo.txt"] = list;
        // Reversed bytes keep the size and spoil the checksum, and the list is back, so this time
        // only the bundle fails.
        server.Files["patch/ui"] = [.. good.Reverse()];
        screen.Patch.btnRetry!.Click.Raise();
        screen.Until(() => screen.CanRetry);
        Assert.Equal("patch failed. (1) file(s)", screen.Patch.patchText.Content);
        Assert.Equal(2, server.Asked.Count(a => a == "patch/ui"));

        server.Files["patch/ui"] = good;
        screen.Patch.btnRetry.Click.Raise();
        screen.Until(() => screen.IsAtLogin);
    }

    [Fact]
    public void A_bundle_that_is_no_bundle_stops_the_start()
    {
        var (screen, server) = WithDelivery();
        using var _ = screen;
        using var __ = server;
        var good = server.Files["patch/ui"];
        var list = server.Files["patch/bundleInfo.txt"];
        byte[] wrong = [.. good.Reverse()];
        var listed = screen.Bundles.files.Find(file => file.path == "ui")!;
        // The checksum and size are those of the wrong bytes, so the download passes its check and
        // the failure can only come from opening the bundle.
        var bad = new CDNFiles { files = [new("ui", Convert.ToHexString(MD5.HashData(wrong)), listed.size)] };
        server.Files["patch/ui"] = wrong;
        server.Files["patch/bundleInfo.txt"] = Encoding.UTF8.GetBytes(Json.Write(bad));
        screen.Until(() => screen.CanRetry);
        Assert.Equal("patch failed. (1) file(s)", screen.Patch.patchText.Content);

        // Bundle and list go back together, since either one alone would fail the checksum.
        server.Files["patch/ui"] = good;
        server.Files["patch/bundleInfo.txt"] = list;
        screen.Patch.btnRetry.Click.Raise();
        screen.Until(() => screen.IsAtLogin);
    }

    [Fact]
    public void A_network_that_costs_money_is_used_only_when_the_player_agrees()
    {
        var (screen, server) = WithDelivery();
        using var _ = screen;
        using var __ = server;
        screen.Until(() => screen.Patch);
        // Set as soon as the patch step exists, before it has begun to fetch bundles.
        screen.Patch.editorTestValue = Reachability.Carrier;
        screen.Until(() => screen.Question);
        screen.Question!.btnNo!.Click.Raise();
        // Fifty more steps give a download time to start in spite of the "no"; it must stay
        // paused, with the bundle never asked for.
        for (int i = 0; i < 50; i++) Runtime.Step(0.1f);
        Assert.True(Patcher.Pause);
        Assert.DoesNotContain("patch/ui", server.Asked);

        // The change of network is enough to go on: no second question is answered here.
        screen.Patch.editorTestValue = Reachability.LocalNetwork;
        screen.Until(() => screen.IsAtLogin);
    }
}
