using Velmora.Net;
using static Velmora.Startup.UIPopup_Email_Register;

namespace Velmora.Startup;

/// <summary>
/// Sign-in with an e-mail address. The device keeps the address and a session token, never the password.
/// The forms get failures by their name in the account service; <see cref="GetAuthError"/> gives the player's text.
/// </summary>
public sealed class PlatformLoginEmail : PlatformLogin<PlatformLoginEmail>, PlatformLoginBase
{
    /// <summary>The last call that a form has made.</summary>
    Routine? call;

    public override ELoginChannelCode eChannelCode => ELoginChannelCode.Email;
    public override string userID => Preferences.GetText(RememberedSignIn.EmailUser);
    public string email => Preferences.GetText(RememberedSignIn.EmailAddress);
    public bool IsExistAccount => userID != "" && IsValidEmail(email) == ParamError.OK;

    Dictionary<string, string> Session =>
        new() { ["UserID"] = userID, ["SessionToken"] = Preferences.GetText(RememberedSignIn.EmailToken) };

    public void SignInWithEmailAndPassword(
        string email, string password, Action<string>? onError, Action<string>? onComplete) =>
        BeginSession("SignIn", email.Trim(), password, onError, onComplete);

    public void CreateEmailUser(string email, string password, Action<string>? onError, Action<string>? onComplete) =>
        BeginSession("Create", email.Trim(), password, onError, onComplete);

    /// <summary>Drops the answer to the last call, because the form that asked has been closed.</summary>
    public void DropCall() => call?.Stop();

    /// <summary>Forgets the address at once, and ends its session in the account service.</summary>
    public void SignOut(Action? onDone = null)
    {
        if (userID == "")
        {
            onDone?.Invoke();
            return;
        }
        var session = Session;
        Remember("", "", "");
        Run(AccountService.Call("SignOut", session, _ => onDone?.Invoke()));
    }

    public static string GetAuthError(string name)
    {
        var text = IsServerTrouble(name)
            ? BuiltInServer.TextOf(name)
            : StringManager.Instance.GetString("AuthError." + name);
        return text != "" ? text : name;
    }

    static bool IsServerTrouble(string result) =>
        result.StartsWith(AccountService.ServerTrouble, StringComparison.Ordinal);

    protected override void Authenticate()
    {
        if (IsExistAccount) Run(AccountService.Call("Resume", Session, OnResumed));
        else onError?.Invoke(GetAuthError("SessionEnded"));
    }

    void OnResumed(AccountService.Reply reply)
    {
        switch (reply.Result)
        {
            // When the service is in trouble or starts anew, it can't judge the session.
            // The entry server checks it too, and tells what is wrong.
            case AccountService.OK or AccountService.NoAnswer:
            case var result when IsServerTrouble(result):
                onDisplayText?.Invoke($"{eChannelCode} login Result : {email}");
                onComplete?.Invoke();
                break;
            case AccountService.SignInRefused:
                Remember("", "", "");
                onError?.Invoke(GetAuthError("SessionEnded"));
                break;
            default:
                onError?.Invoke(GetAuthError(reply.Result));
                break;
        }
    }

    void BeginSession(string api, string email, string password, Action<string>? onError, Action<string>? onComplete)
    {
        call = Run(AccountService.Call(api, new() { ["Email"] = email, ["Password"] = password }, OnReply));

        void OnReply(AccountService.Reply reply)
        {
            if (reply.Result != AccountService.OK)
            {
                onError?.Invoke(reply.Result);
                return;
            }
            Remember(reply.UserID, email, reply.SessionToken);
            onComplete?.Invoke(reply.UserID);
        }
    }

    static void Remember(string user, string address, string token)
    {
        Preferences.Set(RememberedSignIn.EmailUser, user);
        Preferences.Set(RememberedSignIn.EmailAddress, address);
        Preferences.Set(RememberedSignIn.EmailToken, token);
        Preferences.Flush();
    }
}
