/*
 * Reads the release counters from the database, once at initialization and then on a timer, and
 * keeps them as one dictionary. Each look compares the rows with it and, if any differ, replaces
 * it whole and then raises onValueChange. SystemPostManager polls GetValue instead.
 */
using Velmora.Data;

namespace Velmora.Account;

/// <summary>Polls the release counters of the server's database tables, so that caches know when to reload.</summary>
public sealed class ReleaseTickManager : MonoSingleton<ReleaseTickManager>
{
    public const float SecondsBetweenLooks = 10;

    readonly ThreadSafeObject<Dictionary<string, int>> releaseTick = new(10);

    public delegate void ChangeHandler(string table, int tickCount);
    public ChangeHandler? onValueChange;

    protected override void _Initialize()
    {
        LoadFromDatabase();
        TickUpdater.Instance.Register(SecondsBetweenLooks, LoadFromDatabase, false, TickUpdater.Unlimited);
    }

    /// <summary>The release counter of a table; 0 for one that was never released.</summary>
    public int GetValue(string table) => releaseTick.Current.GetValueOrDefault(table);

    public void LoadFromDatabase()
    {
        if (!IDatabase.Instance.spEnable) return;
        try
        {
            using var connection = IDatabase.Instance.GetConnection(0);
            var rows = connection.SelectSPList<DB_ReleaseTick>(DB_ReleaseTick.SP_SelectAll);
            var known = releaseTick.Current;
            // An unknown table counts as changed: with A=3 known, rows A=3 and B=1 yield only B.
            var changed = rows.FindAll(r => !known.TryGetValue(r.TargetTable, out int tick) || tick != r.TickCount);
            if (changed.Count == 0) return;
            // Must precede the handlers, so that GetValue already gives them the new counters.
            releaseTick.Change(rows.ToDictionary(r => r.TargetTable, r => r.TickCount));
            // Handlers must not throw: the rest would go untold, since the next look finds these
            // counters already known.
            foreach (var row in changed) onValueChange?.Invoke(row.TargetTable, row.TickCount);
        }
        catch (Exception e)
        {
            Debug.LogException(e);
        }
    }
}
