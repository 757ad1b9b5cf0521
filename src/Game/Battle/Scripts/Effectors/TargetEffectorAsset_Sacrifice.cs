using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Heals a unit, and the skill's user dies for it.</summary>
public sealed class TargetEffectorAsset_Sacrifice : TargetEffectorAsset
{
    /// <summary>Points of health that the unit gains.</summary>
    [Authored] public LevelValue constHP;

    /// <summary>The share of the user's present health that the unit gains on top of "constHP"; 1 = all.</summary>
    [Authored] public LevelValue currentHPRate;

    /// <summary>The effect that is played on the healed unit.</summary>
    [Authored, PlaysOnce] public SceneObject? eff;

    public override bool EffectToTarget(
        Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
    {
        var user = use.activatorEntity;
        if (!user || target.GetEntity() is not { } unit || unit == user) return false;

        float gift = currentHPRate.GetValue(use.skillLv) * user.statManager.hp + constHP.GetValue(use.skillLv);
        unit.ChangeHP(gift * (1 + unit.statManager.finalStat.healRate), user);
        FXHandler.CreateInstance(eff, unit.hitEffPosition);
        user.Suicide(DestoryReason.Suicide);
        return true;
    }
}
