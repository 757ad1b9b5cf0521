using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// Where the triangles of a loaded model lie. They are read when somebody needs them, and then forgotten: most models
/// only want them once, for the graphics card, and never show all their skins.
/// </summary>
sealed class MeshInFile(ContentFile? file, int start, int vertexCount, int indexCount, uint sum)
{
    readonly WeakReference<byte[]> lastRead = new([]);

    int IndicesAt => vertexCount * Unsafe.SizeOf<ModelVertex>();
    int Length => IndicesAt + indexCount * sizeof(uint);

    public Mesh Upload()
    {
        using var memory = new PassingMemory<byte>(Length);
        var bytes = memory.Span;
        // What can't be read has been reported, and stays invisible.
        if (!Read(bytes)) return Mesh.Of<ModelVertex>([], []);
        var vertices = MemoryMarshal.Cast<byte, ModelVertex>(bytes[..IndicesAt]);
        var indices = MemoryMarshal.Cast<byte, uint>(bytes[IndicesAt..]);
        return Mesh.Of<ModelVertex>(vertices, indices);
    }

    /// <summary>Reads the triangles into memory, for those who need the same piece again and again.</summary>
    public MeshShape Read()
    {
        if (!lastRead.TryGetTarget(out var bytes) || bytes.Length != Length)
        {
            bytes = new byte[Length];
            if (!Read(bytes)) return default;
            lastRead.SetTarget(bytes);
        }
        return new(
            new ValuesInFile<ModelVertex>(bytes, 0, vertexCount).Memory,
            new ValuesInFile<uint>(bytes, IndicesAt, indexCount).Memory);
    }

    bool Read(Span<byte> into) => file?.Read(start, into, sum) == true;
}
