using System.Numerics;

namespace Velmora.Engine;

/// <summary>One mesh of a model, at rest. It reaches the graphics card at its first use.</summary>
public sealed class ModelPart(string name, ModelVertex[] vertices, uint[] indices)
{
    Mesh? mesh;

    public string Name => name;
    public ReadOnlySpan<ModelVertex> Vertices => vertices;
    public ReadOnlySpan<uint> Indices => indices;

    /// <summary>The corners of the box round it.</summary>
    public Vector3 Low { get; } = vertices.Aggregate(new Vector3(float.MaxValue), static (low, v) => Vector3.Min(low, v.Position));
    public Vector3 High { get; } = vertices.Aggregate(new Vector3(float.MinValue), static (high, v) => Vector3.Max(high, v.Position));

    internal Mesh Mesh => mesh ??= Mesh.Of<ModelVertex>(vertices, indices);
}

/// <summary>What the toon shaders need to know of a point. A point follows at most two bones.</summary>
public record struct ModelVertex(Vector3 Position, Vector3 Normal, Vector2 InPalette, float ContactShadow, float OutlineWidth, Vector3 Outward, Vector3 Bones) : IVertex
{
    /// <summary>Normal averaged over hard edges: outlines grow along it without gaps.</summary>
    public Vector3 Outward = Outward;

    /// <summary>The first and the second bone, and the first one's share.</summary>
    public Vector3 Bones = Bones;

    static readonly VertexPart[] parts = [new(3), new(3), new(2), new(2), new(3), new(3)];
    static ReadOnlySpan<VertexPart> IVertex.Parts => parts;
}
