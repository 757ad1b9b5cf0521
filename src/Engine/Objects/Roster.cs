namespace Velmora.Engine;

/// <summary>
/// A list of enabled components, in the order of enabling. Each member knows its slot, so removal costs nothing. It may
/// change during a walk: a member removed meanwhile reads as null, and one added waits for the next walk.
/// </summary>
/// <param name="moved">Tells a member its new slot.</param>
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

    /// <summary>Compacts the list and returns its length.</summary>
    public int BeginWalk()
    {
        Compact();
        return members.Count;
    }

    /// <summary>Closes the gaps of those who have left. Don't call it during a walk.</summary>
    public void Compact()
    {
        int to = 0;
        for (int from = 0; from < members.Count; from++)
        {
            if (members[from] is not { } member) continue;
            if (to != from) { members[to] = member; moved(member, to); }
            to++;
        }
        members.RemoveRange(to, members.Count - to);
    }

    public void Clear() => members.Clear();
}
