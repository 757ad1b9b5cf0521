using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Gives or takes health or mana: a fixed amount plus a share of something.</summary>
public sealed class PassiveSkillAsset_ChangeHP : TargetedPassive
{
    /// <summary>eDamage is the damage of the event's hit; the others are the target's.</summary>
    public enum ERatioType { eMaxHP, eMaxMP, eDamage, eCurrentHP }

    public enum EApplyType { eHP, eMP }

    /// <summary>The share at level 1, and what each further level adds. Negative takes away.</summary>
    [Authored] public float changeRatio, changeRatioLv;

    /// <summary>The same for the fixed amount.</summary>
    [Authored] public float changeValue, changeValueLv;

    /// <summary>What the share is taken of.</summary>
    [Authored] public ERatioType eRatioType;

    /// <summary>What changes.</summary>
    [Authored] public EApplyType eApplyType;

    /// <summary>A boss loses at most this share of its full health at a time.</summary>
    [Authored] public LevelValue bossLimit = 1;

    /// <summary>Played at the target.</summary>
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
