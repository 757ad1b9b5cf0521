/*
 * Wraps a working carrier so that its connections fail at random points. Connect gives each stream
 * an allowance of bytes, which reading and writing use up together. Once it is spent, the inner
 * stream is closed and an IOException thrown, so both ends notice the break.
 */
using Velmora.NetLink;

namespace Velmora.Game.Tests.Net;

/// <summary>A bad network: every connection breaks after some bytes, in the middle of whatever is under way.</summary>
sealed class CuttingCarrier(ICarrier good, Random random, int longest) : ICarrier
{
    /// <summary>
    /// Counts attempts, including those that fail to connect.
    /// </summary>
    public int Connections { get; private set; }

    /// <summary>Whether connections hold from now on.</summary>
    public bool IsGood { get; set; }

    public async Task<Stream> Connect(string address, int port, CancellationToken abort)
    {
        Connections++;
        var stream = await good.Connect(address, port, abort);
        // The allowance is from 0 to longest - 1. With 0 the first read or write already fails.
        // Streams made earlier keep their limit when IsGood is set.
        return IsGood ? stream : new Cut(stream, random.Next(longest));
    }

    public IListener Listen(int port, Action<Stream, RemoteNetwork> arrived) => good.Listen(port, arrived);

    sealed class Cut(Stream inner, int bytes) : Stream
    {
        /// <summary>
        /// A read and a write may run at the same time, hence the Interlocked calls. Both may take
        /// the same last bytes, so this can fall below zero.
        /// </summary>
        int left = bytes;

        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken abort = default)
        {
            int count = await inner.ReadAsync(buffer[..Math.Min(buffer.Length, Left())], abort);
            Interlocked.Add(ref left, -count);
            return count;
        }

        public override async ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken abort = default)
        {
            int count = Math.Min(buffer.Length, Left());
            await inner.WriteAsync(buffer[..count], abort);
            await inner.FlushAsync(abort);
            // With 30 bytes left, a write of 100 sends 30, flushes them and throws here. The flush
            // comes first so that the other side really gets the torn message.
            if (Interlocked.Add(ref left, -count) <= 0) Left();
        }

        int Left()
        {
            if (left > 0) return left;
            inner.Dispose();
            throw new IOException("Cut");
        }

        protected override void Dispose(bool disposing) => inner.Dispose();

        public override Task FlushAsync(CancellationToken abort) => inner.FlushAsync(abort);
        public override void Flush() => inner.Flush();
        public override bool CanRead => true;
        public override bool CanWrite => true;
        public override bool CanSeek => false;
        public override long Length => throw new NotSupportedException();
        public override long Position
        {
            get => throw new NotSupportedException();
            set => throw new NotSupportedException();
        }

        public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();
        public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();
        public override void SetLength(long value) => throw new NotSupportedException();
    }
}
