using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// Memory for what is only on its way to the graphics card. It is native, since the managed heap would keep such
/// megabytes for long. It begins with arbitrary values.
/// </summary>
readonly unsafe ref struct PassingMemory<T> : IDisposable where T : unmanaged
{
    readonly T* start;

    public PassingMemory(int count)
    {
        start = (T*)NativeMemory.Alloc((nuint)count, (nuint)sizeof(T));
        Span = new(start, count);
    }

    public Span<T> Span { get; }

    public void Dispose() => NativeMemory.Free(start);
}
