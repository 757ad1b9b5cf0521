using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>
/// Decodes a QOI picture piece by piece, so that a large one can pass through a small buffer. Fresh memory for all
/// its megabytes would cost more time than the decoding.
/// </summary>
public sealed class QoiReader(byte[] file)
{
    const int HeaderLength = 14, EndMarkLength = 8;
    const byte NewRgb = 0xFE, NewRgba = 0xFF;
    const int Recent = 0, SmallStep = 1, GreenStep = 2;

    readonly uint[] recent = new uint[64];
    int at = HeaderLength, repeats;
    byte r, g, b, a = 255;

    public static bool CanRead(ReadOnlySpan<byte> file) => file.StartsWith("qoif"u8);

    uint Pixel => (uint)(r | g << 8 | b << 16 | a << 24);

    /// <summary>Reads the next pixels, as RGBA bytes in memory. Where a broken file ends, they are clear.</summary>
    /// <returns>False if the file has ended early.</returns>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public bool Read(Span<uint> pixels)
    {
        for (int done = 0; done < pixels.Length;)
        {
            if (repeats == 0)
            {
                if (at >= file.Length - EndMarkLength)
                {
                    pixels[done..].Clear();
                    return false;
                }
                repeats = ReadChunk();
            }
            int count = Math.Min(repeats, pixels.Length - done);
            if (count == 1) pixels[done] = Pixel; else pixels.Slice(done, count).Fill(Pixel);
            done += count;
            repeats -= count;
        }
        return true;
    }

    /// <returns>How many pixels have the colour that it leaves.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    int ReadChunk()
    {
        byte code = file[at++];
        if (code >= NewRgb)
        {
            r = file[at++];
            g = file[at++];
            b = file[at++];
            if (code == NewRgba) a = file[at++];
        }
        else if (code >> 6 == Recent)
        {
            uint known = recent[code];
            r = (byte)known;
            g = (byte)(known >> 8);
            b = (byte)(known >> 16);
            a = (byte)(known >> 24);
        }
        else if (code >> 6 == SmallStep) Step((code >> 4 & 3) - 2, (code >> 2 & 3) - 2, (code & 3) - 2);
        else if (code >> 6 == GreenStep)
        {
            int green = (code & 63) - 32, others = file[at++];
            Step(green + (others >> 4) - 8, green, green + (others & 15) - 8);
        }
        else return (code & 63) + 1;

        recent[(r * 3 + g * 5 + b * 7 + a * 11) & 63] = Pixel;
        return 1;
    }

    void Step(int red, int green, int blue)
    {
        r = (byte)(r + red);
        g = (byte)(g + green);
        b = (byte)(b + blue);
    }
}
