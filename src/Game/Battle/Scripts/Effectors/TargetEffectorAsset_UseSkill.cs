namespace Velmora.Battle;

/// <summary>The targeted unit uses a skill at whom it is fighting. It fails when that is nobody.</summary>
public sealed class TargetEffectorAsset_UseSkill : TargetEffectorAsset
{
    [Authored] public BattleSkillAsset skill = null!;

    /// <summary>A skill that aims at the ground takes this use's aim; else the point 1 ahead of the unit.</summary>
    [Authored] public bool useInputPos;

    /// <summary>It aims at this use's current target instead, if that is a unit.</summary>
    [Authored] public bool useInputTarget;

    /// <summary>It cuts the unit's running skill short.</summary>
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
