namespace Velmora.Net;

/// <summary>Keys and addresses of the external services. An empty one is not used.</summary>
public sealed class ServiceSettings : DataAsset
{
    /// <summary>
    /// The file in the player's folder to which analytics events are written, for developers; empty = none is written.
    /// </summary>
    [Authored] public string analyticsFile = "";

    /// <summary>The developer key of the service that finds out where installs come from.</summary>
    [Authored] public string attributionKey = "";

    /// <summary>The page of the game in its store, to which invitations lead.</summary>
    [Authored] public string storePage = "";

    /// <summary>The id under which the ad network knows the rewarded videos.</summary>
    [Authored] public string adUnitId = "";

    /// <summary>The address of a service that answers with the caller's public IP address.</summary>
    [Authored] public string addressEcho = "";

    /// <summary>The ending that the names of internal hosts have, with port, as in ".internal:8000/".</summary>
    [Authored] public string internalApiHost = "";

    /// <summary>The access token for the internal hosts.</summary>
    [Authored] public string internalApiToken = "";

    static readonly PerRun<ServiceSettings?> loaded = new();

    /// <summary>The settings; without a file all fields are empty.</summary>
    public static ServiceSettings Instance =>
        loaded.Value ??= Assets.Load<ServiceSettings>("Resources/ServiceSettings") ?? new();
}
