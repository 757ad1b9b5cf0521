namespace Velmora.NetLink;

/// <summary>
/// A client of one server. It runs in the background; events are raised only by <see cref="Pump"/>, on its thread.
/// A broken connection reconnects by itself, and no message is lost or delivered twice.
/// </summary>
public sealed class LinkClient(LinkLimits? limits = null)
{
    Stay? stay;

    /// <summary>Raised with the result of joining: <see cref="LinkFailure.None"/> = connected.</summary>
    public event Action<LinkError>? Joined;

    /// <summary>Raised when the session has ended, other than by <see cref="Disconnect"/>.</summary>
    public event Action<LinkError>? Left;

    /// <summary>Raised when the connection broke. Reconnecting has begun.</summary>
    public event Action? Offline;

    public event Action? Online;

    public event Action<ReadOnlyMemory<byte>>? Received;

    /// <summary>Starts joining; <see cref="Joined"/> reports the result.</summary>
    /// <param name="userData">Passed to the server's <see cref="ILinkHost.Admit"/>.</param>
    public void Connect(ICarrier carrier, string address, int port, ReadOnlyMemory<byte> userData = default)
    {
        Disconnect();
        stay = new(carrier, address, port, userData, limits ?? new());
    }

    /// <summary>Raises the events that have queued up since the last call.</summary>
    public void Pump()
    {
        // A listener may disconnect or reconnect: the old session's remaining events are then dropped.
        for (var present = stay; present is not null && present == stay && present.TryGetNews(out var news);)
            Tell(news);
    }

    void Tell(in News news)
    {
        if (news.Error.Kind != LinkFailure.None) stay = null;
        switch (news.Kind)
        {
            case NewsKind.Joined: Joined?.Invoke(news.Error); break;
            case NewsKind.Left: Left?.Invoke(news.Error); break;
            case NewsKind.Offline: Offline?.Invoke(); break;
            case NewsKind.Online: Online?.Invoke(); break;
            case NewsKind.Message: Received?.Invoke(news.Message); break;
        }
    }

    /// <summary>Queues a message. Its bytes are not copied, so don't change them afterwards.</summary>
    /// <returns>False when it can't be taken now: try again later.</returns>
    public bool Send(ReadOnlyMemory<byte> message) => stay?.Conversation.Say(message) ?? false;

    /// <summary>Sends the queued messages and closes. No more events are raised.</summary>
    public void Disconnect()
    {
        stay?.Leave();
        stay = null;
    }
}
