using System.Numerics;

namespace Velmora.Engine;

/// <summary>A vertex as the GPU gets it, in the canvas's own space.</summary>
readonly record struct CanvasVertex(Vector2 Position, uint Colour, Vector2 Texture, Vector2 Paint) : IVertex
{
    static readonly VertexPart[] parts = [new(2), VertexPart.Colour, new(2), new(2)];

    public static ReadOnlySpan<VertexPart> Parts => parts;
}
