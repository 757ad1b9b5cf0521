using System.Text;
using System.Text.Json;
using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>Connects a <see cref="LinkServer"/> to one endpoint of the game server.</summary>
sealed class LinkHost(GameServerCore core, Endpoint endpoint) : ILinkHost
{
    public async Task<bool> Admit(LinkPeer peer, ReadOnlyMemory<byte> userData)
    {
        var connection = core.Open(endpoint,
            answer => peer.Send(Encoding.UTF8.GetBytes(Json.Write(answer))),
            why => Dismiss(peer, why == LeaveReason.Replaced ? LinkFailure.Replaced : LinkFailure.Closed),
            from: peer.From);
        peer.Tag = connection;
        using var turn = await core.Turns.Take(peer.From);
        try { return await core.Join(connection, userData); }
        catch (JsonException e) { throw Unreadable("login key", e); }
    }

    /// <summary>Throws for a message that is no <see cref="AnyPacket"/>, which disconnects its sender.</summary>
    public async Task Received(LinkPeer peer, ReadOnlyMemory<byte> message)
    {
        using var turn = await core.Turns.Take(peer.From);
        await core.Post((ServerConnection)peer.Tag!, Read(message));
    }

    static AnyPacket Read(ReadOnlyMemory<byte> message)
    {
        try
        {
            return Json.Read<AnyPacket>(message.Span)
                ?? throw new LinkException(LinkFailure.BadMessage, "An empty message");
        }
        catch (JsonException e) { throw Unreadable("message", e); }
    }

    static LinkException Unreadable(string what, JsonException why) =>
        new(LinkFailure.BadMessage, $"A {what} that can't be read at {Json.PlaceOf(why)}");

    /// <summary>
    /// Ends the session of a player who has signed in again. It is noted now: if his game was killed, the old
    /// connection only counts as lost when nobody has come back to it for a while.
    /// </summary>
    void Dismiss(LinkPeer peer, LinkFailure why)
    {
        Note(peer, new(why, "Another connection has signed in"));
        peer.Leave(why);
    }

    public void Left(LinkPeer peer, LinkError why)
    {
        var connection = (ServerConnection)peer.Tag!;
        if (!connection.IsDismissed) Note(peer, why);
        core.Close(connection);
    }

    void Note(LinkPeer peer, LinkError why)
    {
        // Everybody who signs in leaves the entry again.
        if (endpoint == Endpoint.Entry && why.Kind == LinkFailure.Closed) return;
        long account = ((ServerConnection)peer.Tag!).LastAccountUID;
        var line = $"Account {account} left the {endpoint} endpoint. {why.Kind}: {why.Comment}";
        if (why.Kind == LinkFailure.BadMessage) core.Log.Warn(peer.From, line);
        else core.Log.Info(peer.From, line);
    }

    public void Dropped(RemoteNetwork from, Exception why)
    {
        if (why is LinkException) core.Log.Warn(from, $"Dropped at the {endpoint} endpoint: {why.Message}");
        else core.Log.Exception(from, why);
    }
}
