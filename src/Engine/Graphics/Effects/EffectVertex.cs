using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A corner of an effect. Its colour is multiplied by how much it covers: with cover 1 it paints, with cover 0 it only
/// adds light.
/// </summary>
public readonly record struct EffectVertex(Vector3 Position, uint Colour, Vector2 InTexture) : IVertex
{
    static readonly VertexPart[] parts = [new(3), VertexPart.Colour, new(2)];
    static ReadOnlySpan<VertexPart> IVertex.Parts => parts;

    public EffectVertex(Vector3 position, Colour colour, Vector2 inTexture = default)
        : this(position, colour.Packed, inTexture) { }

    /// <summary>The colour of paint with the given opacity.</summary>
    public static uint Paint(Colour c) => new Colour(c.R * c.A, c.G * c.A, c.B * c.A, c.A).Packed;

    /// <summary>The colour of light, which hides nothing.</summary>
    public static uint Light(Colour c) => new Colour(c.R * c.A, c.G * c.A, c.B * c.A, 0).Packed;
}
