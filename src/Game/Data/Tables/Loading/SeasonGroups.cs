namespace Velmora.Data;

/// <summary>Rows that hold up to a certain season, in groups of one such season.</summary>
sealed class SeasonGroups<T> where T : GameInfoBase, new()
{
    public static readonly SeasonGroups<T> None = new();

    readonly List<(long Limit, List<T> Rows)> groups = [];

    SeasonGroups() { }

    /// <param name="limit">The last season in which a row holds.</param>
    /// <param name="order">Puts the rows of a group in order.</param>
    public SeasonGroups(GameInfoLoader<T> table, Func<T, long> limit, Func<T, long> order) =>
        groups = [.. table.GetCurrent().Values.GroupBy(limit).Select(group => (group.Key, group.OrderBy(order).ToList()))];

    /// <summary>The first group that still holds; after all of them the last one goes on. Null without rows.</summary>
    public List<T>? Of(long season)
    {
        foreach (var (limit, rows) in groups) if (limit >= season) return rows;
        return groups.Count > 0 ? groups[^1].Rows : null;
    }
}
