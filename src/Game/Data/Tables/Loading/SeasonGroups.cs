namespace Velmora.Data;

/// <summary>Rows grouped by the last season to which they apply.</summary>
sealed class SeasonGroups<T> where T : GameInfoBase, new()
{
    public static readonly SeasonGroups<T> None = new();

    readonly List<(long Limit, List<T> Rows)> groups = [];

    SeasonGroups() { }

    /// <param name="limit">Gives the last season to which a row applies.</param>
    /// <param name="order">Gives the number by which a group's rows are sorted.</param>
    public SeasonGroups(GameInfoLoader<T> table, Func<T, long> limit, Func<T, long> order) =>
        groups =
            [.. table.GetCurrent().Values.GroupBy(limit).Select(group => (group.Key, group.OrderBy(order).ToList()))];

    /// <summary>The first group that applies to the season, or else the last group. Null without rows.</summary>
    public List<T>? Of(long season)
    {
        foreach (var (limit, rows) in groups) if (limit >= season) return rows;
        return groups.Count > 0 ? groups[^1].Rows : null;
    }
}
