using System.Numerics;

namespace Velmora.Engine;

/// <summary>A vertex for the toon shaders.</summary>
/// <param name="InPalette">Texture coordinates of its colour in the palette.</param>
/// <param name="ContactShadow">0 where other parts lie close, 1 in the open.</param>
/// <param name="OutlineWidth">1 = full.</param>
/// <param name="Outward">The normal averaged over hard edges: outlines grow along it without gaps.</param>
/// <param name="Bones">The first bone, the second bone, and the weight of the first.</param>
public readonly record struct ModelVertex(
    Vector3 Position, Vector3 Normal, Vector2 InPalette,
    float ContactShadow, float OutlineWidth, Vector3 Outward, Vector3 Bones) : IVertex
{
    static readonly VertexPart[] parts = [new(3), new(3), new(2), new(2), new(3), new(3)];
    static ReadOnlySpan<VertexPart> IVertex.Parts => parts;
}
