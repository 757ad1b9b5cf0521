namespace Velmora.Engine;

/// <summary>
/// A shape stored as the way to its edge in every pixel. Drawn at any size it stays crisp, and a wider outline is only another threshold.
/// </summary>
sealed class DistanceField
{
    /// <summary>Stored distances, in pixels of the field: so far outside and inside the edge.</summary>
    public const float Outside = 10, Inside = 2.5f;

    /// <summary>Room around the shape that its outside distances take.</summary>
    public const int Border = 11;

    /// <summary>The shape comes drawn this many times larger.</summary>
    public const int Oversampling = 2;

    const float Far = 1e10f;

    float[] outer = [], inner = [], values = [], crossings = [];
    int[] parabolas = [];

    public int Width { get; private set; }
    public int Height { get; private set; }
    public byte[] Pixels { get; private set; } = [];

    /// <param name="shape">Coverage of each pixel, rows from the top, oversampled.</param>
    public void Make(ReadOnlySpan<byte> shape, int shapeWidth, int shapeHeight)
    {
        Width = (shapeWidth + Oversampling - 1) / Oversampling + 2 * Border;
        Height = (shapeHeight + Oversampling - 1) / Oversampling + 2 * Border;
        int width = Width * Oversampling, height = Height * Oversampling;
        MakeRoom(width, height);
        Begin(shape, shapeWidth, shapeHeight, width);
        Spread(outer, width, height);
        Spread(inner, width, height);
        Store(width);
    }

    void MakeRoom(int width, int height)
    {
        int count = width * height, side = Math.Max(width, height);
        if (outer.Length < count) (outer, inner) = (new float[count], new float[count]);
        if (values.Length < side) (values, crossings, parabolas) = (new float[side], new float[side + 1], new int[side]);
        if (Pixels.Length < Width * Height) Pixels = new byte[Width * Height];
        outer.AsSpan(0, count).Fill(Far);
        inner.AsSpan(0, count).Clear();
    }

    /// <summary>Half covered pixels tell how near the edge passes; from there the distances spread.</summary>
    void Begin(ReadOnlySpan<byte> shape, int shapeWidth, int shapeHeight, int width)
    {
        const int border = Border * Oversampling;
        for (int y = 0; y < shapeHeight; y++)
            for (int x = 0; x < shapeWidth; x++)
            {
                float covered = shape[y * shapeWidth + x] / 255f;
                if (covered == 0) continue;
                int at = (y + border) * width + x + border;
                float off = 0.5f - covered;
                outer[at] = covered == 1 ? 0 : off > 0 ? off * off : 0;
                inner[at] = covered == 1 ? Far : off < 0 ? off * off : 0;
            }
    }

    void Spread(float[] grid, int width, int height)
    {
        for (int x = 0; x < width; x++) Spread(grid, x, width, height);
        for (int y = 0; y < height; y++) Spread(grid, y * width, 1, width);
    }

    /// <summary>Squared distances along one line: the lower hull of a parabola over each pixel.</summary>
    void Spread(float[] grid, int start, int step, int count)
    {
        for (int i = 0; i < count; i++) values[i] = grid[start + i * step];
        int last = 0;
        parabolas[0] = 0;
        (crossings[0], crossings[1]) = (-Far, Far);
        for (int i = 1; i < count; i++)
        {
            float crossing;
            do
            {
                int p = parabolas[last];
                crossing = (values[i] - values[p] + (float)i * i - (float)p * p) / (2 * (i - p));
            }
            while (crossing <= crossings[last] && --last >= 0);
            parabolas[++last] = i;
            (crossings[last], crossings[last + 1]) = (crossing, Far);
        }
        for (int i = 0, k = 0; i < count; i++)
        {
            while (crossings[k + 1] < i) k++;
            int way = i - parabolas[k];
            grid[start + i * step] = values[parabolas[k]] + way * way;
        }
    }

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
                        sum += MathF.Sqrt(outer[at]) - MathF.Sqrt(inner[at]);
                    }
                float distance = sum / (Oversampling * Oversampling * Oversampling);
                Pixels[y * Width + x] = (byte)(Math.Clamp((Outside - distance) / (Outside + Inside), 0, 1) * 255 + 0.5f);
            }
    }
}
