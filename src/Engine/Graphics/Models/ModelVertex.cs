using System.Numerics;

namespace Velmora.Engine;

/// <summary>What the toon shaders need to know of a point.</summary>
/// <param name="InPalette">Its colour.</param>
/// <param name="ContactShadow">0 where other parts lie close, 1 in the open.</param>
/// <param name="OutlineWidth">1 = full.</param>
/// <param name="Outward">The normal averaged over hard edges: outlines grow along it without gaps.</param>
/// <param name="Bones">The first and the second bone, and the first one's share. No point follows more than two.</param>
public readonly record struct ModelVertex(Vector3 Position, Vector3 Normal, Vector2 InPalette, float ContactShadow, float OutlineWidth, Vector3 Outward, Vector3 Bones) : IVertex
{
    static readonly VertexPart[] parts = [new(3), new(3), new(2), new(2), new(3), new(3)];
    static ReadOnlySpan<VertexPart> IVertex.Parts => parts;
}
