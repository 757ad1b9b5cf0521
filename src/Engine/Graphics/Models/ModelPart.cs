using System.Numerics;
using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>One mesh of a model, at rest. It reaches the graphics card at its first use.</summary>
public sealed class ModelPart
{
    readonly string name;
    readonly ReadOnlyMemory<ModelVertex> vertices;
    readonly ReadOnlyMemory<uint> indices;
    Mesh? mesh;

    public ModelPart(string name, ReadOnlyMemory<ModelVertex> vertices, ReadOnlyMemory<uint> indices)
    {
        (this.name, this.vertices, this.indices) = (name, vertices, indices);
        (Low, High) = Corners(vertices.Span);
    }

    public string Name => name;
    public ReadOnlySpan<ModelVertex> Vertices => vertices.Span;
    public ReadOnlySpan<uint> Indices => indices.Span;

    /// <summary>The corners of the box round it.</summary>
    public Vector3 Low { get; }
    public Vector3 High { get; }

    // Runs over every vertex of the first scene before anything has had time to get fast.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static (Vector3, Vector3) Corners(ReadOnlySpan<ModelVertex> vertices)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var v in vertices) (low, high) = (Vector3.Min(low, v.Position), Vector3.Max(high, v.Position));
        return (low, high);
    }

    internal Mesh Mesh => mesh ??= Mesh.Of(Vertices, Indices);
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
