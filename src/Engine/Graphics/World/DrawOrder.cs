using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>Renderers in the order in which they must be drawn over each other: by layer, order, then from far to near.</summary>
sealed class DrawOrder<T> where T : Renderer
{
    readonly record struct Entry(long Rank, float Distance, int Turn, T Renderer) : IComparable<Entry>
    {
        public int CompareTo(Entry other) =>
            Rank != other.Rank ? Rank.CompareTo(other.Rank) : Distance != other.Distance ? other.Distance.CompareTo(Distance) : Turn.CompareTo(other.Turn);
    }

    readonly List<Entry> entries = [];

    public int Count => entries.Count;
    public T this[int i] => entries[i].Renderer;

    public void Clear() => entries.Clear();

    /// <param name="above">Lies over all that has a lower one.</param>
    public void Add(T renderer, float distance = 0, int above = 0) =>
        entries.Add(new(((long)above << 48) + ((long)SortingLayers.Number(renderer.sortingLayer) << 32) + renderer.sortingOrder, distance, entries.Count, renderer));

    public void Sort() => CollectionsMarshal.AsSpan(entries).Sort();
}
