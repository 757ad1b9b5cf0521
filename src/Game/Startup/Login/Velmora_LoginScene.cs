using Velmora.Data;
using Velmora.Net;
using Velmora.Screens;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>The title screen, where the player signs in. While he looks at it, the tables and the lobby are loaded.</summary>
public sealed class Velmora_LoginScene : Component
{
    const float PauseBeforeAutoLogin = 0.5f;

    [Authored] public Text version = null!, build = null!;

    /// <summary>Tells about the way to the game server as long as it does not stand.</summary>
    [Authored] public Text connectionState = null!;

    /// <summary>One for each way to sign in. What a scene does not offer may be missing.</summary>
    [Authored] public Button? btnGuest, btnEmail, btnGoogle, btniOS, btnApple, btnEditor;

    ClientTransportBase.STATE knownState;

    (Button? Button, PlatformLoginBase Provider)[] Channels =>
    [
        (btnGuest, PlatformLoginGuest.Instance), (btnEmail, PlatformLoginEmail.Instance), (btnGoogle, PlatformLoginGoogle.Instance),
        (btniOS, PlatformLoginGameCenter.Instance), (btnApple, PlatformLoginApple.Instance), (btnEditor, PlatformLoginEditor.Instance),
    ];

    protected override void OnStarted()
    {
        Velmora_Lobby.InitUISystem();
        AudioSystem.Instance?.PlayMusic("Resources/Audio/BGM", false);
        UIScene_RewardAds.PreLoad();
        version.Content = "version : " + Application.Version;
        build.Content = "build : " + ZURAdminSetting.Instance?.settings.buildTime;

        GameInfoManager.Instance.Init();
        GameInfoManager.Instance.LoadAll();
        ClientSession.singlePlay = false;
        Velmora_Lobby.PreloadLobbyScene();
        RemoteConfigInit.Instance.SetABComplete(ZURAdmin.Instance.GetOptionClass<Dictionary<string, bool>>("ABComplete"));
        OnError();
        OnAutoLogin();
    }

    protected override void OnFrame()
    {
        var state = ClientSession.Instance.transport?.state ?? ClientTransportBase.STATE.WORKING;
        connectionState.Object.Active = state != ClientTransportBase.STATE.WORKING;
        if (state == knownState) return;
        knownState = state;
        connectionState.SetKeyFormat("접속:" + state);
    }

    /// <summary>The player chooses how to go on.</summary>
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

    /// <summary>Who has been here before goes on as he came.</summary>
    void OnAutoLogin()
    {
        LoginBehaviour.onErrorCallback = OnError;
        var last = ClientSession.Instance.eLoginChannelCode;
        foreach (var (button, provider) in Channels)
            if (button && provider.eChannelCode == last && provider.IsEnableLogin && provider.IsExistAccount) Run(_DoLogin(button));
    }

    IEnumerator<Wait?> _DoLogin(Button button)
    {
        HideAllButton();
        yield return Wait.Seconds(PauseBeforeAutoLogin);
        button.Click.Raise();
    }
}
