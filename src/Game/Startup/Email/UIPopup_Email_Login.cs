using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>Signs in to an e-mail account, or leads to a new one. Whoever opens it hears of the success, and closes it.</summary>
public sealed class UIPopup_Email_Login : UIPopup
{
    [Authored] public InputField email = null!, password = null!;
    [Authored] public Button btnClose = null!, btnRegister = null!, btnLogin = null!;

    /// <summary>Gets the id of the user who is signed in now.</summary>
    public Action<string>? onEmailLoginSuccess;

    bool bInProcess;

    protected override void OnStarted()
    {
        btnLogin.Click.Listen(OnClickLogin);
        btnRegister.Click.Listen(OnClickRegister);
        btnClose.Click.Listen(OnClickClose);
    }

    void OnClickLogin()
    {
        if (bInProcess) return;
        bInProcess = true;
        PlatformLoginEmail.Instance.SignInWithEmailAndPassword(email.Text, password.Text, OnSignInError, OnLoginComplete);
    }

    void OnSignInError(string error)
    {
        bInProcess = false;
        UISystem.Instance.ShowMsgBox<UIMessageBox_OK>("UIMessageBox_OK")?.SetData(LocalizedKeyArgs.FromString(PlatformLoginEmail.GetAuthError(error)));
    }

    void OnClickRegister()
    {
        if (bInProcess || UISystem.Instance.Show<UIPopup_Email_Register>("UIPopup_Email_Register") is not { } register) return;
        register.SetEmail(email.Text);
        register.onSuccess = OnLoginComplete;
    }

    void OnLoginComplete(string id)
    {
        bInProcess = false;
        onEmailLoginSuccess?.Invoke(id);
    }

    public void OnClickClose()
    {
        if (!bInProcess) Close();
    }

    public override void OnESC() => OnClickClose();
}
