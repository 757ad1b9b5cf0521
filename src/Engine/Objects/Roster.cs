namespace Velmora.Engine;

/// <summary>
/// Those that are switched on, in the order in which that happened. Each one keeps its own slot, so leaving costs nothing.
/// A walk takes those that were on when it began: who leaves meanwhile reads as null, who joins waits for the next walk.
/// </summary>
/// <param name="moved">Tells a member its slot.</param>
sealed class Roster<T>(Action<T, int> moved) where T : class
{
    readonly List<T?> members = [];

    public T? this[int slot] => members[slot];

    public void Join(T member)
    {
        moved(member, members.Count);
        members.Add(member);
    }

    public void Leave(int slot) => members[slot] = null;

    /// <summary>Closes the gaps that leavers left and tells how many there are.</summary>
    public int BeginWalk()
    {
        int to = 0;
        for (int from = 0; from < members.Count; from++)
        {
            if (members[from] is not { } member) continue;
            if (to != from) { members[to] = member; moved(member, to); }
            to++;
        }
        members.RemoveRange(to, members.Count - to);
        return to;
    }

    public void Clear() => members.Clear();
}
