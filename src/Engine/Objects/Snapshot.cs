using System.Buffers;

namespace Velmora.Engine;

/// <summary>A list as it stood at one moment, for walks whose calls may change it. Costs no garbage.</summary>
public static class Snapshot
{
    public static Snapshot<T> Of<T>(List<T> list) where T : class => new(list);
}

public readonly struct Snapshot<T> : IDisposable where T : class
{
    readonly T[] room;
    readonly int count;

    public Snapshot(List<T> list)
    {
        count = list.Count;
        room = count == 0 ? [] : ArrayPool<T>.Shared.Rent(count);
        list.CopyTo(room);
    }

    public ReadOnlySpan<T> Items => new(room, 0, count);

    public void Dispose()
    {
        if (count > 0) ArrayPool<T>.Shared.Return(room, clearArray: true);
    }
}
