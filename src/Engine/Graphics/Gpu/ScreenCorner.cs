using System.Numerics;

namespace Velmora.Engine;

/// <summary>A corner of an area of the target, from −1 to 1 on each axis, beginning at the lower left.</summary>
readonly record struct ScreenCorner(Vector2 Place) : IVertex
{
    static readonly VertexPart[] parts = [new(2)];
    static ReadOnlySpan<VertexPart> IVertex.Parts => parts;
}
