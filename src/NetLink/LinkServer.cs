using System.Collections.Concurrent;

namespace Velmora.NetLink;

/// <summary>
/// What a server does with its clients. The calls for one client come one after another, on any thread.
/// </summary>
public interface ILinkHost
{
    /// <summary>Accepts or refuses a join, given the client's user data.</summary>
    Task<bool> Admit(LinkPeer peer, ReadOnlyMemory<byte> userData);

    /// <summary>
    /// Handles a message. The client's next one is read only when the task has ended, so no client can fill a queue.
    /// </summary>
    Task Received(LinkPeer peer, ReadOnlyMemory<byte> message);

    /// <summary>Called when the client's session has ended for good.</summary>
    void Left(LinkPeer peer, LinkError why);

    /// <summary>
    /// A connection was dropped, and not because its client had left. A <see cref="LinkException"/> means that the
    /// client broke the protocol, anything else that the server has failed.
    /// </summary>
    void Dropped(RemoteNetwork from, Exception why);
}

/// <summary>The server's side of a link: listens, and keeps a session for each client.</summary>
public sealed class LinkServer : IDisposable
{
    const int LongestHello = 4096;

    readonly ILinkHost host;
    readonly LinkLimits limits;
    readonly IListener listener;
    readonly ConcurrentDictionary<Token, LinkPeer> peers = new();
    volatile bool isClosed;

    public LinkServer(ICarrier carrier, int port, ILinkHost host, LinkLimits? limits = null)
    {
        (this.host, this.limits) = (host, limits ?? new());
        listener = carrier.Listen(port, (stream, from) => _ = Serve(stream, from));
    }

    public int Port => listener.Port;

    public void Dispose()
    {
        isClosed = true;
        listener.Dispose();
        foreach (var peer in peers.Values) peer.Leave(LinkFailure.Closed);
    }

    async Task Serve(Stream stream, RemoteNetwork from)
    {
        try
        {
            using var frames = new FrameReader(stream, limits.JoinTime);
            var hello = await frames.Read(LongestHello).WaitAsync(limits.JoinTime);
            if (hello.Kind != FrameKind.Hello || hello.Body.Length < Token.Size)
                throw new LinkException(LinkFailure.BadMessage, "A connection that does not begin with a greeting");

            var token = new Token(hello.Body.Span[..Token.Size]);
            if (token.IsEmpty) await Join(stream, from, hello.Body[Token.Size..]);
            else if (peers.TryGetValue(token, out var peer)) await peer.Talk(stream, hello.Received);
            else await Frame.Farewell(LinkFailure.Lost).Write(stream);
        }
        catch (Exception e) when (LinkException.IsBrokenStream(e)) { }
        catch (Exception e) { host.Dropped(from, e); }
        finally { stream.Dispose(); }
    }

    async Task Join(Stream stream, RemoteNetwork from, ReadOnlyMemory<byte> userData)
    {
        if (!limits.Sessions.TryTake(from))
            throw new LinkException(LinkFailure.Denied, "One more session than clients may have");
        var peer = new LinkPeer(Token.New(), from, host, limits);
        bool isIn = false;
        try { isIn = await host.Admit(peer, userData); }
        finally { if (!isIn) limits.Sessions.GiveBack(from); }
        if (!isIn)
        {
            await Frame.Farewell(LinkFailure.Denied).Write(stream);
            return;
        }
        peers[peer.Token] = peer;
        peer.Gone += () =>
        {
            peers.TryRemove(peer.Token, out _);
            limits.Sessions.GiveBack(from);
        };

        // Who joins while the server closes would wait for ever for the answers of a host that is gone.
        if (isClosed) peer.Leave(LinkFailure.Closed);
        await peer.Talk(stream, 0);
    }
}
