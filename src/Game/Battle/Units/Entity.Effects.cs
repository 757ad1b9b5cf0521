using System.Diagnostics.CodeAnalysis;

namespace Velmora.Battle;

/// <summary>What buffs and passives leave on the unit.</summary>
public abstract partial class Entity
{
    readonly Dictionary<string, EntityParameterData> parameters = [];
    readonly Dictionary<PassiveSkillAsset, PassiveConditionData> dicPassiveConditionData = [];

    /// <summary>
    /// Passive events that this unit does not cause in others, such as the death of a summoned helper.
    /// </summary>
    public readonly List<PassiveSkillEventData.EventType> listIgnoreEvent = [];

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
