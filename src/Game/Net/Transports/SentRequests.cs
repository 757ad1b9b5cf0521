namespace Velmora.Net;

/// <summary>
/// The requests that the game server has not answered yet. When the connection is lost, nobody knows which of them
/// were carried out: those that may be repeated are sent again, the others have failed.
/// </summary>
sealed class SentRequests(NetLink_BaseSession server)
{
    readonly List<(BaseREQ Request, AnyPacket Packet)> unanswered = [];

    public bool HasAny => unanswered.Count > 0;

    /// <summary>Whether the player's sign-in is among the unanswered requests.</summary>
    public bool HasLogin => unanswered.Exists(static u => u.Request is LOGIN_REQ);

    /// <summary>Notes a request, unless it gets no answer.</summary>
    public void Add(BaseREQ request, AnyPacket packet)
    {
        if (PacketTypes.AnswerTo(packet.type) is not null) unanswered.Add((request, packet));
    }

    /// <summary>
    /// Notes the answer to the oldest request of its kind, since the server answers in the order of the requests.
    /// </summary>
    public void Answered(BaseACK answer)
    {
        int asked = unanswered.FindIndex(u => PacketTypes.AnswerTo(u.Packet.type) == answer.GetType().Name);
        if (asked >= 0) unanswered.RemoveAt(asked);
    }

    /// <summary>
    /// Call it when the connection was lost: it queues the repeatable requests again, in front of all others.
    /// </summary>
    /// <returns>The type names of the requests that have failed.</returns>
    public List<string> Repeat()
    {
        // What still waits in the session's own queue has not been sent, and goes out by itself.
        var gone = unanswered.FindAll(u => !server.IsWaiting(u.Packet));
        for (int i = gone.Count - 1; i >= 0; i--)
            if (gone[i].Request is IRepeatable) server.SendPacketFirst(gone[i].Packet);

        var failed = gone.FindAll(static u => u.Request is not IRepeatable);
        foreach (var request in failed) unanswered.Remove(request);
        return failed.ConvertAll(static u => u.Packet.type);
    }
}
