using Velmora.Net;
using Velmora.Screens;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>One way into the game, from the pressed button to the lobby: the provider says who the player is, the server gives his account, he agrees to the terms.</summary>
public abstract class LoginBehaviour : Component
{
    public enum LoginState { Waiting, Ing, Error, Agreement, Success }

    /// <summary>Tells how it goes.</summary>
    [Authored] public Text? result_text;

    /// <summary>Panels with terms, shown one after another.</summary>
    [Authored] public List<Velmora_AgreementUI> listAgreementUI = [];

    /// <summary>Called after each failure: the player chooses again.</summary>
    public static Action? onErrorCallback;

    static LoginBehaviour() => Runtime.Ended += () => onErrorCallback = null;

    public LoginState state { get; private set; }

    protected bool MayStart => Provider.IsEnableLogin && state is LoginState.Waiting or LoginState.Error;

    protected abstract PlatformLoginBase Provider { get; }

    [Bindable]
    public virtual void DoLogin()
    {
        if (MayStart) Authenticate();
    }

    protected void Authenticate()
    {
        state = LoginState.Ing;
        ClientSession.IncWaitingCount(GetType());
        Velmora_Analytics.LogEvent(Velmora_Analytics.loginStart);
        Provider.DoAuthenticate(OnError, () => Run(Login()), _UpdateText);
    }

    void OnError(string error)
    {
        Debug.LogError("Callback Login Error : " + error);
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
        if (session.IsReadyForStart) yield return Run(_UpdateAgreement());
        else Fail();
    }

    /// <summary>A verdict that lets the player in holds for the whole run. Any other is asked for again at the next try.</summary>
    IEnumerator<Wait?> StartZURAdminLogin()
    {
        var service = ZURAdmin.Instance;
        if (service.IsLoginSuccess) yield break;
        yield return Run(service.Login(static verdict => Velmora_Analytics.Service.SetUserProperty("Country", verdict.ClientCountryCode), static e => Debug.LogException(e)));
        switch (service.m_LoginResult?.State)
        {
            case "OK" or "UpdateRecommand": break;
            case "ForceUpdate": Ask("Admin:ForceUpdate", () => Device.OpenAddress(service.m_LoginResult.MarketLink)); break;
            case "ServerDown": Ask("Admin:ServerDown", ZURAdmin.QuitApp); break;
            default: Ask("Admin:UnknownError", ZURAdmin.QuitApp); break;
        }
    }

    static void Ask(string key, Action onYes) => UISystem.Instance.ShowMsgBox<UIMessageBox_YesNo>("UIMessageBox_YesNo")?.SetData(new(key), onYes);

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
        state = LoginState.Success;
        Velmora_Analytics.LogEvent(Velmora_Analytics.loginEnd);
        Velmora_Analytics.LogEvent($"LoginEnd_{Provider.eChannelCode}");
        GoogleAchievements.Instance.LoadAchievements();
        GoogleAchievements.Instance.IncrementAchievement(GoogleAchievements.FirstSignIn, 1);
        Scenes.ActiveChanged += Velmora_LobbyBattle.OnAfterLogin;
        Velmora_Lobby.PreloadLobbyScene();
        Velmora_Lobby.ChangeToLobbyScene();
    }
}
