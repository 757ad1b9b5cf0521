using Velmora.Data;
using Velmora.Net;
using Velmora.Screens;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>
/// The sign-in flow of one channel, from its button to the lobby: the provider identifies the player,
/// the server sends the account, the player agrees to the terms.
/// </summary>
public abstract class LoginBehaviour : Component
{
    public enum LoginState { Waiting, Ing, Error, Agreement, Success }

    /// <summary>The line that tells how far the sign-in is; none = nothing is told.</summary>
    [Authored] public Text? result_text;

    /// <summary>The panels with terms, which are shown one after another.</summary>
    [Authored] public List<Velmora_AgreementUI> listAgreementUI = [];

    /// <summary>Called when a sign-in begins, and when it fails: the login scene hides and shows its buttons.</summary>
    public static ref Action? onStartCallback => ref started.Value;
    public static ref Action? onErrorCallback => ref failed.Value;
    static readonly PerRun<Action?> started = new(), failed = new();

    public LoginState state { get; private set; }

    protected abstract PlatformLoginBase Provider { get; }

    bool MayStart => Provider.IsEnableLogin && state is LoginState.Waiting or LoginState.Error;

    [Bindable]
    public void DoLogin()
    {
        if (!MayStart) return;
        try
        {
            // The device's id is read now, since every channel signs in with it.
            _ = Device.UniqueId;
            Begin();
        }
        catch (Exception e) when (e.IsFileError())
        {
            OnError(FileTroubles.Explain(e, Device.UniqueIdFile).ToString());
        }
    }

    protected virtual void Begin() => Authenticate();

    protected void Authenticate()
    {
        state = LoginState.Ing;
        onStartCallback?.Invoke();
        ClientSession.IncWaitingCount(GetType());
        Velmora_Analytics.LogEvent(Velmora_Analytics.loginStart);
        Provider.DoAuthenticate(OnError, () => Run(Login()), _UpdateText);
    }

    void OnError(string error)
    {
        Debug.LogError("Callback Login Error : " + error);
        MessageBoxes.Tell(LocalizedKeyArgs.FromString(error));
        Fail();
    }

    void Fail()
    {
        state = LoginState.Error;
        ClientSession.DecWaitingCount(GetType().Name);
        _UpdateText("");
        onErrorCallback?.Invoke();
    }

    void _UpdateText(string text)
    {
        if (result_text) result_text.Content = text;
    }

    IEnumerator<Wait?> Login()
    {
        yield return Run(StartZURAdminLogin());
        var session = ClientSession.Instance;
        if (ZURAdmin.Instance.IsLoginSuccess)
        {
            _UpdateText("request token...");
            session.Init();
            var id = Provider.externalLoginID;
            session.InitSession(id);
            session.Send_LOGIN_REQ(id);
            while (ClientSession.IsWaitingFor(nameof(LOGIN_ACK))) yield return null;
        }
        if (session.IsReadyForStart)
        {
            yield return Run(_UpdateAgreement());
            yield break;
        }
        session.EndSession();
        Fail();
    }

    /// <summary>Signs in to the app-information service. Only a good verdict is kept for later tries.</summary>
    IEnumerator<Wait?> StartZURAdminLogin()
    {
        var service = ZURAdmin.Instance;
        if (service.IsLoginSuccess) yield break;
        yield return Run(service.Login(_ => ReportCountry(), static e => Debug.LogException(e)));
        if (!service.IsLoginSuccess) TellVerdict(service.m_LoginResult);
    }

    static void ReportCountry() =>
        Velmora_Analytics.Service.SetUserProperty("Country", ZURAdmin.Instance.countryCode);

    static void TellVerdict(ZVersionCheckResult? verdict)
    {
        switch (verdict?.State)
        {
            case "ForceUpdate" when verdict.MarketLink == "": MessageBoxes.Tell(verdict.OtherVersion); break;
            case "ForceUpdate": MessageBoxes.Ask(new("Admin:ForceUpdate"), OpenStorePage); break;
            case "ServerDown": MessageBoxes.Ask(new("Admin:ServerDown"), ZURAdmin.QuitApp); break;
            default: MessageBoxes.Ask(new("Admin:UnknownError"), ZURAdmin.QuitApp); break;
        }

        void OpenStorePage() => Device.OpenAddress(verdict.MarketLink);
    }

    IEnumerator<Wait?> _UpdateAgreement()
    {
        state = LoginState.Agreement;
        ClientSession.DecWaitingCount(GetType().Name);
        _UpdateText("");
        foreach (var panel in listAgreementUI)
        {
            while (!panel.IsComplete)
            {
                panel.Object.Active = true;
                yield return null;
            }
            panel.Object.Active = false;
        }
        ClientSession.Instance.Send_UPDATE_AGREEMENT_REQ();
        EnterLobby();
    }

    void EnterLobby()
    {
        state = LoginState.Success;
        Velmora_Analytics.LogEvent(Velmora_Analytics.loginEnd);
        Velmora_Analytics.LogEvent($"LoginEnd_{Provider.eChannelCode}");
        Scenes.ActiveChanged += Velmora_LobbyBattle.OnAfterLogin;
        LobbyScene.PreloadLobbyScene();
        LobbyScene.ChangeToLobbyScene();

        // The player doesn't wait for these, whatever the platform does.
        GoogleAchievements.Instance.LoadAchievements();
        GoogleAchievements.Instance.IncrementAchievement(GoogleAchievements.FirstSignIn, 1);
    }
}
