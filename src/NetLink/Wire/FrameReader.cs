using System.Buffers.Binary;

namespace Velmora.NetLink;

/// <summary>Reads frames from a stream, with a timeout for silence.</summary>
/// <param name="memory">Bounds the bodies that are read for the other end.</param>
sealed class FrameReader(Stream stream, TimeSpan silence, Quota? memory = null, RemoteNetwork from = default)
    : IDisposable
{
    readonly Quota memory = memory ?? Quota.Unlimited;

    /// <summary>The size of the last body, which counts until the next frame is read.</summary>
    int held;

    readonly byte[] head = new byte[Frame.HeadSize];
    readonly CancellationTokenSource patience = new();

    /// <param name="longest">Bytes of a body; a longer one is refused before it is read.</param>
    public async Task<Frame> Read(int longest)
    {
        await Fill(head);
        var kind = (FrameKind)head[0];
        long received = BinaryPrimitives.ReadInt64LittleEndian(head.AsSpan(1));
        int size = BinaryPrimitives.ReadInt32LittleEndian(head.AsSpan(9));
        if (kind is < FrameKind.Hello or > FrameKind.Beat)
            throw new LinkException(LinkFailure.BadMessage, "Not a frame");
        if (size < 0 || size > longest)
            throw new LinkException(LinkFailure.BadMessage, $"A frame of {size} bytes, {longest} are allowed");

        Hold(size);
        var body = size == 0 ? [] : new byte[size];
        await Fill(body);
        // The time that the caller spends on this frame is not the other end's silence.
        patience.CancelAfter(Timeout.Infinite);
        return new(kind, received, body);
    }

    void Hold(int size)
    {
        memory.GiveBack(from, held);
        held = 0;
        if (!memory.TryTake(from, size))
            throw new LinkException(LinkFailure.BadMessage, "More bytes at once than clients may send");
        held = size;
    }

    /// <summary>
    /// Reads until the memory is full. The timeout restarts with every read, so a large body may take longer.
    /// </summary>
    async Task Fill(Memory<byte> part)
    {
        while (part.Length > 0)
        {
            patience.CancelAfter(silence);
            int count = await stream.ReadAsync(part, patience.Token);
            if (count == 0) throw new EndOfStreamException();
            part = part[count..];
        }
    }

    public void Dispose()
    {
        Hold(0);
        patience.Dispose();
    }
}
