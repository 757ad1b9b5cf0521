using System.Buffers.Binary;

namespace Velmora.Core;

/// <summary>Adler-32, except that an empty range gives 0. Instances are equal when their checksums are.</summary>
public sealed record Q7CryptographyAdler
{
    public const uint AdlerBase = 65521, AdlerStart = 1;

    uint m_unChecksumValue;

    /// <summary>The checksum; 0 until one was made.</summary>
    public uint ChecksumValue => m_unChecksumValue;

    public bool MakeForBuff(byte[] bytesBuff)
    {
        m_unChecksumValue = Generate(bytesBuff, 0, bytesBuff.Length);
        return true;
    }

    /// <param name="length">The end index in the buffer, not a count.</param>
    public static uint Generate(byte[]? buffer, int index, int length)
    {
        if (buffer is null || index >= length) return 0;
        uint sum = AdlerStart, sums = 0;
        for (int i = index; i < length; i++)
        {
            sum = (sum + buffer[i]) % AdlerBase;
            sums = (sums + sum) % AdlerBase;
        }
        return sums << 16 | sum;
    }

    public static uint Generate(Stream stream) =>
        stream.ReadWhole() is { } bytes ? Generate(bytes, 0, bytes.Length) : 0;

    /// <summary>The checksum of a file; 0 when there is none.</summary>
    public static uint Generate(string filePath)
    {
        if (!File.Exists(filePath)) return 0;
        using var file = File.OpenRead(filePath);
        return Generate(file);
    }

    /// <summary>
    /// Frames a packet: replaces its first two bytes by the length of the rest, then inserts the payload's checksum.
    /// </summary>
    public static byte[] AddTo(byte[] packet)
    {
        var framed = new byte[packet.Length + 4];
        packet.AsSpan(2).CopyTo(framed.AsSpan(6));
        BinaryPrimitives.WriteUInt16LittleEndian(framed, unchecked((ushort)(framed.Length - 2)));
        BinaryPrimitives.WriteUInt32LittleEndian(framed.AsSpan(2), Generate(framed, 6, framed.Length));
        return framed;
    }

    public override string ToString() => m_unChecksumValue == 0 ? "Unknown" : m_unChecksumValue.ToString();
}
