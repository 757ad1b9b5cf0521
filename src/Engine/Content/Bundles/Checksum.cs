using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>Tells whether a file, or a part of one, is still as it was written.</summary>
static class Checksum
{
    // Optimised from the first call: this runs over all that the
    // first scene loads, before tiered compilation would get to it.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        uint sum = 0;
        foreach (ulong eight in MemoryMarshal.Cast<byte, ulong>(bytes)) sum = BitOperations.Crc32C(sum, eight);
        foreach (byte b in bytes[(bytes.Length & ~7)..]) sum = BitOperations.Crc32C(sum, b);
        return sum;
    }
}
