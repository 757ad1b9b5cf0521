namespace Velmora.DevTools;

/// <summary>Asks for an id and a password. Only the id is remembered: no store here protects a password.</summary>
public sealed class UIPopup_Login : PrototypePopup
{
    const string RememberedID = "login_id";

    [Authored] public InputField id = null!, password = null!;
    [Authored] public Button btnLogin = null!;
    [Authored] public ErrorLine error = null!;

    protected override void OnStarted()
    {
        btnLogin.Click.Listen(OnClickLogin);
        id.Text = Preferences.GetText(RememberedID);
    }

    void OnClickLogin()
    {
        if (id.Text == "" || password.Text == "") return;
        Preferences.Set(RememberedID, id.Text);
        RPGLobbyPlayer.localPlayer?.CmdLogin(id.Text, password.Text);
    }

    public void ShowRefusal()
    {
        password.Text = "";
        password.Focus();
        error.ShowVerbatim("Wrong password, or too many tries.");
    }
}
