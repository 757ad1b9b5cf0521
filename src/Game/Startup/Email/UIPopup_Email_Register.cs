using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>Makes a new e-mail account.</summary>
public sealed class UIPopup_Email_Register : EmailForm
{
    public enum ParamError { OK, EmailError, Password_not_match, Password_too_short }

    const int ShortestPassword = 6;

    [Authored] public InputField password2 = null!;

    /// <summary>The line that says what was wrong at the last try.</summary>
    [Authored] public ErrorLine errorText = null!;

    /// <summary>Called with the id of the new user, who is signed in at once.</summary>
    public Action<string>? onSuccess;

    protected override (Button, string) Main => (btnRegister, "Email_Create");

    public void SetEmail(string text) => email.Text = text;

    /// <summary>What is wrong with an address. This check is rough; the account service does the strict one.</summary>
    public static ParamError IsValidEmail(string? text) =>
        text?.Split('@') is [_, _] && text.LastIndexOf('.') > text.IndexOf('@') ? ParamError.OK : ParamError.EmailError;

    public static ParamError CheckParams(string email, string password, string password2)
    {
        if (IsValidEmail(email.Trim()) != ParamError.OK) return ParamError.EmailError;
        if (password != password2) return ParamError.Password_not_match;
        return password.Length < ShortestPassword ? ParamError.Password_too_short : ParamError.OK;
    }

    protected override void OnClickRegister()
    {
        if (bInProcess) return;
        if (CheckParams(email.Text, password.Text, password2.Text) is not ParamError.OK and var wrong)
        {
            errorText.Show(new("ParamError." + wrong));
            return;
        }
        errorText.Clear();
        SetInProcess(true);
        PlatformLoginEmail.Instance.CreateEmailUser(email.Text, password.Text, OnCreateUserError, OnCreateComplete);
    }

    void OnCreateComplete(string userid)
    {
        SetInProcess(false);
        Close();
        onSuccess?.Invoke(userid);
    }

    void OnCreateUserError(string error)
    {
        SetInProcess(false);
        errorText.ShowVerbatim(PlatformLoginEmail.GetAuthError(error));
    }
}
