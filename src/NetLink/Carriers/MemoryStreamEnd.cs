/*
 * Joins two stream ends through a pair of unbounded channels, one for each direction. A write puts
 * a copy of its bytes into one channel as a piece, and the other end's reads hand that piece out
 * in portions. Closing either end completes both channels, which ends reads and makes writes fail
 * on both sides.
 */
using System.Threading.Channels;

namespace Velmora.NetLink;

/// <summary>One end of an in-memory connection. Data written before closing can still be read.</summary>
sealed class MemoryStreamEnd(ChannelReader<byte[]> incoming, ChannelWriter<byte[]> outgoing, ChannelWriter<byte[]> back)
    : Stream
{
    /// <summary>
    /// What earlier reads left of the last piece taken from the channel. It has no lock, so reads
    /// must not overlap.
    /// </summary>
    ReadOnlyMemory<byte> piece;

    public static (Stream, Stream) Pair()
    {
        var there = Channel.CreateUnbounded<byte[]>();
        var back = Channel.CreateUnbounded<byte[]>();
        var one = new MemoryStreamEnd(back.Reader, there.Writer, back.Writer);
        var other = new MemoryStreamEnd(there.Reader, back.Writer, there.Writer);
        return (one, other);
    }

    public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken abort = default)
    {
        // An empty write queues an empty piece; the loop skips it, because returning 0 would mean
        // the end of the stream.
        while (piece.IsEmpty)
        {
            if (!await incoming.WaitToReadAsync(abort)) return 0;
            if (incoming.TryRead(out var next)) piece = next;
        }
        // A piece of 10 bytes read into a buffer of 4 gives 4, 4 and 2; pieces are never merged.
        int count = Math.Min(piece.Length, buffer.Length);
        piece[..count].CopyTo(buffer);
        piece = piece[count..];
        return count;
    }

    /// <summary>
    /// Copies the bytes, since the caller may reuse its buffer. An unbounded channel refuses a
    /// piece only once completed, so writing never waits.
    /// </summary>
    public override ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken abort = default) =>
        outgoing.TryWrite(buffer.ToArray())
            ? default
            : throw new IOException("The other end has closed the connection");

    protected override void Dispose(bool disposing)
    {
        // TryComplete tolerates a channel that the other end, or an earlier call, has already
        // completed.
        outgoing.TryComplete();
        back.TryComplete();
    }

    public override bool CanRead => true;
    public override bool CanWrite => true;
    public override bool CanSeek => false;
    public override void Flush() { }
    public override Task FlushAsync(CancellationToken abort) => Task.CompletedTask;

    public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    public override long Length => throw new NotSupportedException();
    public override long Position
    {
        get => throw new NotSupportedException();
        set => throw new NotSupportedException();
    }
    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
    public override void SetLength(long value) => throw new NotSupportedException();
}
