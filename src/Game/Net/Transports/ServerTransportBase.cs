namespace Velmora.Net;

/// <summary>The way back from a server inside this program.</summary>
public abstract class ServerTransportBase
{
    public abstract void SendPacket(AnyPacket packet);
}

/// <summary>Make it on the main thread; the server may then answer from its own.</summary>
public sealed class ServerTransport_LocalServer : ServerTransportBase
{
    readonly ClientSession session = ClientSession.Instance;

    public override void SendPacket(AnyPacket packet) => MainThread.Post(() => session.transport?.OnRecievePacket(packet));
}
