/*
 * Computes CRC-32 by table lookup, one byte at a time. The static Compute overloads hash a whole
 * buffer, stream or file, while the HashAlgorithm overrides carry the register from block to
 * block. Both run CalculateHash, which returns the register uninverted, and invert it once at the
 * end.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Velmora.Core;

/// <summary>CRC-32, in one call or block by block.</summary>
public sealed class Q7CryptographyCRC32 : HashAlgorithm
{
    public const uint DefaultPolynomial = 0xEDB88320, DefaultSeed = 0xFFFFFFFF;

    static readonly uint[] defaultTable = MakeTable(DefaultPolynomial);

    readonly uint seed;
    readonly uint[] table;
    uint hash;

    public Q7CryptographyCRC32() : this(DefaultPolynomial, DefaultSeed) { }

    public Q7CryptographyCRC32(uint polynomial, uint seed)
    {
        (table, this.seed) = (InitializeTable(polynomial), seed);
        Initialize();
    }

    public override int HashSize => 32;
    public override void Initialize() => hash = seed;
    /// <summary>
    /// CalculateHash takes an end index, hence start + length.
    /// </summary>
    protected override void HashCore(byte[] buffer, int start, int length) =>
        hash = CalculateHash(table, hash, buffer, start, start + length);
    protected override byte[] HashFinal() => UInt32ToBigEndianBytes(~hash);

    public static uint Compute(byte[] buffer) => Compute(DefaultSeed, buffer);
    public static uint Compute(uint seed, byte[] buffer) => Compute(DefaultPolynomial, seed, buffer);
    public static uint Compute(uint polynomial, uint seed, byte[] buffer) =>
        ~CalculateHash(InitializeTable(polynomial), seed, buffer, 0, buffer.Length);
    /// <summary>
    /// An overlong stream gives 0, and so does an empty one, since ~DefaultSeed is 0.
    /// </summary>
    public static uint Compute(Stream stream) => stream.ReadWhole() is { } bytes ? Compute(bytes) : 0;

    /// <summary>The checksum of a file; 0 when there is none.</summary>
    public static uint Compute(string filePath)
    {
        if (!File.Exists(filePath)) return 0;
        using var file = File.OpenRead(filePath);
        return Compute(file);
    }

    /// <summary>
    /// The default table is handed out uncopied, so a caller that writes to it would corrupt later
    /// checksums.
    /// </summary>
    public static uint[] InitializeTable(uint polynomial) =>
        polynomial == DefaultPolynomial ? defaultTable : MakeTable(polynomial);

    static uint[] MakeTable(uint polynomial)
    {
        var made = new uint[256];
        for (uint i = 0; i < made.Length; i++)
        {
            uint value = i;
            // Entry 128 shifts down to 1 in seven steps; the eighth shifts out that bit and leaves
            // the polynomial itself.
            for (int bit = 0; bit < 8; bit++) value = (value & 1) == 1 ? value >> 1 ^ polynomial : value >> 1;
            made[i] = value;
        }
        return made;
    }

    /// <param name="size">The end index in the buffer, not a length.</param>
    public static uint CalculateHash(uint[] table, uint seed, byte[] buffer, int start, int size)
    {
        uint register = seed;
        // & and >> bind tighter than ^, so the index is the low byte mixed with the input, at most
        // 255.
        for (int i = start; i < size; i++) register = table[register & 0xFF ^ buffer[i]] ^ register >> 8;
        return register;
    }

    public static byte[] UInt32ToBigEndianBytes(uint x)
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteUInt32BigEndian(bytes, x);
        return bytes;
    }
}
