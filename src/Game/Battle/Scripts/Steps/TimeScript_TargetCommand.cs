namespace Velmora.Battle;

/// <summary>
/// Applies an effector to targets: heals them, gives them buffs, summons a unit. It is the only step that can fail.
/// </summary>
[ContentKind]
public sealed class TimeScript_TargetCommand : TimeScriptBase
{
    public enum ETarget
    {
        /// <summary>The skill's user.</summary>
        SkillActivator,

        /// <summary>All targets that the skill found at its start, but none that an emitter or chain picked.</summary>
        CurrentTarget,

        /// <summary>Only the current target.</summary>
        None,
    }

    [ContentKind]
    public sealed class Params
    {
        /// <summary>A number for the effector. Only a time stop uses it, as its duration in seconds.</summary>
        [Authored] public float floatValue;
    }

    [Authored] public ETarget eTarget = ETarget.CurrentTarget;
    [Authored] public TargetEffectorAsset effector = null!;
    [Authored] public Params? param;

    public override bool Fire(BattleTimeScriptExcuter script)
    {
        var use = script.skillUseData;
        if (eTarget == ETarget.CurrentTarget) return ApplyToInputTargets(script.transform, use);

        bool isForUser = eTarget == ETarget.SkillActivator;
        if (isForUser && !use.activatorEntity) return true;
        var target = isForUser ? new(use.activatorEntity) : use.targetData;
        return Holds(use.targetData, use) && effector.EffectToTarget(script.transform, target, use, param);
    }

    bool ApplyToInputTargets(Placement generator, SkillUseData use)
    {
        bool allSucceeded = true;
        foreach (var target in use.inputTargets)
            if (Holds(target, use)) allSucceeded &= effector.EffectToTarget(generator, target, use, param);
        return allSucceeded;
    }
}
