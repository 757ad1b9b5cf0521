namespace Velmora.NetLink;

/// <summary>
/// A client of one server. It works beside the game; what happens is told by <see cref="Pump"/> alone, on the thread that calls it.
/// A connection that breaks is mended by itself, and no message is lost or comes twice.
/// </summary>
public sealed class LinkClient(LinkLimits? limits = null)
{
    Stay? stay;

    /// <summary>How the join ended: <see cref="LinkFailure.None"/> = the client is in.</summary>
    public event Action<LinkError>? Joined;

    /// <summary>The stay is over, and not by this client's wish.</summary>
    public event Action<LinkError>? Left;

    /// <summary>The connection broke and is being mended.</summary>
    public event Action? Offline;

    public event Action? Online;

    public event Action<ReadOnlyMemory<byte>>? Received;

    /// <summary>Begins to join; the end of it is told by <see cref="Joined"/>.</summary>
    /// <param name="userData">What the server is shown to decide on the join.</param>
    public void Connect(ICarrier carrier, string address, int port, ReadOnlyMemory<byte> userData = default)
    {
        Disconnect();
        stay = new(carrier, address, port, userData, limits ?? new());
    }

    /// <summary>Tells everything that has happened since the last call.</summary>
    public void Pump()
    {
        // A listener may leave, or join again: then the rest is of no interest.
        for (var present = stay; present is not null && present == stay && present.TryGetNews(out var news);) Tell(news);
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

    /// <summary>The message may no longer be changed.</summary>
    /// <returns>False when it can't be taken now: try again later.</returns>
    public bool Send(ReadOnlyMemory<byte> message) => stay?.Conversation.Say(message) ?? false;

    /// <summary>Says what is left to say and goes. Nothing more is told.</summary>
    public void Disconnect()
    {
        stay?.Leave();
        stay = null;
    }
}
