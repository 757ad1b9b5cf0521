namespace Velmora.Core;

/// <summary>An empty list that is borrowed until the end of a <c>using</c> block. Safe in nested calls.</summary>
public readonly struct Scratch<T> : IDisposable
{
    public readonly List<T> List;

    public Scratch() => List = Reusable<List<T>>.Take();

    public void Dispose()
    {
        List.Clear();
        Reusable<List<T>>.Return(List);
    }
}
