namespace Velmora.Engine;

/// <summary>
/// A mesh that is rewritten whenever it changes. Fill it, call <see cref="Upload"/>, then draw all or parts of it.
/// </summary>
public sealed unsafe class DynamicMesh<T>() : Mesh(T.Parts) where T : unmanaged, IVertex
{
    T[] vertices = new T[256];
    uint[] indices = new uint[384];

    public int VertexCount { get; private set; }

    public void Clear()
    {
        VertexCount = 0;
        IndexCount = 0;
    }

    /// <summary>
    /// Room for more vertices, to be written at once. Their indices are <paramref name="first"/> and following.
    /// </summary>
    public Span<T> AddVertices(int count, out uint first)
    {
        first = (uint)VertexCount;
        VertexCount += count;
        if (VertexCount > vertices.Length)
            System.Array.Resize(ref vertices, Math.Max(VertexCount, vertices.Length * 2));
        return vertices.AsSpan((int)first, count);
    }

    public Span<uint> AddIndices(int count)
    {
        int from = IndexCount;
        IndexCount += count;
        if (IndexCount > indices.Length) System.Array.Resize(ref indices, Math.Max(IndexCount, indices.Length * 2));
        return indices.AsSpan(from, count);
    }

    /// <summary>Vertices that have been added, to be changed.</summary>
    public Span<T> Written(int first, int count) => vertices.AsSpan(0, VertexCount).Slice(first, count);
    public Span<uint> WrittenIndices(int first, int count) => indices.AsSpan(0, IndexCount).Slice(first, count);

    public void AddTriangle(in T a, in T b, in T c)
    {
        var v = AddVertices(3, out uint first);
        v[0] = a;
        v[1] = b;
        v[2] = c;
        var i = AddIndices(3);
        i[0] = first;
        i[1] = first + 1;
        i[2] = first + 2;
    }

    /// <summary>Adds a quad, whose corners come in order around it.</summary>
    public void AddQuad(in T a, in T b, in T c, in T d)
    {
        var v = AddVertices(4, out uint first);
        v[0] = a;
        v[1] = b;
        v[2] = c;
        v[3] = d;
        var i = AddIndices(6);
        i[0] = first;
        i[1] = first + 1;
        i[2] = first + 2;
        i[3] = first;
        i[4] = first + 2;
        i[5] = first + 3;
    }

    /// <summary>Uploads into a fresh buffer each time, since the GPU may still be reading the old one.</summary>
    public void Upload()
    {
        if (IndexCount == 0) return;
        Bind();
        Gl.BindBuffer(Gl.ArrayBuffer, Vertices.Id);
        fixed (T* v = vertices) Gl.BufferData(Gl.ArrayBuffer, (nint)VertexCount * sizeof(T), v, Gl.StreamDraw);
        fixed (uint* i = indices) Gl.BufferData(Gl.ElementArrayBuffer, (nint)IndexCount * 4, i, Gl.StreamDraw);
    }
}
