namespace Velmora.Net;

/// <summary>Keys and addresses of the external services. An empty one is not used.</summary>
public sealed class ServiceSettings : DataAsset
{
    /// <summary>File in the player's folder that analytics events are written to, for developers.</summary>
    [Authored] public string analyticsFile = "";

    /// <summary>Developer key of the install-attribution service.</summary>
    [Authored] public string attributionKey = "";

    /// <summary>Page of the game in its store; invitations lead there.</summary>
    [Authored] public string storePage = "";

    /// <summary>The ad unit id of rewarded videos.</summary>
    [Authored] public string adUnitId = "";

    /// <summary>URL of a service that answers with the caller's public IP address.</summary>
    [Authored] public string addressEcho = "";

    /// <summary>Ending of the names of internal hosts, with port, as in ".internal:8000/".</summary>
    [Authored] public string internalApiHost = "";

    /// <summary>The access token for the internal hosts.</summary>
    [Authored] public string internalApiToken = "";

    static ServiceSettings? _instance;

    static ServiceSettings() => Runtime.Ended += () => _instance = null;

    /// <summary>Without a settings file all fields are empty.</summary>
    public static ServiceSettings Instance =>
        _instance ??= Assets.Load<ServiceSettings>("Resources/ServiceSettings") ?? new();
}
