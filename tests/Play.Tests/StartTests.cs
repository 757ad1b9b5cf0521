/*
 * Starts the game through a headless Visitor and follows it to the lobby: after starts that were
 * broken off, with content from the server, and past the questions that a new player meets. One
 * visitor serves a whole test, so a second Start finds the folder as the run before left it.
 */
using Velmora.Startup;

namespace Velmora.Play.Tests;

public sealed class StartTests : IDisposable
{
    readonly Visitor visitor = new();

    public void Dispose() => visitor.Dispose();

    [Fact]
    public void Whenever_the_first_start_is_left_the_next_one_works()
    {
        string[] moments =
        [
            "Patch_Start", "Patch_ZURAdmin_CashOption", "some bundles", "Patch_End",
            "LoginStart", "connection", "login", "LoginEnd", "EnterLobby",
        ];
        foreach (var moment in moments)
        {
            var reports = new Reports();
            visitor.Start();
            // Two moments are read from the game's state and the others from its reports. "some
            // bundles" ends the run once over 30% of the patch is done.
            visitor.Until(() => moment switch
            {
                "some bundles" => Progress > 0.3f,
                "connection" => State == ClientTransportBase.STATE.TRY_LOGIN,
                _ => reports.CountOf(moment) > 0,
            });
            Runtime.End();
        }

        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        long account = GameDataManager.Instance.data.AccountUID;
        Runtime.End();

        // Now he is known, and comes in by himself.
        visitor.Presses = ["btnAgree"];
        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        Assert.Equal(account, GameDataManager.Instance.data.AccountUID);
    }

    [Fact]
    public void Content_can_be_fetched_from_the_server()
    {
        visitor.Start();
        ZURAdminSetting.Instance!.settings.bundleLocation = ZURAdminSetting.EDefaultBundleLocation.CustomCDN;
        visitor.Until(() => visitor.IsInLobby);
    }

    /// <summary>
    /// Gives 0 while the scene or its bar is missing, so a wait goes on instead of failing.
    /// </summary>
    static float Progress => Scenes.Find<Velmora_PatchScene>()?.patchProgress?.Share ?? 0;

    /// <summary>
    /// Null before there is a session or transport, which equals no state.
    /// </summary>
    static ClientTransportBase.STATE? State =>
        ClientSession.HasInstance() ? ClientSession.Instance.transport?.state : null;

    [Fact]
    public void The_first_start_asks_only_for_the_terms_and_fades_into_the_lobby()
    {
        visitor.Presses = [];
        visitor.Start();
        visitor.Press("btnGuest");

        // The words switch a term as well as its knob.
        visitor.Until(() => Scenes.Find<Velmora_AgreementUI>());
        var term = Scenes.Find<Velmora_AgreementUI>()!.listAgreementData[0];
        visitor.Wait(0.5f);
        visitor.Click(Visitor.MiddleOf(term.toggleText));
        Assert.True(term.toggle.Value);

        visitor.Presses = ["btnAgree"];
        // Also stops when the sign-in buttons return, so that this fails at once with its own
        // message and not when the wait runs out.
        visitor.Until(() => visitor.IsInLobby || visitor.Find("btnGuest") is not null);
        Assert.True(visitor.IsInLobby, "The sign-in buttons came back");
        Assert.NotNull(Scenes.Find<SceneCrossFade>());
        visitor.Until(() => !Scenes.Find<SceneCrossFade>());
    }

    [Fact]
    public void With_adverts_on_the_player_is_asked_about_them()
    {
        // Written before the start; the folder exists since the visitor was made.
        File.WriteAllText(Path.Combine(visitor.Folder, "RemoteConfig.json"), """{ "ads": true }""");
        visitor.Presses = [];
        visitor.Start();
        visitor.Press("adsEUAgreementPersonal");
        visitor.Until(() => visitor.Find("btnGuest") is not null);
        Assert.Equal(1, Preferences.GetNumber("EUAgreement"));
    }

    [Fact]
    public void An_unknown_scene_is_an_error() =>
        Assert.Throws<InvalidDataException>(() => Launcher.Start.Scene("Nowhere", Parts.Headless()));
}
