using System.Collections.ObjectModel;

namespace Velmora.Core;

/// <summary>A list that can be used like an array.</summary>
public abstract class ReorderableArray<T>(int length = 0) : Collection<T>(new List<T>(length))
{
    public int Length => Count;

    public void CopyFrom(IEnumerable<T> sequence)
    {
        Clear();
        foreach (var item in sequence) Add(item);
    }

    /// <summary>A plain list of the same elements.</summary>
    public List<T> Clone() => [.. this];
}
