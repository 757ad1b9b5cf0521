using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>A typed view of a file's bytes, so that a model's megabytes are not copied again.</summary>
sealed class ValuesInFile<T>(byte[] file, int start, int count) : MemoryManager<T> where T : unmanaged
{
    public override Span<T> GetSpan() => MemoryMarshal.Cast<byte, T>(file.AsSpan(start, count * Unsafe.SizeOf<T>()));

    public override MemoryHandle Pin(int elementIndex = 0) => throw new NotSupportedException();
    public override void Unpin() { }
    protected override void Dispose(bool disposing) { }
}
