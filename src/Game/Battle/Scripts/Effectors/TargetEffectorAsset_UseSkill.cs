namespace Velmora.Battle;

/// <summary>Makes the targeted unit use a skill on the unit that it is fighting. It fails if there is none.</summary>
public sealed class TargetEffectorAsset_UseSkill : TargetEffectorAsset
{
    [Authored] public BattleSkillAsset skill = null!;

    /// <summary>
    /// A skill that is aimed at the ground goes where this use is
    /// aimed. If not, it goes to a point 1 unit ahead of its user.
    /// </summary>
    [Authored] public bool useInputPos;

    /// <summary>
    /// The skill is aimed at the current target of this use, if that
    /// is a unit, instead of the one that the unit is fighting.
    /// </summary>
    [Authored] public bool useInputTarget;

    /// <summary>The skill cuts short what the unit is doing.</summary>
    [Authored] public bool skipPreAction = true;

    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        if (target.GetEntity() is not { } unit) return false;
        var aim = (useInputTarget ? use.targetData.GetEntity() : null) ?? unit.target;
        if (aim is null) return false;

        var ground = useInputPos ? use.inputData.GetPosition() : unit.Position + unit.Placement.Forward;
        var result = unit.skillManager.ExcuteSkill(skill, aim, ground, skipPreAction, notChangeColor: true);
        return result == SkillExcuteFailReason.Success;
    }
}
