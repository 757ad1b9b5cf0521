namespace Velmora.Battle;

/// <summary>
/// The objects that a unit has spawned under a name, so that later steps can count, aim at or end them.
/// Queries take several names as "a,b", without blanks.
/// </summary>
sealed class EntityAliases
{
    /// <summary>The objects in the order of their registration. One that is disabled leaves the list.</summary>
    readonly List<BattleObject> named = [];

    public void MakeRoom(int count) => named.EnsureCapacity(count);

    /// <param name="maxCount">The most objects of that name; beyond it the oldest end. 0 = no limit.</param>
    public void Add(string alias, BattleObject spawned, int maxCount)
    {
        spawned.alias = alias;
        named.Add(spawned);
        if (maxCount <= 0) return;

        using var same = new Scratch<BattleObject>();
        Find(alias, same.List);
        for (int i = 0; i < same.List.Count - maxCount; i++) same.List[i].DestroyProcess(DestoryReason.CountLimit);
    }

    public void Remove(BattleObject spawned) => named.Remove(spawned);

    /// <summary>Adds the objects of that name to the list, the oldest first.</summary>
    public void Find(ReadOnlySpan<char> alias, List<BattleObject> into)
    {
        foreach (var spawned in named)
            foreach (var name in alias.Split(','))
                if (alias[name].SequenceEqual(spawned.alias)) into.Add(spawned);
    }
}
