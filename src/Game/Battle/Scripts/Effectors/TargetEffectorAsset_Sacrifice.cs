using Velmora.Data;

namespace Velmora.Battle;

/// <summary>The user dies to mend another unit.</summary>
public sealed class TargetEffectorAsset_Sacrifice : TargetEffectorAsset
{
    /// <summary>Points of health.</summary>
    [Authored] public LevelValue constHP;

    /// <summary>And this share of what the user has left.</summary>
    [Authored] public LevelValue currentHPRate;

    /// <summary>The effect on the mended unit.</summary>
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
