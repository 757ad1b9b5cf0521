namespace Velmora.Engine;

/// <summary>The triangles of a model in memory.</summary>
readonly record struct MeshShape(ReadOnlyMemory<ModelVertex> Vertices, ReadOnlyMemory<uint> Indices);
