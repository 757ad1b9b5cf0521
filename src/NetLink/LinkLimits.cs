namespace Velmora.NetLink;

/// <summary>How much one end takes from the other, and for how long it waits.</summary>
public sealed record LinkLimits
{
    /// <summary>Bytes of the longest message that is accepted. A longer one ends the stay before it is read.</summary>
    public int LongestMessage { get; init; } = 16 << 20;

    /// <summary>Messages a second that are accepted; more are held up, not lost. 0 = any number.</summary>
    public int MessagesPerSecond { get; init; }

    /// <summary>Bytes that may wait until the other end confirms them.</summary>
    public long Backlog { get; init; } = 64 << 20;

    /// <summary>For a join, from the first byte on.</summary>
    public TimeSpan JoinTime { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>Without a word for so long, a connection counts as broken.</summary>
    public TimeSpan Silence { get; init; } = TimeSpan.FromSeconds(15);

    /// <summary>A broken connection may be mended for so long.</summary>
    public TimeSpan RecoveryTime { get; init; } = TimeSpan.FromSeconds(60);
}
