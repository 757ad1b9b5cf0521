using System.Text;
using System.Text.Json;

namespace Velmora.Core;

/// <summary>
/// The client of the app-information service: version check, device token and options.
/// It is asked first, since its options name the entry server.
/// </summary>
public sealed partial class ZURAdmin : MonoSingleton<ZURAdmin>
{
    const float PauseAfterFailure = 1, TimeLimit = 10;

    static ZURAdminSetting.SettingValues Settings => ZURAdminSetting.Instance?.settings ?? new();

    /// <summary>The last answer, whether to the version check or to the login.</summary>
    public ZVersionCheckResult? m_VersionCheckResult { get; private set; }

    /// <summary>The answer to the login; null while it is under way.</summary>
    public ZVersionCheckResult? m_LoginResult { get; private set; }

    public bool IsLoginSuccess => m_LoginResult is { State: "OK" or "UpdateRecommand" };
    public string loginToken => m_LoginResult?.Token ?? "";

    /// <summary>The player's country. If the service can't tell it, the device does.</summary>
    public string countryCode =>
        m_LoginResult?.ClientCountryCode is { Length: > 0 } country ? country : Device.Region;

    public static void QuitApp() => Runtime.Quit();

    protected override void OnCreated()
    {
        base.OnCreated();
        WebRoutes.KnownCertificate = Settings.serverFingerprint;
    }

    /// <summary>Runs the version check, and retries until the service is reached.</summary>
    public IEnumerator<Wait?> Startup(Action<ZVersionCheckResult> funcSuccess, Action<Exception>? funcFail) =>
        Ask("CheckAppVersion",
        [
            ("AppCode", Settings.AppCode), ("PublishCode", Settings.PublishCode), ("BuildType", Settings.BuildType),
            ("Version", Application.Version), ("MarketType", Settings.Market),
        ], funcSuccess, funcFail);

    public IEnumerator<Wait?> Login(Action<ZVersionCheckResult> funcSuccess, Action<Exception>? funcFail)
    {
        m_LoginResult = null;
        return Ask("Login",
            [
                ("AppCode", Settings.AppCode), ("PublishCode", Settings.PublishCode),
                ("ServerSetCode", Settings.ServerSetCode), ("BuildType", Settings.BuildType),
                ("Version", Application.Version), ("DeviceID", Device.UniqueId), ("MarketType", Settings.Market),
            ],
            result =>
            {
                m_LoginResult = result;
                funcSuccess(result);
            }, funcFail);
    }

    IEnumerator<Wait?> Ask(
        string api, IReadOnlyList<(string, string)> parameters, Action<ZVersionCheckResult> funcSuccess,
        Action<Exception>? funcFail) =>
        CallRestAPI(api, parameters, (_, text) =>
        {
            if (Read<ZVersionCheckResult>(text) is { } result)
            {
                m_VersionCheckResult = result;
                funcSuccess(result);
            }
            else funcFail?.Invoke(new InvalidDataException($"AppInfo unkown error : return {text}"));
        }, retryOnHttpError: true);

    // ---- one call ----

    /// <param name="callback">Gets the error, if there is one, and the text of the answer.</param>
    public IEnumerator<Wait?> CallRestAPI(
        string api, IReadOnlyList<(string, string)> parameters, Action<Exception?, string> callback,
        bool retryOnHttpError)
    {
        var address = AddressOf(api, parameters);
        WebRequest request;
        while (true)
        {
            request = new(address) { TimeLimit = TimeLimit };
            yield return request.Send();
            if (request.IsUntrusted) ServerTrust.Deny(request.Error);
            else if (!request.IsNetworkFailure) ServerTrust.Confirm();
            if (request.Error == "" || !retryOnHttpError) break;
            yield return Wait.RealSeconds(PauseAfterFailure);
        }
        if (request.Error == "") callback(null, request.Text);
        else callback(new IOException($"{request.Error} : {address}"), "");
    }

    static string AddressOf(string api, IReadOnlyList<(string, string)> parameters) =>
        _BuildGetUri($"{Settings.appInfoAddress}Service/{api}", parameters);

    /// <summary>Puts an address together, as in "address?a=1&amp;b=2&amp;".</summary>
    public static string _BuildGetUri(string address, IReadOnlyList<(string Name, string Value)> parameters)
    {
        if (parameters.Count == 0) return address;
        var uri = new StringBuilder(address).Append('?');
        foreach (var (name, value) in parameters)
            uri.Append($"{Uri.EscapeDataString(name)}={Uri.EscapeDataString(value)}&");
        return uri.ToString();
    }

    /// <summary>Reads an answer; null for a text that is no valid JSON.</summary>
    static T? Read<T>(string text) where T : class
    {
        try { return Json.Read<T>(text); }
        catch (JsonException) { return null; }
    }
}
