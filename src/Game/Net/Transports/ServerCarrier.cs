using Velmora.NetLink;

namespace Velmora.Net;

/// <summary>Chooses the carrier for a server address: memory for the built-in server, else TLS.</summary>
public static class ServerCarrier
{
    /// <summary>The address of the server inside this program.</summary>
    public const string Local = "local";

    public static ICarrier To(string address) =>
        address == Local
            ? MemoryCarrier.Common
            : new TlsCarrier { Fingerprint = ZURAdminSetting.Instance?.settings.serverFingerprint ?? "" };
}
