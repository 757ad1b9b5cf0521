namespace Velmora.Net;

/// <summary>Keys and addresses of the services around the game. What is empty is not used.</summary>
public sealed class ServiceSettings : DataAsset
{
    /// <summary>File in the player's folder that analytics events are written to, for developers.</summary>
    [Authored] public string analyticsFile = "";

    /// <summary>Developer key of the install-attribution service.</summary>
    [Authored] public string attributionKey = "";

    /// <summary>Page of the game in its store; invitations lead there.</summary>
    [Authored] public string storePage = "";

    /// <summary>Unit for which the advertising network pays.</summary>
    [Authored] public string adUnitId = "";

    /// <summary>Tells whoever asks the address that he comes from.</summary>
    [Authored] public string addressEcho = "";

    /// <summary>Ending of the names of internal hosts, with port, as in ".internal:8000/".</summary>
    [Authored] public string internalApiHost = "";

    /// <summary>Opens the internal hosts.</summary>
    [Authored] public string internalApiToken = "";

    static ServiceSettings? _instance;

    static ServiceSettings() => Runtime.Ended += () => _instance = null;

    /// <summary>Without a file all is empty.</summary>
    public static ServiceSettings Instance => _instance ??= Assets.Load<ServiceSettings>("Resources/ServiceSettings") ?? new();
}
