namespace Velmora.NetLink;

/// <summary>The size limits, rate limits and timeouts of a link.</summary>
public sealed record LinkLimits
{
    /// <summary>The largest message accepted, in bytes. A larger one ends the session before it is read.</summary>
    public int LongestMessage { get; init; } = 16 << 20;

    /// <summary>How many messages a second are accepted; more are held up, not lost. 0 = any number.</summary>
    public int MessagesPerSecond { get; init; }

    /// <summary>How many bytes may be queued without an acknowledgement.</summary>
    public long Backlog { get; init; } = 64 << 20;

    /// <summary>How many sessions clients may have, with those that broke and may be resumed.</summary>
    public Quota Sessions { get; init; } = Quota.Unlimited;

    /// <summary>How many bytes of messages may be held for clients: on their way in, or waiting to be read.</summary>
    public Quota Memory { get; init; } = Quota.Unlimited;

    /// <summary>How long the handshake of a join may take.</summary>
    public TimeSpan JoinTime { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>How long a connection may receive nothing before it counts as broken.</summary>
    public TimeSpan Silence { get; init; } = TimeSpan.FromSeconds(15);

    /// <summary>How long a client may take to reconnect.</summary>
    public TimeSpan RecoveryTime { get; init; } = TimeSpan.FromSeconds(60);
}
