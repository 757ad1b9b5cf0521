namespace Velmora.GameData.Balance;

/// <summary>
/// How much a player has of each item that stacks, such as gold, gems and scrolls, and where it came from and went.
/// </summary>
sealed class ItemLedger
{
    readonly Dictionary<long, long> stacks = [];

    /// <summary>What came in (above 0) and went out (below 0), by item and reason.</summary>
    public Dictionary<(long Item, string Why), long> Flow { get; } = [];

    public long this[long item] => stacks.GetValueOrDefault(item);

    public void Add(long item, long count, string why)
    {
        stacks[item] = this[item] + count;
        Flow[(item, why)] = Flow.GetValueOrDefault((item, why)) + count;
    }

    public bool Pay(long item, long count, string why)
    {
        if (this[item] < count) return false;
        Add(item, -count, why);
        return true;
    }

    public long In(long item) => Flow.Where(f => f.Key.Item == item && f.Value > 0).Sum(f => f.Value);
    public long Out(long item) => -Flow.Where(f => f.Key.Item == item && f.Value < 0).Sum(f => f.Value);
}
