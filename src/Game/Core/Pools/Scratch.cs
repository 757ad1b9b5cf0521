namespace Velmora.Core;

/// <summary>An empty list that is borrowed until the end of a <c>using</c> block. Safe in nested calls.</summary>
public readonly struct Scratch<T> : IDisposable
{
    public readonly List<T> List;

    public Scratch() => List = Reusable<List<T>>.Take();

    /// <summary>Prepares lists of that capacity, for that many nested calls.</summary>
    public static void Reserve(int nesting, int capacity)
    {
        if (nesting == 0) return;
        using var one = new Scratch<T>();
        one.List.EnsureCapacity(capacity);
        Reserve(nesting - 1, capacity);
    }

    public void Dispose()
    {
        List.Clear();
        Reusable<List<T>>.Return(List);
    }
}
