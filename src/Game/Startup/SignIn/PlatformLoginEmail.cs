using System.Text;

namespace Velmora.Startup;

/// <summary>
/// Players who sign in with an e-mail address. The device keeps the address and a token of the account service, never the password.
/// A failure is told by its name in the service; <see cref="GetAuthError"/> has the words for it.
/// </summary>
public sealed class PlatformLoginEmail : PlatformLogin<PlatformLoginEmail>, PlatformLoginBase
{
    const string UserKey = "EmailLoginID", AddressKey = "EmailLoginEmail", TokenKey = "EmailLoginToken";
    const float TimeLimit = 30;

    sealed class Reply
    {
        public string Result = "", UserID = "", SessionToken = "";
    }

    public override ELoginChannelCode eChannelCode => ELoginChannelCode.Email;
    public override string userID => Preferences.GetText(UserKey);
    public string email => Preferences.GetText(AddressKey);
    public bool IsExistAccount => userID != "" && UIPopup_Email_Register.IsValidEmail(email) == UIPopup_Email_Register.ParamError.OK;

    public void SignInWithEmailAndPassword(string email, string password, Action<string>? onError, Action<string>? onComplete) => Run(Enter("SignIn", email, password, onError, onComplete));
    public void CreateEmailUser(string email, string password, Action<string>? onError, Action<string>? onComplete) => Run(Enter("Create", email, password, onError, onComplete));

    /// <summary>The device forgets the account, and the service the device.</summary>
    public void SignOut(Action onDone)
    {
        if (userID == "")
        {
            onDone();
            return;
        }
        var session = Session;
        Remember("", "", "");
        Run(Ask("SignOut", session, _ => onDone(), _ => onDone()));
    }

    public static string GetAuthError(string name) => StringManager.Instance.GetString("AuthError." + name) is { Length: > 0 } text ? text : name;

    /// <summary>The service may have ended the session meanwhile: then the player has to type his password again.</summary>
    protected override void Authenticate()
    {
        if (!IsExistAccount) onError?.Invoke($"{eChannelCode} login : nobody is signed in");
        else Run(Ask("Resume", Session, name =>
        {
            if (name != NoAnswer) Remember("", "", "");
            onError?.Invoke(GetAuthError(name));
        }, _ =>
        {
            onDisplayText?.Invoke($"{eChannelCode} login Result : {email}");
            onComplete?.Invoke();
        }));
    }

    IEnumerator<Wait?> Enter(string call, string email, string password, Action<string>? onError, Action<string>? onComplete) =>
        Ask(call, new() { ["Email"] = email, ["Password"] = password }, onError, reply =>
        {
            Remember(reply.UserID, email, reply.SessionToken);
            onComplete?.Invoke(reply.UserID);
        });

    Dictionary<string, string> Session => new() { ["UserID"] = userID, ["SessionToken"] = Preferences.GetText(TokenKey) };

    static void Remember(string user, string address, string token)
    {
        Preferences.Set(UserKey, user);
        Preferences.Set(AddressKey, address);
        Preferences.Set(TokenKey, token);
        Preferences.Flush();
    }

    // ---- the account service ----

    const string NoAnswer = "NoAnswer";

    static IEnumerator<Wait?> Ask(string call, Dictionary<string, string> question, Action<string>? onError, Action<Reply> onComplete)
    {
        question["DeviceID"] = Device.UniqueId;
        var address = $"{ZURAdminSetting.Instance?.settings.appInfoAddress}Account/{call}";
        if (IsOpenToOthers(address))
        {
            Debug.LogError(address + " would get a password that anybody on the way can read");
            onError?.Invoke(NoAnswer);
            yield break;
        }
        var request = new WebRequest(address, "POST")
        {
            Body = Encoding.UTF8.GetBytes(Json.Write(question)),
            TimeLimit = TimeLimit,
        };
        yield return request.Send();
        if (Read(request) is not { } reply) onError?.Invoke(NoAnswer);
        else if (reply.Result != "OK") onError?.Invoke(reply.Result);
        else onComplete(reply);
    }

    static bool IsOpenToOthers(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttp && !uri.IsLoopback;

    static Reply? Read(WebRequest answered)
    {
        if (answered.Error != "") return null;
        try { return Json.Read<Reply>(answered.Text); }
        catch (System.Text.Json.JsonException) { return null; }
    }
}
