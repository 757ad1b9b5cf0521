using Velmora.Data;

namespace Velmora.Battle;

/// <summary>A condition of an AI rule. It holds while a value lies above "min" and not above "max".</summary>
[ContentKind]
public sealed class BattleSkillSelectCondition
{
    public enum ConditionSource { HPRate, Distance, StageNo }

    /// <summary>The stage number that counts in fights outside a run, as on the practice range.</summary>
    const int PracticeStageNo = 50;

    /// <summary>Whose health or distance is compared: eSelf = the unit's own, eEnemy = its target's.</summary>
    [Authored] public TargetTeam conditionTarget;

    [Authored] public ConditionSource conditionSource;

    /// <summary>
    /// The condition holds while the value is above min, and at most max. Health is a part from 0 to 1.
    /// </summary>
    [Authored] public float min, max;

    public bool Check(Entity me, Entity? enemy) =>
        GetValue(me, GetTarget(me, enemy)) is { } value && min < value && value <= max;

    Entity? GetTarget(Entity me, Entity? enemy) => conditionTarget switch
    {
        TargetTeam.eSelf => me,
        TargetTeam.eEnemy => enemy,
        _ => null,
    };

    float? GetValue(Entity me, Entity? target) => conditionSource switch
    {
        ConditionSource.StageNo => BattleMap.stageInfo?.StageNo ?? PracticeStageNo,
        ConditionSource.HPRate => target?.statManager.hpRate,
        _ => target ? Vector3.Distance(me.Position, target.Position) : null,
    };
}
