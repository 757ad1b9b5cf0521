/*
 * Turns raw RGBA pixels, four bytes each, into a complete QOI file in memory. Encode walks the
 * pixels once and writes the shortest form that fits: a run, a place in the table of seen colours,
 * a small step from the last pixel, or the colour in full. The reader rebuilds the same table and
 * last pixel, so the starting values and the hash must stay as the format lays them down.
 */
using System.Buffers.Binary;

namespace Velmora.ContentBuilder;

/// <summary>
/// Writes pictures in the "quite OK image" format: not much larger than PNG and several times faster to read.
/// </summary>
static class Qoi
{
    /// <summary>
    /// A run of 63 would give the byte 0xFE, which already marks a full colour.
    /// </summary>
    const int LongestRun = 62;

    public static byte[] Encode(int width, int height, ReadOnlySpan<byte> pixels)
    {
        // Room for the worst case: the header, five bytes for each pixel, and the end mark. The
        // unused rest is cut off on return.
        var bytes = new byte[14 + width * height * 5 + 8];
        "qoif"u8.CopyTo(bytes);
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(4), width);
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(8), height);
        bytes[12] = 4;      // channels

        Span<uint> seen = stackalloc uint[64];
        uint last = 0xFF000000;
        int at = 14, run = 0;
        for (int i = 0; i < pixels.Length; i += 4)
        {
            uint pixel = BinaryPrimitives.ReadUInt32LittleEndian(pixels[i..]);
            if (pixel == last)
            {
                if (++run == LongestRun) EndRun();
                continue;
            }
            EndRun();

            byte r = pixels[i], g = pixels[i + 1], b = pixels[i + 2], a = pixels[i + 3];
            int place = (r * 3 + g * 5 + b * 7 + a * 11) % 64;
            // The red byte is lowest in last. The cast wraps around, so a step from 255 to 0
            // counts as +1.
            int dr = (sbyte)(r - (byte)last), dg = (sbyte)(g - (byte)(last >> 8)), db = (sbyte)(b - (byte)(last >> 16));
            if (seen[place] == pixel)
            {
                bytes[at++] = (byte)place;
            }
            else if (a != last >> 24)
            {
                ReadOnlySpan<byte> whole = [0xFF, r, g, b, a];
                whole.CopyTo(bytes.AsSpan(at));
                at += whole.Length;
            }
            else if (dr is >= -2 and <= 1 && dg is >= -2 and <= 1 && db is >= -2 and <= 1)
            {
                // Each step is shifted by 2 to fit two bits: steps of 1, 0 and -1 give 0x79.
                bytes[at++] = (byte)(0x40 | dr + 2 << 4 | dg + 2 << 2 | db + 2);
            }
            else if (dg is >= -32 and <= 31 && dr - dg is >= -8 and <= 7 && db - dg is >= -8 and <= 7)
            {
                // Red and blue are stored relative to green's step: steps of 12, 10 and 9 give
                // 0xAA, 0xA7.
                bytes[at++] = (byte)(0x80 | dg + 32);
                bytes[at++] = (byte)(dr - dg + 8 << 4 | db - dg + 8);
            }
            else
            {
                ReadOnlySpan<byte> colour = [0xFE, r, g, b];
                colour.CopyTo(bytes.AsSpan(at));
                at += colour.Length;
            }
            seen[place] = pixel;
            last = pixel;
        }
        EndRun();
        // The file ends with seven zeros and a one; the zeros are there from the array's creation.
        bytes[at + 7] = 1;
        return bytes[..(at + 8)];

        void EndRun()
        {
            if (run > 0) bytes[at++] = (byte)(0xC0 | run - 1);
            run = 0;
        }
    }
}
