namespace Velmora.Net;

/// <summary>The service that tells a client whether it may run, and with which options.</summary>
public sealed class ZURAdmin : MonoSingleton<ZURAdmin>
{
    /// <summary>Empty for what the service does not set.</summary>
    public string GetOption(string key) => "";
}
