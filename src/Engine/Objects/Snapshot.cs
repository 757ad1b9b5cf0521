namespace Velmora.Engine;

/// <summary>A list as it stood at one moment, for walks whose calls may change it. Costs no garbage.</summary>
public static class Snapshot
{
    public static Snapshot<T> Of<T>(List<T> list) where T : class => new(list);
}

/// <summary>Snapshots nest like the calls that take them, so each thread keeps its own on one stack.</summary>
public readonly ref struct Snapshot<T> where T : class
{
    const int LeastRoom = 256;

    [ThreadStatic] static T[]? stack;
    [ThreadStatic] static int top;

    readonly Span<T> items;

    public Snapshot(List<T> list)
    {
        // The snapshots below keep the old array.
        int end = top + list.Count;
        if (stack is null || stack.Length < end) stack = new T[Math.Max(LeastRoom, 2 * end)];
        items = stack.AsSpan(top, list.Count);
        list.CopyTo(items);
        top = end;
    }

    public ReadOnlySpan<T> Items => items;

    public void Dispose()
    {
        items.Clear();
        top -= items.Length;
    }
}
