using System.Diagnostics.CodeAnalysis;

namespace Velmora.Battle;

/// <summary>What skills, buffs and passives leave on the unit.</summary>
public abstract partial class Entity
{
    readonly EntityProperties properties = new();
    readonly EntityAliases aliases = new();
    readonly Dictionary<string, EntityParameterData> parameters = [];
    readonly Dictionary<PassiveSkillAsset, PassiveConditionData> dicPassiveConditionData = [];

    /// <summary>
    /// Passive events that this unit does not cause in others, such as the death of a summoned helper.
    /// </summary>
    public readonly List<PassiveSkillEventData.EventType> listIgnoreEvent = [];

    // ---- flags that several sources can hold at once ----

    public bool HasProperty(EntityProperty property) => properties.Has(property);

    public EntityPropertyKeepeer AddProperty(EntityProperty property) => properties.Add(property);

    /// <summary>Holds a property that ends by itself after that much of the unit's animation time.</summary>
    public EntityPropertyKeepeer AddProperty_AutoDestory(EntityProperty property, float remainTime) =>
        properties.Add(property, remainTime);

    public void RemoveProperty(EntityPropertyKeepeer keeper) => properties.Remove(keeper);

    /// <summary>Gives all held properties back and empties the list.</summary>
    public void RemoveProperties(List<EntityPropertyKeepeer> keepers)
    {
        foreach (var keeper in keepers) RemoveProperty(keeper);
        keepers.Clear();
    }

    // ---- the objects that the unit has spawned under a name ----

    /// <summary>Registers the object as the record says; one without a name registers nothing.</summary>
    public void AddAlias(AliasInfo? info, BattleObject spawned)
    {
        if (!string.IsNullOrWhiteSpace(info?.alias)) AddAlias(info.alias, spawned, info.GetAliasMaxCount(this));
    }

    /// <param name="maxCount">The most objects of that name; beyond it the oldest end. 0 = no limit.</param>
    public void AddAlias(string alias, BattleObject spawned, int maxCount) => aliases.Add(alias, spawned, maxCount);

    public void RemoveAlias(BattleObject spawned) => aliases.Remove(spawned);

    /// <summary>Adds the objects of that name to the list, the oldest first. Several names are written "a,b".</summary>
    public void FindTransformsByAlias(ReadOnlySpan<char> alias, List<BattleObject> into) => aliases.Find(alias, into);

    public int CountAlias(string alias)
    {
        using var named = new Scratch<BattleObject>();
        FindTransformsByAlias(alias, named.List);
        return named.List.Count;
    }

    // ---- named numbers, which passives set and skills read ----

    public bool GetParam(string name, [NotNullWhen(true)] out EntityParameterData? data, bool createNew = false)
    {
        if (!parameters.TryGetValue(name, out data) && createNew) parameters[name] = data = new(name, 0);
        return data is not null;
    }

    /// <summary>The value of a parameter; 0 when the unit has none of that name.</summary>
    public float GetParamNumber(string name) => GetParam(name, out var data) ? data.GetNumber() : 0;

    // ---- buffs ----

    /// <summary>Gives the unit a buff. One with an entityParam is given only if its giver has that parameter.</summary>
    public void AddNewBuff(BuffAsset? buff, int skillLv, Entity giver)
    {
        if (buff is null) return;
        bool isLocked = !string.IsNullOrWhiteSpace(buff.entityParam) && giver.GetParamNumber(buff.entityParam) <= 0;
        if (!isLocked) buffMgr.AddNewBuff(buff, skillLv, giver.uid);
    }

    public void AddNewBuff(BuffAsset? buff, SkillUseData use) => AddNewBuff(buff, use.skillLv, use.activatorEntity);

    public void RemoveBuff(BuffProperty property, string mark, int count) => buffMgr.RemoveBuff(property, mark, count);

    public bool HasMarkBuff(Entity giver, string mark) => buffMgr.GetMarkStackCount(giver.uid, mark) > 0;

    // ---- passives ----

    /// <summary>What the passive's trigger has counted on this unit. The record is made at its first use.</summary>
    public T GetPassiveConditionData<T>(PassiveSkillAsset passive) where T : PassiveConditionData, new()
    {
        if (!dicPassiveConditionData.TryGetValue(passive, out var data))
            dicPassiveConditionData[passive] = data = Reusable<T>.Take();      // from the warm-up's stock, for good
        return (T)data;
    }
}
