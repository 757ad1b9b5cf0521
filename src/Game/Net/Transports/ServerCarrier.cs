using Velmora.NetLink;

namespace Velmora.Net;

/// <summary>Chooses the carrier for a server address: memory for the built-in server, else TLS.</summary>
public static class ServerCarrier
{
    /// <summary>The address that means the server inside this program.</summary>
    public const string Local = "local";

    /// <param name="spareAddress">
    /// The address that is used while the first one is a name that can't be resolved.
    /// </param>
    public static ICarrier To(string address, string spareAddress) => address == Local
        ? MemoryCarrier.Common
        : new TlsCarrier
        {
            Fingerprint = ZURAdminSetting.Instance?.settings.serverFingerprint ?? "",
            SpareAddress = spareAddress,
        };
}
