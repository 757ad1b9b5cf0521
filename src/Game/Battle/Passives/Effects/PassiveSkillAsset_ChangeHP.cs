using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Gives or takes health or mana: a fixed amount plus a share of something.</summary>
public sealed class PassiveSkillAsset_ChangeHP : TargetedPassive
{
    /// <summary>
    /// What a share is taken of. eDamage is the damage of the hit
    /// that set the passive off; the others are the target's own.
    /// </summary>
    public enum ERatioType { eMaxHP, eMaxMP, eDamage, eCurrentHP }

    public enum EApplyType { eHP, eMP }

    /// <summary>The share of eRatioType that the target gains, at level 1 and for each further level.</summary>
    [Authored] public float changeRatio, changeRatioLv;

    /// <summary>The fixed gain of the target, at level 1 and for each further level; negative takes away.</summary>
    [Authored] public float changeValue, changeValueLv;

    /// <summary>The value of which changeRatio is a share.</summary>
    [Authored] public ERatioType eRatioType;

    /// <summary>Whether health or mana changes.</summary>
    [Authored] public EApplyType eApplyType;

    /// <summary>The most that a boss loses at a time, as a share of its full health; 1 = no limit.</summary>
    [Authored] public LevelValue bossLimit = 1;

    /// <summary>The effect that is played at the target.</summary>
    [Authored, PlaysOnce] public FXInfoBase? fxInfo;

    protected override bool ApplyTo(Entity target, in PassiveSkillEventData data, int level)
    {
        if (changeRatio == 0 && changeValue == 0) return true;
        float ratio = changeRatio + changeRatioLv * (level - 1);
        float change = changeValue + changeValueLv * (level - 1) + ratio * Whole(target.statManager, data);
        if (change == 0) return true;

        // A pet has no body to hit, and a foe's thorns must not get round that.
        if (change < 0 && target.entityType == EntityType.ePet) return false;
        if (target.monsterGrade == MonsterGrade.eBoss)
            change = Math.Max(change, -bossLimit.GetValue(level) * target.statManager.MaxHP);

        if (eApplyType == EApplyType.eMP) target.statManager.ChangeMP(change);
        else ChangeHealth(target, change, data);
        FXHandler.CreateInstance(fxInfo, target.Placement);
        return true;
    }

    float Whole(EntityStatManager stats, in PassiveSkillEventData data) => eRatioType switch
    {
        ERatioType.eMaxHP => stats.MaxHP,
        ERatioType.eMaxMP => stats.MaxMP,
        ERatioType.eCurrentHP => stats.hp,
        _ => data.hitResult is { IsDamage: true } hit ? -hit.fDamage : 0,
    };

    void ChangeHealth(Entity target, float change, in PassiveSkillEventData data)
    {
        if (change > 0) change *= 1 + target.statManager.finalStat.HEAL_RATE;
        var hit = HitResult.Plain(change, target) with { skillAsset = this, skillUseData = data.skill };
        target.ChangeHP(change, data.me, hit);
    }
}
