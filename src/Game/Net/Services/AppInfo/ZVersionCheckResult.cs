namespace Velmora.Net;

/// <summary>What the app-information service says of this client. All of it is text.</summary>
public sealed class ZVersionCheckResult
{
    /// <summary>"OK", "UpdateRecommand", "ForceUpdate" or "ServerDown".</summary>
    public string State = "";

    /// <summary>Part of the world that the client belongs to; options are asked for with it.</summary>
    public string ZoneCode = "";

    /// <summary>Where an update is to be had.</summary>
    public string MarketLink = "";

    public string DelayTime = "";

    // Maintenance, in UTC, and what is to be said of it.
    public string MaStartTimeUTC = "", MaEndTimeUTC = "", MsgOngoing = "";

    /// <summary>Proves the sign-in to the entry server.</summary>
    public string Token = "";

    // Who asked, as the service sees it.
    public string ClientIP = "", ClientCountryCode = "";
}
