using System.Buffers.Binary;
using System.Text;

namespace Velmora.DevTools;

/// <summary>
/// Reads what a <see cref="WireWriter"/> has written. It trusts nothing: whatever no sound peer sends throws a
/// <see cref="NonsenseException"/>.
/// </summary>
public sealed class WireReader(ReadOnlyMemory<byte> message, float largestFloat = WireReader.LargestFromHost)
{
    /// <summary>
    /// The largest number that is accepted: far beyond any stage, and small enough that sums and squares stay finite.
    /// The host has more room, so that what it makes of one client's numbers is never refused by the others.
    /// </summary>
    public const float LargestFromClient = 1e4f, LargestFromHost = 1e6f;

    const int LongestName = 80;

    ReadOnlyMemory<byte> rest = message;

    public bool Flag() => Take(1)[0] != 0;

    public short Short() => BinaryPrimitives.ReadInt16LittleEndian(Take(sizeof(short)));

    public int Int() => BinaryPrimitives.ReadInt32LittleEndian(Take(sizeof(int)));

    public float Float()
    {
        float value = BitConverter.Int32BitsToSingle(Int());
        return MathF.Abs(value) <= largestFloat ? value : throw new NonsenseException($"the number {value}");
    }

    public ulong Packed()
    {
        ulong value = 0;
        for (int shift = 0; shift < 64; shift += 7)
        {
            byte part = Take(1)[0];
            value |= (ulong)(part & 0x7F) << shift;
            if (part < 0x80) return value;
        }
        throw new NonsenseException("a number without an end");
    }

    public string Text() => Encoding.UTF8.GetString(Take(Packed()));

    /// <summary>The name of a class or method: a text that is safe to write into the log.</summary>
    public string Name() =>
        Text() is { Length: <= LongestName } name && !name.Any(char.IsControl)
            ? name
            : throw new NonsenseException("a malformed name");

    public Vector3 Vector() => new(Float(), Float(), Float());

    /// <summary>A direction: a vector of length 1.</summary>
    public Vector3 Direction() =>
        Vector().Normalised is var direction && direction != Vector3.Zero
            ? direction
            : throw new NonsenseException("an empty direction");

    public Quaternion Rotation() =>
        new Quaternion(Float(), Float(), Float(), Float()) is var rotation && rotation.Length() > 0.5f
            ? Quaternion.Normalize(rotation)
            : throw new NonsenseException("an empty rotation");

    ReadOnlySpan<byte> Take(ulong count)
    {
        if (count > (ulong)rest.Length) throw new NonsenseException("a message that ends too early");
        var taken = rest.Span[..(int)count];
        rest = rest[(int)count..];
        return taken;
    }
}
