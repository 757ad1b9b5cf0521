namespace Velmora.Battle.Tests;

/// <summary>Hits that land at once, without a skill's script and without a push.</summary>
public static class Blows
{
    static readonly SkillInfo anySkill = new();
    static readonly DamageInfo damage = new() { hitForce = 0 };
    static readonly DamageData melee = new(DamageType.eCollider), shot = new(DamageType.eProjectile);

    /// <param name="atk">The damage, as a factor of the attacker's attack.</param>
    public static void Strike(
        this Entity attacker, Entity victim, float atk = 1, ESkillType kind = ESkillType.eBase,
        bool isShot = false, SkillInfo? skill = null)
    {
        using var use = SkillUseData.Borrow(attacker, kind, skill ?? anySkill, null);
        damage.atk = atk;
        victim.OnDamage(attacker, attacker.Placement, (isShot ? shot : melee).Set(damage, 1), victim.Position, use);
    }
}
