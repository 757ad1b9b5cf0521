using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Mends a unit, with its own healing bonus on top.</summary>
public sealed class TargetEffectorAsset_Heal : TargetEffectorAsset
{
    /// <summary>Points of health.</summary>
    [Authored] public LevelValue hp;

    /// <summary>And this share of its maximum.</summary>
    [Authored] public LevelValue hpRate;

    /// <summary>The effect on the unit.</summary>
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
