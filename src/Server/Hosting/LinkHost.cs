using System.Text;
using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>Connects a <see cref="LinkServer"/> to one endpoint of the game server.</summary>
sealed class LinkHost(GameServerCore core, Endpoint endpoint) : ILinkHost
{
    public Task<bool> Admit(LinkPeer peer, ReadOnlyMemory<byte> userData)
    {
        var connection = core.Open(endpoint,
            answer => peer.Send(Encoding.UTF8.GetBytes(Json.Write(answer))),
            why => peer.Leave(why == LeaveReason.Replaced ? LinkFailure.Replaced : LinkFailure.Closed));
        peer.Tag = connection;
        return core.Join(connection, userData);
    }

    /// <summary>Throws for a message that is no <see cref="AnyPacket"/>, which disconnects its sender.</summary>
    public Task Received(LinkPeer peer, ReadOnlyMemory<byte> message)
    {
        var request = Json.Read<AnyPacket>(Encoding.UTF8.GetString(message.Span));
        return core.Post((ServerConnection)peer.Tag!, request ?? throw new InvalidDataException("An empty message"));
    }

    public void Left(LinkPeer peer, LinkError why) => core.Close((ServerConnection)peer.Tag!);
}
