using System.Collections.Concurrent;
using Velmora.NetLink;

namespace Velmora.DevTools;

/// <summary>Takes what the link reports on any thread, and queues it for the host's frame.</summary>
sealed class Entrance(ConcurrentQueue<Connection> arrivals, bool isLocal) : ILinkHost
{
    public Task<bool> Admit(LinkPeer peer, ReadOnlyMemory<byte> userData)
    {
        var connection = new Connection(peer, isLocal);
        peer.Tag = connection;
        arrivals.Enqueue(connection);
        return Task.FromResult(true);
    }

    public Task Received(LinkPeer peer, ReadOnlyMemory<byte> message) => ((Connection)peer.Tag!).Put(message);

    public void Left(LinkPeer peer, LinkError why) => ((Connection)peer.Tag!).NoteLeft(why.Kind);

    public void Dropped(RemoteNetwork from, Exception why) => Debug.LogException(why);
}
