namespace Velmora.Engine;

/// <summary>Triangles of a model at rest. They reach the graphics card at their first use.</summary>
public sealed class ModelMesh(ReadOnlyMemory<ModelVertex> vertices, ReadOnlyMemory<uint> indices)
{
    Mesh? mesh;

    public ReadOnlySpan<ModelVertex> Vertices => vertices.Span;
    public ReadOnlySpan<uint> Indices => indices.Span;

    internal Mesh OnCard => mesh ??= Mesh.Of(Vertices, Indices);
}
