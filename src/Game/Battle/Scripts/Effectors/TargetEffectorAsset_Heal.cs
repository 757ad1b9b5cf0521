using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Heals a unit. The unit's own bonus on healing comes on top.</summary>
public sealed class TargetEffectorAsset_Heal : TargetEffectorAsset
{
    /// <summary>Points of health that the unit gains.</summary>
    [Authored] public LevelValue hp;

    /// <summary>The share of its full health that the unit gains on top of "hp"; 1 = all of it.</summary>
    [Authored] public LevelValue hpRate;

    /// <summary>The effect that is played on the healed unit.</summary>
    [Authored, PlaysOnce] public SceneObject? eff;

    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        if (target.GetEntity() is not { } unit) return true;
        float points = hp.GetValue(use.skillLv);
        float heal = points + Math.Max(0, hpRate.GetValue(use.skillLv)) * unit.statManager.MaxHP;
        var hit = HitResult.Plain(points, unit) with
        {
            skillAsset = use.skillAsset,
            skillUseData = use,
            IsBaseAttack = use.eSkillType == ESkillType.eBase,
        };

        unit.ChangeHP(unit.statManager.finalStat.GetAngelHeal(heal), use.activatorEntity.OrNone(), hit);
        FXHandler.CreateInstance(eff, unit.hitEffPosition);
        return true;
    }
}
