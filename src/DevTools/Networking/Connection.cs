using System.Threading.Channels;
using Velmora.NetLink;

namespace Velmora.DevTools;

/// <summary>A client as the host sees it.</summary>
public sealed class Connection
{
    /// <summary>How many messages of a client may wait. One that sends more in a frame is held up.</summary>
    internal const int InboxSize = 64;

    readonly LinkPeer peer;
    readonly Channel<ReadOnlyMemory<byte>> inbox = Channel.CreateBounded<ReadOnlyMemory<byte>>(InboxSize);
    LinkFailure end;

    internal Connection(LinkPeer peer, bool isLocal) => (this.peer, IsLocal) = (peer, isLocal);

    /// <summary>The client's number in the order of arrival, for the log.</summary>
    public int Number { get; internal set; }

    /// <summary>Whether this is the host's own client.</summary>
    public bool IsLocal { get; }

    /// <summary>Whether the client has logged in. Until the game sets it, nearly all commands are refused.</summary>
    public bool IsLoggedIn { get; set; }

    /// <summary>The client's player objects, by controller id.</summary>
    internal Dictionary<short, SharedObject> Players { get; } = [];

    /// <summary>Why the client has left; none until then, and until its last message has been taken.</summary>
    internal LinkFailure? LeftBecause => inbox.Reader.Completion.IsCompleted ? end : null;

    public void Send(WireWriter message) => peer.Send(message.Bytes);

    internal bool TryTake(out ReadOnlyMemory<byte> message) => inbox.Reader.TryRead(out message);

    internal void Close(LinkFailure reason)
    {
        peer.Leave(reason);
        inbox.Writer.TryComplete();
    }

    // ---- called on the link's threads ----

    internal async Task Put(ReadOnlyMemory<byte> message)
    {
        while (await inbox.Writer.WaitToWriteAsync())
            if (inbox.Writer.TryWrite(message)) return;
    }

    internal void NoteLeft(LinkFailure reason)
    {
        end = reason;
        inbox.Writer.TryComplete();
    }
}
