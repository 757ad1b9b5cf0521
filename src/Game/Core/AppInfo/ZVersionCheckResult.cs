namespace Velmora.Core;

/// <summary>The app-information service's answer to a version check or login.</summary>
public sealed class ZVersionCheckResult
{
    /// <summary>What the client has to do: "OK", "UpdateRecommand", "ForceUpdate" or "ServerDown".</summary>
    public string State = "";

    /// <summary>The client's region, needed to ask for options.</summary>
    public string ZoneCode = "";

    /// <summary>The address at which players download an update.</summary>
    public string MarketLink = "";

    public string DelayTime = "";

    // The maintenance window in UTC, and its message.
    public string MaStartTimeUTC = "", MaEndTimeUTC = "", MsgOngoing = "";

    /// <summary>The token that proves the sign-in to the entry server.</summary>
    public string Token = "";

    // The client's address and country, as the service sees them.
    public string ClientIP = "", ClientCountryCode = "";
}
