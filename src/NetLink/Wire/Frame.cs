using System.Buffers.Binary;

namespace Velmora.NetLink;

enum FrameKind : byte
{
    /// <summary>
    /// From the client: the token of the session to resume (empty for a new one), then the user data.
    /// </summary>
    Hello = 1,

    /// <summary>From the server: the session's token.</summary>
    Welcome,

    /// <summary>From either end: why the join is refused or the session ends.</summary>
    Farewell,

    Message,

    /// <summary>From either end: a heartbeat, which also acknowledges messages.</summary>
    Beat,
}

/// <summary>The unit on the wire. Each frame acknowledges how many messages its sender has received.</summary>
readonly record struct Frame(FrameKind Kind, long Received, ReadOnlyMemory<byte> Body = default)
{
    public const int HeadSize = 1 + 8 + 4;

    public static Frame Farewell(LinkFailure reason) => new(FrameKind.Farewell, 0, new[] { (byte)reason });

    /// <summary>The reason in a Farewell frame; an invalid one counts as Closed.</summary>
    public LinkFailure Reason =>
        Body.Length == 1 && Enum.IsDefined((LinkFailure)Body.Span[0]) ? (LinkFailure)Body.Span[0] : LinkFailure.Closed;

    public async Task Write(Stream stream, CancellationToken abort = default)
    {
        await stream.WriteAsync(Head(), abort);
        if (Body.Length > 0) await stream.WriteAsync(Body, abort);
    }

    byte[] Head()
    {
        var head = new byte[HeadSize];
        head[0] = (byte)Kind;
        BinaryPrimitives.WriteInt64LittleEndian(head.AsSpan(1), Received);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(9), Body.Length);
        return head;
    }
}
