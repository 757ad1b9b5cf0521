using System.Text;
using System.Text.Json;

namespace Velmora.Startup;

/// <summary>Calls to the web service that keeps the e-mail accounts.</summary>
static class AccountService
{
    // The results that the game acts on. All others are only shown.
    public const string OK = "OK", SignInRefused = "SignInRefused", NoAnswer = "NoAnswer";

    /// <summary>The beginning of results that are the server's own trouble, in the words of its refusals.</summary>
    public const string ServerTrouble = "Server:";

    const string NotTrusted = ServerTrouble + "NotTrusted";
    const float TimeLimit = 30;

    public sealed class Reply
    {
        public string Result = "", UserID = "", SessionToken = "";
    }

    /// <param name="onReply">Called exactly once, even when the service can't be reached.</param>
    public static IEnumerator<Wait?> Call(string call, Dictionary<string, string> fields, Action<Reply> onReply)
    {
        var address = $"{ZURAdminSetting.Instance?.settings.appInfoAddress}Account/{call}";
        if (IsUnencrypted(address))
        {
            Debug.LogError(address + " would get a password that anybody on the way can read");
            onReply(new() { Result = NoAnswer });
            yield break;
        }
        fields["DeviceID"] = Device.UniqueId;
        var body = Encoding.UTF8.GetBytes(Json.Write(fields));
        var request = new WebRequest(address, "POST") { Body = body, TimeLimit = TimeLimit };
        yield return request.Send();
        if (request.IsUntrusted) Debug.LogWarning(request.Error);
        onReply(Read(request) ?? new() { Result = request.IsUntrusted ? NotTrusted : NoAnswer });
    }

    static bool IsUnencrypted(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttp && !uri.IsLoopback;

    static Reply? Read(WebRequest answered)
    {
        if (answered.Error != "") return null;
        try { return Json.Read<Reply>(answered.Text); }
        catch (JsonException) { return null; }
    }
}
