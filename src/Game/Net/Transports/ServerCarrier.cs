using Velmora.NetLink;

namespace Velmora.Net;

/// <summary>What carries messages to a server: memory, when it runs inside this program, else the network.</summary>
public static class ServerCarrier
{
    /// <summary>The address of the server inside this program.</summary>
    public const string Local = "local";

    public static ICarrier To(string address) =>
        address == Local ? MemoryCarrier.Common : new TlsCarrier { Fingerprint = ZURAdminSetting.Instance?.settings.serverFingerprint ?? "" };
}
