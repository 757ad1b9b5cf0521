namespace Velmora.Data;

/// <summary>Records for drawn items. A stage makes them while it loads, so that a kill allocates nothing.</summary>
public static class BlankItems
{
    /// <summary>The records that are left. The server draws too, on a thread of its own.</summary>
    [ThreadStatic] static Stack<DB_Item>? stock;

    public static void Reserve(int count)
    {
        stock ??= [];
        while (stock.Count < count) stock.Push(new());
    }

    internal static DB_Item Take()
    {
        if (stock is null || !stock.TryPop(out var item)) return new();
        item.RegDate = DateTime.UtcNow;
        return item;
    }
}
