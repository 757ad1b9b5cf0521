namespace Velmora.Net;

/// <summary>
/// Calls the built-in server directly, without the entry server. For scenes that are started directly.
/// </summary>
public sealed class ClientTransport_LocalServer : ClientTransportBase
{
    /// <summary>
    /// Receives the requests; set by the built-in server. It answers through <see cref="ServerTransport_LocalServer"/>.
    /// </summary>
    public static ref Action<AnyPacket>? Server => ref server.Value;
    static readonly PerRun<Action<AnyPacket>?> server = new();

    /// <summary>A direct connection sends no account: the server knows whose it is.</summary>
    const long AccountUID = 0;

    public ClientTransport_LocalServer() => state = STATE.WORKING;

    public override void SendPacket(BaseREQ request)
    {
        request.AccountUID = AccountUID;
        if (Server is { } server) server(AnyPacket.FromBasePacket(request));
        else OnNoAnswer(request.GetType().Name);
    }
}
