namespace Velmora.Battle;

/// <summary>One step of a script. Each kind fires itself.</summary>
[ContentKind]
public abstract class TimeScriptBase
{
    /// <summary>Seconds into the script at which the step acts; for a skill, into its clip at speed 1.</summary>
    [Authored] public float time;

    /// <summary>The step acts only if this holds. Anchors, sounds, trails and looks always act.</summary>
    [Authored] public SkillCondition? condition;

    /// <summary>While this is the next step to come, the unit keeps turning to its aim.</summary>
    [Authored] public bool updateLookTarget;

    /// <summary>The factor of the damage of all that the step spawns.</summary>
    [Authored] public float damageChangeRatio = 1;

    [Authored, Links("damageChangeRatio")]
    public EntityParameterLinkInfoList parameters = new();

    /// <summary>Does the step's work. False makes the script's other due steps wait for the next frame.</summary>
    public abstract bool Fire(BattleTimeScriptExcuter script);

    public float GetDamageChangeRatio(SkillUseData use) =>
        damageChangeRatio + parameters.GetNumber(use.activatorEntity, "damageChangeRatio", use);

    /// <summary>Whether the step's condition holds for that target.</summary>
    protected bool Holds(in TargetData target, SkillUseData use, int hitCount = 0) =>
        condition?.Check(target, use, hitCount) ?? true;
}
