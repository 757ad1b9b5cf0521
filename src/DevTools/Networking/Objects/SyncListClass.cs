using System.Collections;
using System.Text.Json;

namespace Velmora.DevTools;

/// <summary>A synchronised list. It travels whole: its count, then each element as one text of JSON.</summary>
public class SyncListClass<T> : Synced, IReadOnlyList<T> where T : class
{
    readonly List<T> items = [];

    public int Count => items.Count;

    public T this[int index] => items[index];

    /// <summary>Replaces the elements, and sends them. Call it again after a change inside an element.</summary>
    public void Set(IEnumerable<T> elements)
    {
        items.Clear();
        items.AddRange(elements);
        HasChanged = true;
    }

    public IEnumerator<T> GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal override void Write(WireWriter writer)
    {
        writer.Packed((ulong)Count);
        foreach (var item in items) SerializeItem(writer, item);
    }

    internal override void Read(WireReader reader)
    {
        items.Clear();
        for (ulong left = reader.Packed(); left > 0; left--) items.Add(DeserializeItem(reader));
    }

    static void SerializeItem(WireWriter writer, T item) => writer.Text(Json.Write(item));

    static T DeserializeItem(WireReader reader)
    {
        try { return Json.Read<T>(reader.Text()) ?? throw new JsonException(); }
        catch (JsonException) { throw new NonsenseException($"a text that is no {typeof(T).Name}"); }
    }
}
