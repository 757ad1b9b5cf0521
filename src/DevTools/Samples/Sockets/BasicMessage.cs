using System.Buffers.Binary;

namespace Velmora.DevTools;

/// <summary>A message of the socket sample. Its frame: the buffer's length (little-endian), id, buffer.</summary>
public sealed record BasicMessage(Guid ClientId, byte[] Buffer)
{
    /// <summary>The longest message, in bytes. It keeps a peer from making us reserve any amount of memory.</summary>
    public const int LongestBuffer = 64 * 1024;

    const int LengthSize = 4, IdSize = 16, HeadSize = LengthSize + IdSize;

    /// <exception cref="InvalidDataException">The buffer is too long.</exception>
    public byte[] ToFrame()
    {
        var frame = new byte[HeadSize + Checked(Buffer.Length)];
        BinaryPrimitives.WriteInt32LittleEndian(frame, Buffer.Length);
        ClientId.TryWriteBytes(frame.AsSpan(LengthSize));
        Buffer.CopyTo(frame, HeadSize);
        return frame;
    }

    /// <summary>The next message; none when the stream ends between two.</summary>
    /// <exception cref="InvalidDataException">The frame states an impossible length.</exception>
    /// <exception cref="IOException">The stream ends or fails inside a frame.</exception>
    public static async Task<BasicMessage?> Read(Stream stream, CancellationToken abort)
    {
        var head = new byte[HeadSize];
        int arrived = await stream.ReadAsync(head, abort);
        if (arrived == 0) return null;
        await stream.ReadExactlyAsync(head.AsMemory(arrived), abort);

        var buffer = new byte[Checked(BinaryPrimitives.ReadInt32LittleEndian(head))];
        await stream.ReadExactlyAsync(buffer, abort);
        return new(new Guid(head.AsSpan(LengthSize)), buffer);
    }

    static int Checked(int length) => length is >= 0 and <= LongestBuffer
        ? length
        : throw new InvalidDataException($"A message has 0 to {LongestBuffer} bytes, not {length}.");
}
