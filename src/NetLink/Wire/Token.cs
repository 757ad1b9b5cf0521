/*
 * Holds a session token as one 128-bit number, which compares by value, and converts it from and
 * to bytes.
 */
using System.Security.Cryptography;

namespace Velmora.NetLink;

/// <summary>The secret that identifies a session when its client reconnects.</summary>
readonly record struct Token(UInt128 Value)
{
    public const int Size = 16;

    public Token(ReadOnlySpan<byte> bytes)
        : this(new UInt128(BitConverter.ToUInt64(bytes), BitConverter.ToUInt64(bytes[8..]))) { }

    public static Token New() => new(RandomNumberGenerator.GetBytes(Size));

    public bool IsEmpty => Value == 0;

    /// <summary>
    /// The upper half comes first, as the constructor reads it, so the bytes survive a round trip.
    /// </summary>
    public byte[] ToArray() => [.. BitConverter.GetBytes((ulong)(Value >> 64)), .. BitConverter.GetBytes((ulong)Value)];
}
