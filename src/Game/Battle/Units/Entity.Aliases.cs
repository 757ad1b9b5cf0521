namespace Velmora.Battle;

/// <summary>
/// The objects that the unit has spawned under a name, so that later steps can count, aim at or end them.
/// Queries take several names as "a,b", without blanks.
/// </summary>
public abstract partial class Entity
{
    /// <summary>The objects in the order of their registration. One that is disabled leaves the list.</summary>
    readonly List<BattleObject> aliasTransforms = [];

    /// <summary>Registers the object as the record says; one without a name registers nothing.</summary>
    public void AddAlias(AliasInfo? info, BattleObject spawned)
    {
        if (!string.IsNullOrWhiteSpace(info?.alias)) AddAlias(info.alias, spawned, info.GetAliasMaxCount(this));
    }

    /// <param name="maxCount">The most objects of that name; beyond it the oldest end. 0 = no limit.</param>
    public void AddAlias(string alias, BattleObject spawned, int maxCount)
    {
        spawned.alias = alias;
        aliasTransforms.Add(spawned);
        if (maxCount <= 0) return;

        using var named = new Scratch<BattleObject>();
        FindTransformsByAlias(alias, named.List);
        for (int i = 0; i < named.List.Count - maxCount; i++) named.List[i].DestroyProcess(DestoryReason.CountLimit);
    }

    public void RemoveAlias(BattleObject spawned) => aliasTransforms.Remove(spawned);

    /// <summary>Adds the objects of that name to the list, the oldest first.</summary>
    public void FindTransformsByAlias(ReadOnlySpan<char> alias, List<BattleObject> into)
    {
        foreach (var spawned in aliasTransforms)
            foreach (var name in alias.Split(','))
                if (alias[name].SequenceEqual(spawned.alias)) into.Add(spawned);
    }

    public int CountAlias(string alias)
    {
        using var named = new Scratch<BattleObject>();
        FindTransformsByAlias(alias, named.List);
        return named.List.Count;
    }
}
