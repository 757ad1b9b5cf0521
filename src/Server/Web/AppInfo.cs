/*
 * Routes a client's web call by method and path and turns the result into a JSON answer. The GET
 * calls are answered from the query, the server options and the device tokens. The POST calls read
 * a JSON body and hand it to the e-mail accounts, whose outcome comes back as status 200 with a
 * Result, even for a refusal. A request that lacks something gets 400, an unknown path 404.
 */
using System.Text.Json;

namespace Velmora.Server;

/// <summary>
/// The web services that clients call before they play: version check, options, device tokens and e-mail sign-in.
/// Only the e-mail calls wait for the server's thread.
/// </summary>
public sealed class AppInfo
{
    readonly GameServerCore core;
    readonly ServerOptions options;
    /// <summary>
    /// Verdict issues from these and SignIn.Connect checks with them through IsDeviceToken, so a
    /// client needs its token from here before it can connect.
    /// </summary>
    readonly DeviceTokens tokens;
    readonly EmailAccounts emails;

    internal AppInfo(GameServerCore core, ServerOptions options)
    {
        (this.core, this.options) = (core, options);
        tokens = new(options.Clock);
        emails = new(core, options.Clock);
    }

    /// <summary>Whether the token was given to that device.</summary>
    public bool IsDeviceToken(string deviceID, string token) => tokens.IsValid(deviceID, token);

    /// <param name="method">"GET" or "POST".</param>
    /// <param name="path">As in "/Service/GetOption".</param>
    /// <param name="query">What follows the path, with its question mark.</param>
    public async Task<WebAnswer> Answer(
        string method, string path, string query, ReadOnlyMemory<byte> body = default, Caller caller = default)
    {
        try
        {
            // Read runs before the e-mail call begins, so a bad body ends in the catch below as
            // 400. Failures of the awaited work are handled in ResultOf instead. Method and path
            // must match exactly, case included.
            return (method, path) switch
            {
                ("GET", "/Service/CheckAppVersion") =>
                    Text(Verdict(Parameters(query, "AppCode", "PublishCode", "BuildType", "Version", "MarketType"))),
                ("GET", "/Service/Login") => Text(Verdict(Parameters(
                    query, "AppCode", "PublishCode", "ServerSetCode", "BuildType", "Version", "DeviceID",
                    "MarketType"))),
                ("GET", "/Service/GetOption") => Text(Options(Parameters(query, "AppCode", "PublishCode", "ZoneCode"))),
                ("GET", "/Service/CheckDeviceToken") =>
                    Text(IsToken(Parameters(query, "AppCode", "PublishCode", "ZoneCode", "DeviceID", "DeviceToken"))),
                ("POST", "/Account/Create") => await Tell(emails.Create(caller, Read<Credentials>(body))),
                ("POST", "/Account/SignIn") => await Tell(emails.SignIn(caller, Read<Credentials>(body))),
                ("POST", "/Account/Resume") => await Tell(emails.Resume(caller, Read<EmailSession>(body))),
                ("POST", "/Account/SignOut") => await Tell(emails.SignOut(caller, Read<EmailSession>(body))),
                _ => new(404, ""),
            };
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException) { return new(400, e.Message); }

        // UserID and SessionToken are left out when there is no user, as after a failure, for
        // which ResultOf returns both empty.
        async Task<WebAnswer> Tell(Task<EmailAccounts.Reply> coming)
        {
            var (result, userID, token) = await ResultOf(coming, caller);
            if (result != nameof(EmailAccounts.Result.OK)) core.Log.Warn(caller.From, $"{path} refused: {result}");
            return userID == ""
                ? Text(new { Result = result })
                : Text(new { Result = result, UserID = userID, SessionToken = token });
        }
    }

    /// <summary>
    /// The serializer goes by the runtime type, so the property names of the anonymous objects are
    /// what clients read: renaming one changes the protocol. The bool of IsToken becomes a bare
    /// true or false.
    /// </summary>
    static WebAnswer Text(object answer) => new(200, JsonSerializer.SerializeToUtf8Bytes(answer));

    // ---- version check and options ----

    object Verdict(Dictionary<string, string> asked) => new
    {
        State = StateFor(asked["Version"]), ServerVersion = Application.Version, options.ZoneCode, options.MarketLink,
        DelayTime = "", MaStartTimeUTC = "", MaEndTimeUTC = "", MsgOngoing = "",
        Token = asked.TryGetValue("DeviceID", out var device) ? tokens.Issue(device) : "",
        ClientIP = "", ClientCountryCode = "",
    };

    /// <summary>Other versions may have other prices, or not understand the server's messages.</summary>
    string StateFor(string version) =>
        options.IsOpen && version != Application.Version ? "ForceUpdate" : options.ServiceState;

    /// <summary>
    /// An empty content address drops the "cdn" row, while other rows stay with an empty value.
    /// Concat needs both anonymous types to have the same property names, types and order.
    /// </summary>
    object Options(Dictionary<string, string> _) => new[]
    {
        new { Option = "server", Value = options.PublicAddress },
        new { Option = "serverDomain", Value = "" },
        new { Option = "StartHero", Value = "" },
        new { Option = "DisableAutoRedirect", Value = "false" },
        new { Option = "ABComplete", Value = "{}" },
        new { Option = "cdn", Value = options.ContentAddress },
    }.Where(o => o.Option != "cdn" || o.Value != "")
        .Concat(options.MoreOptions.Select(more => new { Option = more.Key, more.Value }));

    object IsToken(Dictionary<string, string> asked) => tokens.IsValid(asked["DeviceID"], asked["DeviceToken"]);

    /// <exception cref="KeyNotFoundException">One of them is missing.</exception>
    static Dictionary<string, string> Parameters(string query, params ReadOnlySpan<string> names)
    {
        // Splits each part at its first equals sign only: "?A=1&B=x%3Dy=z" gives A "1" and B
        // "x=y=z". A part without the sign is skipped, "A=" counts as present but empty, and the
        // first of repeated names wins.
        var given = query.TrimStart('?').Split('&').Select(part => part.Split('=', 2)).Where(p => p.Length == 2)
            .GroupBy(p => p[0], p => Uri.UnescapeDataString(p[1])).ToDictionary(same => same.Key, same => same.First());
        // Names that were not asked for stay in the result. Verdict relies on that when it looks
        // for a DeviceID, which the version check does not demand.
        foreach (var name in names) if (!given.ContainsKey(name)) throw new KeyNotFoundException($"{name} is missing");
        return given;
    }

    // ---- e-mail accounts ----

    static T Read<T>(ReadOnlyMemory<byte> body) =>
        JsonSerializer.Deserialize<T>(body.Span, complete) ?? throw new JsonException("There is nothing in it");

    /// <summary>
    /// Makes a missing constructor parameter, or null for one that may not be null, a JsonException
    /// and so a 400. A body that is just "null" gets past these options, so Read checks for it.
    /// </summary>
    static readonly JsonSerializerOptions complete =
        new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    /// <summary>
    /// Turns success and failure into the same three texts. Cancellation alone passes through, to
    /// the caller of Answer.
    /// </summary>
    async Task<(string Result, string UserID, string Token)> ResultOf(Task<EmailAccounts.Reply> coming, Caller caller)
    {
        try
        {
            var reply = await coming;
            return (reply.Result.ToString(), reply.UserID, reply.SessionToken);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // The player must not be told that the network is down.
            if (e is not Refusal) core.Log.Exception(caller.From, e);
            return (Refusal.KeyOf(Refusal.ReasonOf(e)), "", "");
        }
    }
}
