using static Velmora.Battle.PassiveSkillEventData;

namespace Velmora.Battle;

/// <summary>Sets a named number on a unit, for its skills to read. Its trigger is OnOwn or OnSpawnEntity.</summary>
public sealed class PassiveSkillAsset_EntityParameter : TargetedPassive
{
    /// <summary>The name of the parameter that is set.</summary>
    [Authored] public string parameter = null!;

    /// <summary>The parameter is set to the number in "factor". If not, it is set to the passive's level.</summary>
    [Authored] public bool useFactor;

    /// <summary>The value that the parameter gets if useFactor is on.</summary>
    [Authored] public float factor;

    protected override bool ApplyTo(Entity target, in PassiveSkillEventData data, int level)
    {
        if (data.type is not (EventType.Own or EventType.EntitySpawn)) return false;
        if (target.GetParam(parameter, out var number, createNew: true)) number.SetNumber(useFactor ? factor : level);
        return true;
    }
}
