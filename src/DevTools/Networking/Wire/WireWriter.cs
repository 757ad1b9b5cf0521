using System.Buffers;
using System.Buffers.Binary;
using System.Text;

namespace Velmora.DevTools;

/// <summary>Builds one message. Numbers are little-endian.</summary>
public sealed class WireWriter
{
    readonly ArrayBufferWriter<byte> buffer = new();

    public WireWriter(short messageId) => Short(messageId);

    public ReadOnlyMemory<byte> Bytes => buffer.WrittenMemory;

    public WireWriter Flag(bool value) => Byte(value ? (byte)1 : (byte)0);

    public WireWriter Short(short value)
    {
        BinaryPrimitives.WriteInt16LittleEndian(buffer.GetSpan(sizeof(short)), value);
        buffer.Advance(sizeof(short));
        return this;
    }

    public WireWriter Int(int value)
    {
        BinaryPrimitives.WriteInt32LittleEndian(buffer.GetSpan(sizeof(int)), value);
        buffer.Advance(sizeof(int));
        return this;
    }

    public WireWriter Float(float value) => Int(BitConverter.SingleToInt32Bits(value));

    /// <summary>Writes a number with seven bits a byte, the lowest first. The top bit says that more follow.</summary>
    public WireWriter Packed(ulong value)
    {
        for (; value >= 0x80; value >>= 7) Byte((byte)(value | 0x80));
        return Byte((byte)value);
    }

    /// <summary>Writes a text: its packed length in bytes, then UTF-8.</summary>
    public WireWriter Text(string value)
    {
        Packed((ulong)Encoding.UTF8.GetByteCount(value));
        Encoding.UTF8.GetBytes(value, buffer);
        return this;
    }

    public WireWriter Vector(Vector3 value) => Float(value.X).Float(value.Y).Float(value.Z);

    public WireWriter Rotation(Quaternion value) => Float(value.X).Float(value.Y).Float(value.Z).Float(value.W);

    WireWriter Byte(byte value)
    {
        buffer.Write([value]);
        return this;
    }
}
