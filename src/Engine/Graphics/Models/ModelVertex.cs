using System.Numerics;

namespace Velmora.Engine;

/// <summary>A vertex for the toon shaders.</summary>
/// <param name="InPalette">The texture coordinates of the vertex's colour in the palette.</param>
/// <param name="ContactShadow">How open the place is: 0 = other parts lie close, 1 = nothing is near.</param>
/// <param name="OutlineWidth">The factor of the outline's width; 1 = full.</param>
/// <param name="Outward">The normal averaged over hard edges. Outlines grow along it without gaps.</param>
/// <param name="Bones">The first bone, the second bone, and the weight of the first.</param>
public readonly record struct ModelVertex(
    Vector3 Position, Vector3 Normal, Vector2 InPalette,
    float ContactShadow, float OutlineWidth, Vector3 Outward, Vector3 Bones) : IVertex
{
    static readonly VertexPart[] parts = [new(3), new(3), new(2), new(2), new(3), new(3)];
    static ReadOnlySpan<VertexPart> IVertex.Parts => parts;
}
