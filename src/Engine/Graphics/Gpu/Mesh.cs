namespace Velmora.Engine;

/// <summary>One vertex attribute, in the order of the shader's locations.</summary>
public readonly record struct VertexPart(int Count, bool Bytes = false)
{
    /// <summary>An attribute of four bytes, which the shader reads as 0 to 1.</summary>
    public static readonly VertexPart Colour = new(4, Bytes: true);
    public int Size => Bytes ? Count : Count * 4;
}

/// <summary>A vertex type describes its own layout, so that any struct can be drawn.</summary>
public interface IVertex
{
    static abstract ReadOnlySpan<VertexPart> Parts { get; }
}

/// <summary>Triangles on the graphics card.</summary>
public unsafe class Mesh : IDisposable
{
    static uint bound;
    private protected readonly GpuHandle Array = new(GpuKind.VertexArray);
    private protected readonly GpuHandle Vertices = new(GpuKind.Buffer), Indices = new(GpuKind.Buffer);

    public int IndexCount { get; private protected set; }

    private protected Mesh(ReadOnlySpan<VertexPart> parts)
    {
        Bind();
        Gl.BindBuffer(Gl.ArrayBuffer, Vertices.Id);
        Gl.BindBuffer(Gl.ElementArrayBuffer, Indices.Id);
        int stride = 0;
        foreach (var part in parts) stride += part.Size;
        nint at = 0;
        for (int i = 0; i < parts.Length; at += parts[i++].Size)
        {
            Gl.EnableVertexAttribArray((uint)i);
            var (type, normalised) = parts[i].Bytes ? (Gl.Byte, (byte)1) : (Gl.Float, (byte)0);
            Gl.VertexAttribPointer((uint)i, parts[i].Count, type, normalised, stride, (void*)at);
        }
    }

    /// <summary>Makes a mesh that never changes.</summary>
    public static Mesh Of<T>(ReadOnlySpan<T> vertices, ReadOnlySpan<uint> indices) where T : unmanaged, IVertex
    {
        var mesh = new Mesh(T.Parts) { IndexCount = indices.Length };
        fixed (T* v = vertices) Gl.BufferData(Gl.ArrayBuffer, (nint)vertices.Length * sizeof(T), v, Gl.StaticDraw);
        fixed (uint* i = indices) Gl.BufferData(Gl.ElementArrayBuffer, (nint)indices.Length * 4, i, Gl.StaticDraw);
        return mesh;
    }

    public void Draw() => Draw(0, IndexCount);

    public void Draw(int firstIndex, int count)
    {
        if (count <= 0) return;
        Bind();
        Gl.DrawElements(Gl.Triangles, count, Gl.UnsignedInt, (void*)((nint)firstIndex * 4));
    }

    private protected void Bind()
    {
        if (bound == Array.Id) return;
        Gl.BindVertexArray(bound = Array.Id);
    }

    internal static void Forget() => bound = 0;

    /// <summary>Forgets a mesh that is being deleted: the next one may get its number.</summary>
    internal static void Forget(uint array)
    {
        if (bound == array) Forget();
    }

    public void Dispose()
    {
        Array.Dispose(); Vertices.Dispose(); Indices.Dispose();
    }
}
