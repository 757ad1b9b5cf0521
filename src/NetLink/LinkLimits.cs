namespace Velmora.NetLink;

/// <summary>The size limits, rate limits and timeouts of a link.</summary>
public sealed record LinkLimits
{
    /// <summary>Largest accepted message, in bytes. A larger one ends the session before it is read.</summary>
    public int LongestMessage { get; init; } = 16 << 20;

    /// <summary>Messages a second that are accepted; more are held up, not lost. 0 = any number.</summary>
    public int MessagesPerSecond { get; init; }

    /// <summary>Most bytes that may be queued without an acknowledgement.</summary>
    public long Backlog { get; init; } = 64 << 20;

    /// <summary>Timeout of the join handshake.</summary>
    public TimeSpan JoinTime { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>A connection that receives nothing for this long counts as broken.</summary>
    public TimeSpan Silence { get; init; } = TimeSpan.FromSeconds(15);

    /// <summary>How long a client may take to reconnect.</summary>
    public TimeSpan RecoveryTime { get; init; } = TimeSpan.FromSeconds(60);
}
