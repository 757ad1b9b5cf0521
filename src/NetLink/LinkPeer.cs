namespace Velmora.NetLink;

/// <summary>A client as its server sees it.</summary>
public sealed class LinkPeer
{
    readonly ILinkHost host;
    readonly LinkLimits limits;
    readonly Conversation conversation;
    readonly SemaphoreSlim turn = new(1);
    Stream? latest;
    int isGone;

    internal LinkPeer(Token token, RemoteNetwork from, ILinkHost host, LinkLimits limits)
    {
        (Token, From, this.host, this.limits) = (token, from, host, limits);
        conversation = new(limits, message => host.Received(this, message), from);
    }

    /// <summary>Where the client was when it joined.</summary>
    public RemoteNetwork From { get; }

    internal Token Token { get; }
    internal event Action? Gone;

    /// <summary>Whatever the host wants to remember of this client.</summary>
    public object? Tag { get; set; }

    /// <summary>Sends a message. Thread-safe. A client whose backlog overflows is disconnected.</summary>
    public void Send(ReadOnlyMemory<byte> message)
    {
        if (conversation.Say(message) || conversation.IsOver) return;
        host.Dropped(From, new LinkException(
            LinkFailure.BadMessage, "Too many bytes wait for a client that does not take them"));
        conversation.GiveUp();
        latest?.Dispose();
    }

    /// <summary>Sends the queued messages, then ends the session and tells the client why.</summary>
    public void Leave(LinkFailure reason) => conversation.Leave(reason);

    internal async Task Talk(Stream stream, long heard)
    {
        // A client may reconnect before its old connection is noticed to be dead.
        Interlocked.Exchange(ref latest, stream)?.Dispose();
        await turn.WaitAsync();
        LinkError? end;
        try
        {
            await new Frame(FrameKind.Welcome, conversation.Received, Token.ToArray()).Write(stream);
            end = await conversation.Carry(stream, heard);
        }
        catch (Exception e)
        {
            // Usually the stream broke before the Welcome frame was sent.
            if (!LinkException.IsBrokenStream(e)) host.Dropped(From, e);
            end = null;
        }
        finally { turn.Release(); }

        if (end is null)
        {
            await Task.Delay(limits.RecoveryTime);
            if (latest != stream) return;
            end = new(LinkFailure.Lost, "It has not come back");
        }
        End(end.Value);
    }

    void End(LinkError why)
    {
        if (Interlocked.Exchange(ref isGone, 1) == 1) return;
        Gone?.Invoke();
        conversation.GiveUp();
        latest?.Dispose();
        host.Left(this, why);
    }
}
