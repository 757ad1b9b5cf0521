using System.Numerics;

namespace Velmora.Engine;

/// <summary>A corner of an area of the target, −1 to 1 from its lower left.</summary>
readonly record struct ScreenCorner(Vector2 Place) : IVertex
{
    static readonly VertexPart[] parts = [new(2)];
    static ReadOnlySpan<VertexPart> IVertex.Parts => parts;
}
