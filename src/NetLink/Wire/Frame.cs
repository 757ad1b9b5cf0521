using System.Buffers.Binary;

namespace Velmora.NetLink;

enum FrameKind : byte
{
    /// <summary>Client: the token of an earlier stay or an empty one, then the user data.</summary>
    Hello = 1,

    /// <summary>Server: the token of the stay.</summary>
    Welcome,

    /// <summary>Either: the reason why there is no stay, or no longer.</summary>
    Farewell,

    Message,

    /// <summary>I am still here, and have received so much.</summary>
    Beat,
}

/// <summary>All that ever travels on a stream. Each frame confirms how many messages its sender has received.</summary>
readonly record struct Frame(FrameKind Kind, long Received, ReadOnlyMemory<byte> Body = default)
{
    public const int HeadSize = 1 + 8 + 4;

    public static Frame Farewell(LinkFailure reason) => new(FrameKind.Farewell, 0, new[] { (byte)reason });

    /// <summary>The reason of a farewell. It comes from outside, so it may be anything.</summary>
    public LinkFailure Reason => Body.Length == 1 && Enum.IsDefined((LinkFailure)Body.Span[0]) ? (LinkFailure)Body.Span[0] : LinkFailure.Closed;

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
