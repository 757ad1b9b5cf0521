using Velmora.Data;
using Velmora.Net;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>The title screen with the sign-in buttons. It also loads the tables and preloads the lobby.</summary>
public sealed class Velmora_LoginScene : Component
{
    const float PauseBeforeAutoLogin = 0.5f;

    [Authored] public Text version = null!, build = null!;

    /// <summary>The line that tells the state of the connection until it works.</summary>
    [Authored] public Text connectionState = null!;

    /// <summary>The buttons of the sign-in channels; none for a channel that the scene does not offer.</summary>
    [Authored] public Button? btnGuest, btnEmail, btnGoogle, btniOS, btnApple, btnEditor;

    ClientTransportBase.STATE knownState;

    (Button? Button, PlatformLoginBase Provider)[] Channels =>
    [
        (btnGuest, PlatformLoginGuest.Instance),
        (btnEmail, PlatformLoginEmail.Instance),
        (btnGoogle, PlatformLoginGoogle.Instance),
        (btniOS, PlatformLoginGameCenter.Instance),
        (btnApple, PlatformLoginApple.Instance),
        (btnEditor, PlatformLoginEditor.Instance),
    ];

    protected override void OnStarted()
    {
        GameWindows.InitUISystem();
        AudioSystem.Instance?.PlayMusic("Resources/Audio/BGM", false);
        UIScene_RewardAds.PreLoad();
        version.Content = "version : " + Application.Version;
        build.Content = "build : " + ZURAdminSetting.Instance?.settings.buildTime;

        GameInfoManager.Instance.Init();
        GameInfoManager.Instance.LoadAll();
        ClientSession.EndSinglePlay();
        RememberedSignIn.Use(ZURAdminSetting.Instance?.settings.appInfoAddress ?? "");
        LobbyScene.PreloadLobbyScene();
        LobbyScene.PreloadHeroes();
        var testedFeatures = ZURAdmin.Instance.GetOptionClass<Dictionary<string, bool>>("ABComplete");
        RemoteConfigInit.Instance.SetABComplete(testedFeatures);

        LoginBehaviour.onStartCallback = HideAllButton;
        LoginBehaviour.onErrorCallback = OnError;
        Run(Begin());
    }

    protected override void OnFrame()
    {
        var state = ClientSession.Instance.transport?.state ?? ClientTransportBase.STATE.WORKING;
        connectionState.Object.Active = state != ClientTransportBase.STATE.WORKING;
        if (state == knownState) return;
        knownState = state;
        connectionState.SetKeyFormat("접속:" + state);
    }

    /// <summary>Shows the buttons of the channels that work on this device.</summary>
    void OnError()
    {
        foreach (var (button, provider) in Channels)
            button.SetVisible(provider.IsEnableLogin);
    }

    void HideAllButton()
    {
        foreach (var (button, _) in Channels)
            button.SetVisible(false);
    }

    /// <summary>Signs in with the channel of the last time; without one, shows the buttons.</summary>
    IEnumerator<Wait?> Begin()
    {
        HideAllButton();
        var (button, returning) = Array.Find(Channels, static c => c.Button && CanResume(c.Provider));
        var lost = LostProgress.Find(returning);
        yield return Wait.For(lost);
        // If looking for it has failed, the sign-in will fail too, and tell why.
        if (lost is { IsCompletedSuccessfully: true, Result: { } question })
        {
            yield return Run(LostProgress.AskUntilAnswered(question));
            if (!Runtime.QuitAsked) OnError();
        }
        else if (button) Run(_DoLogin(button));
        else OnError();
    }

    static bool CanResume(PlatformLoginBase provider) =>
        provider.eChannelCode == ClientSession.Instance.eLoginChannelCode
        && provider.IsEnableLogin && provider.IsExistAccount;

    IEnumerator<Wait?> _DoLogin(Button button)
    {
        yield return Wait.Seconds(PauseBeforeAutoLogin);
        button.Click.Raise();
    }
}
