namespace Velmora.Net;

/// <summary>To the server inside this program, without any sign-in on the way. For scenes that are played on their own.</summary>
public sealed class ClientTransport_LocalServer : ClientTransportBase
{
    /// <summary>Takes the requests from then on; the answers come through a <see cref="ServerTransport_LocalServer"/>. Set by the program that brings the server.</summary>
    public static Action<AnyPacket>? Server { get; set; }

    /// <summary>The server knows who plays here.</summary>
    readonly long AccountUID = 0;

    public ClientTransport_LocalServer() => state = STATE.WORKING;

    public override void SendPacket(BaseREQ request)
    {
        request.AccountUID = AccountUID;
        if (Server is { } server) server(AnyPacket.FromBasePacket(request));
        else OnNoAnswer(request.GetType().Name);
    }
}
