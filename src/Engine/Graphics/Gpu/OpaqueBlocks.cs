using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Velmora.Engine;

/// <summary>Which parts of a texture hide what lies behind them, in small blocks of pixels.</summary>
sealed class OpaqueBlocks(int width, int height)
{
    public const int Side = 4;

    readonly int columns = Blocks(width);
    readonly bool[] opaque = new bool[Blocks(width) * Blocks(height)];

    static int Blocks(int pixels) => (pixels + Side - 1) / Side;

    /// <summary>Takes note of new pixels. A block that they fill only in part no longer counts as opaque.</summary>
    /// <param name="rgba">Rows from the top; empty for a picture without an alpha channel.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Update(int x, int y, int partWidth, int partHeight, ReadOnlySpan<byte> rgba)
    {
        for (int row = y / Side; row < Blocks(y + partHeight); row++)
            for (int column = x / Side; column < Blocks(x + partWidth); column++)
            {
                int left = column * Side - x, right = Math.Min(column * Side + Side, width) - x;
                int top = row * Side - y, bottom = Math.Min(row * Side + Side, height) - y;
                bool isOpaque = left >= 0 && top >= 0 && right <= partWidth && bottom <= partHeight;
                if (isOpaque && !rgba.IsEmpty)
                    isOpaque = IsOpaque(rgba[((top * partWidth + left) * 4)..], right - left, bottom - top, partWidth);
                opaque[row * columns + column] = isOpaque;
            }
    }

    /// <param name="rgba">
    /// The pixels from the block's first one on, in rows of <paramref name="stride"/> pixels.
    /// </param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static bool IsOpaque(ReadOnlySpan<byte> rgba, int blockWidth, int blockHeight, int stride)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(rgba);
        if (blockWidth == Side && blockHeight == Side)
        {
            var all = Vector128.Create(pixels) & Vector128.Create(pixels[stride..])
                & Vector128.Create(pixels[(2 * stride)..]) & Vector128.Create(pixels[(3 * stride)..]);
            return all >> 24 == Vector128.Create(255u);
        }

        uint common = uint.MaxValue;
        for (int line = 0; line < blockHeight; line++)
            foreach (uint pixel in pixels.Slice(line * stride, blockWidth)) common &= pixel;
        return common >> 24 == 255;
    }

    /// <param name="area">
    /// The area, 0 to 1 from the upper left. The pixels around it count too, since filtering reads them.
    /// </param>
    public bool Covers(Rect area)
    {
        if (area.X < 0 || area.Y < 0 || area.High.X > 1 || area.High.Y > 1) return false;
        var (left, right) = Range(area.X, area.High.X, width);
        var (top, bottom) = Range(area.Y, area.High.Y, height);
        for (int row = top; row < bottom; row++)
            if (opaque.AsSpan(row * columns + left, right - left).Contains(false)) return false;
        return true;
    }

    static (int First, int End) Range(float from, float to, int pixels) =>
        (Math.Max(0, (int)(from * pixels) - 1) / Side, Blocks(Math.Min(pixels, (int)(to * pixels) + 2)));
}
