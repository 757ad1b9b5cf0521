namespace Velmora.Core;

/// <summary>The app-information service's answer to a version check or login.</summary>
public sealed class ZVersionCheckResult
{
    /// <summary>What the client has to do: "OK", "UpdateRecommand", "ForceUpdate" or "ServerDown".</summary>
    public string State = "";

    /// <summary>The client's region, needed to ask for options.</summary>
    public string ZoneCode = "";

    /// <summary>The address at which players download an update; empty = none is known.</summary>
    public string MarketLink = "";

    /// <summary>The version that clients must have.</summary>
    public string ServerVersion = "";

    /// <summary>What players read who need another version, when nobody says where to get it.</summary>
    public LocalizedKeyArgs OtherVersion => new("Admin:OtherVersion", Application.Version, ServerVersion);

    public string DelayTime = "";

    // The maintenance window in UTC, and its message.
    public string MaStartTimeUTC = "", MaEndTimeUTC = "", MsgOngoing = "";

    /// <summary>The token that proves the sign-in to the entry server.</summary>
    public string Token = "";

    // The client's address and country, as the service sees them.
    public string ClientIP = "", ClientCountryCode = "";
}
