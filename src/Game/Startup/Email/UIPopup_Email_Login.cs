using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>The form for signing in to an e-mail account; it also leads to the registration.</summary>
public sealed class UIPopup_Email_Login : EmailForm
{
    [Authored] public Button btnLogin = null!;

    /// <summary>The text that says what an e-mail account is good for.</summary>
    [Authored] public Text textHint = null!;

    /// <summary>Called with the id of the user who has signed in.</summary>
    public Action<string>? onEmailLoginSuccess;

    protected override (Button, string) Main => (btnLogin, "Email_SignIn");

    /// <summary>Opens the form, and closes it once the player has signed in or registered.</summary>
    public static void Open(Action onSignedIn)
    {
        if (UISystem.Instance.Show<UIPopup_Email_Login>() is not { } form) return;
        form.onEmailLoginSuccess = _ =>
        {
            form.Close();
            onSignedIn();
        };
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        textHint.SetKey(BuiltInServer.KeyHere("Email_New"));
        btnLogin.Click.Listen(OnClickLogin);
    }

    void OnClickLogin()
    {
        if (bInProcess) return;
        SetInProcess(true);
        var provider = PlatformLoginEmail.Instance;
        provider.SignInWithEmailAndPassword(email.Text, password.Text, OnSignInError, OnLoginComplete);
    }

    void OnSignInError(string error)
    {
        SetInProcess(false);
        MessageBoxes.Tell(LocalizedKeyArgs.FromString(PlatformLoginEmail.GetAuthError(error)));
    }

    protected override void OnClickRegister()
    {
        if (bInProcess) return;
        if (UISystem.Instance.Show<UIPopup_Email_Register>() is not { } register) return;
        register.SetEmail(email.Text);
        register.onSuccess = OnLoginComplete;
    }

    void OnLoginComplete(string id)
    {
        SetInProcess(false);
        onEmailLoginSuccess?.Invoke(id);
    }
}
