using Velmora.Data;

namespace Velmora.Battle;

/// <summary>The rule by which a hit's damage, or a heal, is worked out.</summary>
public static class DamageRule
{
    /// <summary>The factor of a critical hit, without the attacker's bonus.</summary>
    public const float CriticalFactor = 1.3f;

    const float BackAttackBonus = 0.25f;

    /// <summary>
    /// The cosine of about 45°. A melee blow comes from behind
    /// when it and its victim face the same way within that angle.
    /// </summary>
    const float BackAttackCosine = 0.7f;

    /// <param name="forward">The way that the hitting object faces.</param>
    public static HitResult _CalcDamage(
        Entity attacker, Entity victim, Vector3 forward, DamageData damage, SkillUseData use)
    {
        var attack = use.stat;
        var defence = victim.statManager.finalStat;
        bool isHeal = damage.IsHeal();
        bool isCritical = Chance.Part <= attack.critical_ratio - defence.critical_def;
        bool isFromBehind = !isHeal && IsMelee(attacker) && forward.DotXZ(victim.Placement.Forward) > BackAttackCosine;
        bool isBaseAttack = use is { skill: not null, eSkillType: ESkillType.eBase };

        float physical = attack.ATK_P * (use.skill?.GetPhyAttack(use.skillLv) ?? 1);
        float magical = attack.ATK_M * (use.skill?.GetMagicAttack(use.skillLv) ?? 1);
        if (!isHeal)
        {
            physical *= DefenceFactor(defence.def_p, attack.pierce_p);
            magical *= DefenceFactor(defence.def_m, attack.pierce_m);
        }

        float bonus = (isCritical ? CriticalFactor + attack.critical_damage : 1)
            + (isFromBehind ? BackAttackBonus : 0)
            + (isBaseAttack ? attack.normal_damage : attack.skill_damage);

        float amount = (physical + magical) * damage.damageInfo.atk * bonus * damage.fDamageChangeRatio;
        if (!isHeal)
            amount = _ApplyDamageChangeRatio(amount * KindFactor(defence, damage.eDamageType), attacker, victim);

        return HitResult.Plain(-amount, victim) with
        {
            IsBaseAttack = isBaseAttack,
            bCritical = isCritical,
            backAttack = isFromBehind,
            skillAsset = use.skillAsset,
            skillUseData = use,
        };
    }

    /// <summary>
    /// The factor that defence leaves of the damage. Defence
    /// removes at most 80 %; piercing beyond it adds at most 100 %.
    /// </summary>
    public static float DefenceFactor(float defence, float pierce) => Math.Clamp(1 - (defence - pierce), 0.2f, 2);

    static bool IsMelee(Entity attacker) => attacker && !attacker.classType.IsRangeClass();

    static float KindFactor(StatInfo defence, DamageType kind) => 1 - Math.Clamp(kind switch
    {
        DamageType.eBodyCollision => defence.def_bodyCollision,
        DamageType.eProjectile => defence.def_proj,
        DamageType.eCollider => defence.def_collider,
        _ => 0,
    }, 0, 1);

    /// <summary>The damage with both sides' bonuses against the other's class, ranged or melee.</summary>
    static float _ApplyDamageChangeRatio(float amount, Entity attacker, Entity victim)
    {
        var attack = attacker.statManager.finalStat;
        var defence = victim.statManager.finalStat;
        float edge = victim.classType.IsRangeClass() ? attack.range_damage : attack.melee_damage;
        float guard = attacker.classType.IsRangeClass() ? defence.range_def : defence.melee_def;
        return amount * (1 + edge - guard);
    }
}
