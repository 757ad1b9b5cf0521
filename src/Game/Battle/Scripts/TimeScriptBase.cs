namespace Velmora.Battle;

/// <summary>One step of a script. Each kind fires itself.</summary>
[ContentKind]
public abstract class TimeScriptBase
{
    /// <summary>Seconds into the script; for a skill, into its clip at speed 1.</summary>
    [Authored] public float time;

    /// <summary>It acts only while this holds. Anchors, sounds, trails and looks don't ask.</summary>
    [Authored] public SkillCondition? condition;

    /// <summary>The unit keeps turning to its aim while this is the next step.</summary>
    [Authored] public bool updateLookTarget;

    /// <summary>Factor of the damage of all that it spawns.</summary>
    [Authored] public float damageChangeRatio = 1;

    [Authored, Links("damageChangeRatio")]
    public EntityParameterLinkInfoList parameters = new();

    /// <summary>Does its work. False makes the script's other due steps wait for the next frame.</summary>
    public abstract bool Fire(BattleTimeScriptExcuter script);

    public float GetDamageChangeRatio(SkillUseData use) =>
        damageChangeRatio + parameters.GetNumber(use.activatorEntity, "damageChangeRatio", use);

    /// <summary>Its condition holds for that target.</summary>
    protected bool Holds(in TargetData target, SkillUseData use, int hitCount = 0) =>
        condition?.Check(target, use, hitCount) ?? true;
}
