namespace Velmora.Net;

/// <summary>Carries answers from the built-in server to the client.</summary>
public abstract class ServerTransportBase
{
    public abstract void SendPacket(AnyPacket packet);
}

/// <summary>
/// Hands the answers over in memory. Create it on the main thread; SendPacket may then be called from any thread.
/// </summary>
public sealed class ServerTransport_LocalServer : ServerTransportBase
{
    readonly ClientSession session = ClientSession.Instance;

    public override void SendPacket(AnyPacket packet) =>
        MainThread.Post(() => session.transport?.OnRecievePacket(packet));
}
