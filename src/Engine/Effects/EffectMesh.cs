using System.Numerics;

namespace Velmora.Engine;

/// <summary>Gathers the triangles of all effects that one viewer sees, from back to front: one draw shows them all.</summary>
public sealed class EffectMesh
{
    EffectVertex[] vertices = new EffectVertex[1024];
    uint[] indices = new uint[4096];
    Matrix4x4 toView;
    int vertexCount, indexCount;

    public ReadOnlySpan<EffectVertex> Vertices => vertices.AsSpan(0, vertexCount);
    public ReadOnlySpan<uint> Indices => indices.AsSpan(0, indexCount);

    /// <summary>One unit to the right and upward in the picture.</summary>
    public Vector3 Right { get; private set; } = Vector3.UnitX;
    public Vector3 Up { get; private set; } = Vector3.UnitY;

    /// <summary>One unit toward the viewer: what faces him steps forward by its own reach, so that the ground does not cut it off.</summary>
    public Vector3 Near { get; private set; } = -Vector3.UnitZ;

    /// <summary>Empties it for a new picture.</summary>
    /// <param name="toView">From the world to the viewer: x right, y up.</param>
    public void Begin(in Matrix4x4 toView)
    {
        (vertexCount, indexCount) = (0, 0);
        this.toView = toView;
        Matrix4x4.Invert(toView, out var back);
        Right = Vector3.TransformNormal(Vector3.UnitX, back);
        Up = Vector3.TransformNormal(Vector3.UnitY, back);
        Near = Vector3.TransformNormal(-Vector3.UnitZ, back);
    }

    /// <summary>Where a direction goes in the picture.</summary>
    public Vector2 InPicture(Vector3 direction)
    {
        var seen = Vector3.TransformNormal(direction, toView);
        return new(seen.X, seen.Y);
    }

    /// <summary>Room for more corners, to be written at once. Their indices are <paramref name="first"/> and following.</summary>
    public Span<EffectVertex> AddVertices(int count, out uint first)
    {
        first = (uint)vertexCount;
        vertexCount += count;
        if (vertexCount > vertices.Length) Array.Resize(ref vertices, Math.Max(vertexCount, vertices.Length * 2));
        return vertices.AsSpan((int)first, count);
    }

    /// <summary>Three of them make a triangle.</summary>
    public Span<uint> AddIndices(int count)
    {
        int first = indexCount;
        indexCount += count;
        if (indexCount > indices.Length) Array.Resize(ref indices, Math.Max(indexCount, indices.Length * 2));
        return indices.AsSpan(first, count);
    }

    /// <summary>A flat shape at a place.</summary>
    /// <param name="x">Half its width.</param>
    /// <param name="y">Half its height.</param>
    /// <param name="colours">Of its layers, premultiplied.</param>
    /// <param name="layer">Only this one of them.</param>
    public void Add(EffectShape shape, Vector3 at, Vector3 x, Vector3 y, in LayerColours colours, int? layer = null)
    {
        Span<uint> tones = stackalloc uint[shape.Tones.Length];
        for (int i = 0; i < tones.Length; i++) tones[i] = EffectVertex.Pack(colours[shape.Tones[i].Layer] * shape.Tones[i].Strength);

        var (corners, triangles) = shape.Part(layer);
        var to = AddVertices(corners.Length, out uint first);
        for (int i = 0; i < corners.Length; i++) to[i] = new(at + x * corners[i].X + y * corners[i].Y, tones[corners[i].Tone]);
        var index = AddIndices(triangles.Length);
        for (int i = 0; i < triangles.Length; i++) index[i] = first + triangles[i];
    }
}
