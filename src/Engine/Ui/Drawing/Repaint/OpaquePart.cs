using System.Numerics;

namespace Velmora.Engine;

/// <summary>Finds the largest opaque axis-aligned rectangle of a graphic, such as a panel's middle.</summary>
static class OpaquePart
{
    /// <summary>
    /// Canvas units that the rectangle must be wide and high: smaller ones save less than the search costs.
    /// </summary>
    const float LeastSide = 48;

    /// <summary>Finds the rectangle of a graphic, in the canvas's space; empty when there is none.</summary>
    /// <returns>In the canvas's space; empty when there is none.</returns>
    public static Rect Of(Graphic graphic, ReadOnlySpan<CanvasVertex> vertices, ReadOnlySpan<int> indices)
    {
        Rect largest = default;
        if (graphic.Letters is not null) return largest;
        for (int i = 0; i + 6 <= indices.Length; i += 6)
        {
            int first = indices[i];
            if (!indices.Slice(i, 6).SequenceEqual([first, first + 1, first + 2, first, first + 2, first + 3])) break;
            var quad = vertices.Slice(first, 4);
            var rect = Around(quad[0].Position, quad[2].Position);
            if (rect.Width < LeastSide || rect.Height < LeastSide || Area(rect) <= Area(largest)) continue;
            if (IsUpright(quad) && IsOpaque(quad, graphic.Texture)) largest = rect;
        }
        return largest;
    }

    static bool IsUpright(ReadOnlySpan<CanvasVertex> quad) =>
        quad[1].Position == new Vector2(quad[0].Position.X, quad[2].Position.Y)
        && quad[3].Position == new Vector2(quad[2].Position.X, quad[0].Position.Y);

    static bool IsOpaque(ReadOnlySpan<CanvasVertex> quad, Texture? texture)
    {
        Vector2 low = quad[0].Texture, high = low;
        foreach (var corner in quad)
        {
            if (corner.Colour >> 24 != 255) return false;
            low = Vector2.Min(low, corner.Texture);
            high = Vector2.Max(high, corner.Texture);
        }
        return quad[0].Paint == Paint.Plain || (texture is not null && texture.IsOpaque(Rect.Between(low, high)));
    }

    static Rect Around(Vector2 a, Vector2 b) => Rect.Between(Vector2.Min(a, b), Vector2.Max(a, b));
    static float Area(Rect rect) => rect.Width * rect.Height;
}
