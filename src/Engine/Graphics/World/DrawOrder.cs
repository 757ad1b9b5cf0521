using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>Sorts transparent renderers: by sorting layer, by order, then from far to near.</summary>
sealed class DrawOrder<T> where T : Renderer
{
    readonly record struct Entry(long Rank, float Distance, int Turn, T Renderer) : IComparable<Entry>
    {
        public int CompareTo(Entry other) =>
            Rank != other.Rank ? Rank.CompareTo(other.Rank)
            : Distance != other.Distance ? other.Distance.CompareTo(Distance)
            : Turn.CompareTo(other.Turn);
    }

    readonly List<Entry> entries = [];

    public int Count => entries.Count;
    public T this[int i] => entries[i].Renderer;

    public void Clear() => entries.Clear();

    /// <param name="above">A group that counts before the sorting layer: the higher one is drawn later.</param>
    public void Add(T renderer, float distance = 0, int above = 0)
    {
        long layer = SortingLayers.Number(renderer.sortingLayer);
        long rank = ((long)above << 48) + (layer << 32) + renderer.sortingOrder;
        entries.Add(new(rank, distance, entries.Count, renderer));
    }

    public void Sort() => CollectionsMarshal.AsSpan(entries).Sort();
}
