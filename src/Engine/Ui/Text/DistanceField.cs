using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// A signed distance field of a glyph: it stays crisp at any size, and an outline is only another threshold. Fully
/// optimised from the first call, because the first window with Hangul needs a hundred glyphs at once.
/// </summary>
sealed class DistanceField
{
    /// <summary>How far the field reaches outside and inside the edge, in its pixels.</summary>
    public const float Outside = 10, Inside = 2.5f;

    /// <summary>Pixels around the shape that its outside distances take.</summary>
    public const int Border = 11;

    /// <summary>How many times larger than the field the shape is drawn.</summary>
    public const int Oversampling = 2;

    const float Far = 1e6f;

    float[] outer = [], inner = [], between = [];

    public int Width { get; private set; }
    public int Height { get; private set; }
    public byte[] Pixels { get; private set; } = [];

    /// <param name="shape">How much of each pixel is covered, in rows from the top, oversampled.</param>
    public void Make(ReadOnlySpan<byte> shape, int shapeWidth, int shapeHeight)
    {
        Width = (shapeWidth + Oversampling - 1) / Oversampling + 2 * Border;
        Height = (shapeHeight + Oversampling - 1) / Oversampling + 2 * Border;
        int width = Width * Oversampling, count = width * Height * Oversampling;
        if (outer.Length < count)
        {
            outer = new float[count];
            inner = new float[count];
            between = new float[count];
        }
        if (Pixels.Length < Width * Height) Pixels = new byte[Width * Height];

        Begin(shape, shapeWidth, shapeHeight, width, count);
        Spread(outer.AsSpan(0, count), width, (int)Outside * Oversampling + 1);
        Spread(inner.AsSpan(0, count), width, (int)Inside * Oversampling + 2);
        Store(width);
    }

    /// <summary>Seeds the squared distances: a pixel's partial coverage tells how near the edge passes.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Begin(ReadOnlySpan<byte> shape, int shapeWidth, int shapeHeight, int width, int count)
    {
        outer.AsSpan(0, count).Fill(Far);
        inner.AsSpan(0, count).Clear();
        for (int y = 0; y < shapeHeight; y++)
            for (int x = 0; x < shapeWidth; x++)
            {
                float covered = shape[y * shapeWidth + x] / 255f, off = 0.5f - covered;
                if (covered == 0) continue;
                int at = (y + Border * Oversampling) * width + x + Border * Oversampling;
                outer[at] = off > 0 ? off * off : 0;
                inner[at] = covered == 1 ? Far : off < 0 ? off * off : 0;
            }
    }

    /// <summary>
    /// The distance transform: first along columns, then along rows. The empty border keeps rows apart.
    /// </summary>
    void Spread(Span<float> grid, int width, int reach)
    {
        var half = between.AsSpan(0, grid.Length);
        Spread(grid, half, width, reach);
        Spread(half, grid, 1, reach);
    }

    static void Spread(ReadOnlySpan<float> from, Span<float> to, int step, int reach)
    {
        from.CopyTo(to);
        for (int way = 1; way <= reach; way++)
        {
            int shift = way * step;
            Lower(to[shift..], from[..^shift], way * way);
            Lower(to[..^shift], from[shift..], way * way);
        }
    }

    /// <summary>Each value goes down to the other one plus a distance, where that is less.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Lower(Span<float> values, ReadOnlySpan<float> others, float distance)
    {
        ref float to = ref MemoryMarshal.GetReference(values), from = ref MemoryMarshal.GetReference(others);
        var way = new Vector<float>(distance);
        nuint i = 0, count = (nuint)values.Length, wide = (nuint)Vector<float>.Count;
        for (; i + wide <= count; i += wide)
            Vector.Min(Vector.LoadUnsafe(ref to, i), Vector.LoadUnsafe(ref from, i) + way).StoreUnsafe(ref to, i);
        for (; i < count; i++) values[(int)i] = Math.Min(values[(int)i], others[(int)i] + distance);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Store(int width)
    {
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                float sum = 0;
                for (int dy = 0; dy < Oversampling; dy++)
                    for (int dx = 0; dx < Oversampling; dx++)
                    {
                        int at = (y * Oversampling + dy) * width + x * Oversampling + dx;
                        sum += outer[at] > 0 ? MathF.Sqrt(outer[at]) : -MathF.Sqrt(inner[at]);
                    }
                float distance = sum / (Oversampling * Oversampling * Oversampling);
                float level = Math.Clamp((Outside - distance) / (Outside + Inside), 0, 1);
                Pixels[y * Width + x] = (byte)(level * 255 + 0.5f);
            }
    }
}
