using Velmora.Battle;

namespace Velmora.GameData.Balance;

/// <summary>A hero's stats, boiled down to the three numbers that decide his fights.</summary>
/// <param name="Damage">How much damage the hero does, in proportion to what he deals in a second.</param>
/// <param name="Health">The damage that foes must do in all to beat him, his defence and evasion counted in.</param>
/// <param name="Mending">The part of his health that a level of the run gives back.</param>
sealed record Rating(float Damage, float Health, float Mending)
{
    /// <summary>What skills add to his blows, and what each of their levels adds to them.</summary>
    const float Skills = 0.6f, OfSkillLevel = 0.04f;

    /// <param name="skillLevels">The levels of all skills beyond the first.</param>
    public static Rating Of(StatInfo hero, int skillLevels)
    {
        float critical = Math.Clamp(hero.critical_ratio, 0, 1) * (DamageRule.CriticalFactor - 1 + hero.critical_damage);
        float blows = (1 + hero.attackSpeed) * (1 + critical + hero.normal_damage);
        float skills = Skills * (1 + OfSkillLevel * skillLevels) * (1 + critical + hero.skill_damage);
        float guard = DamageRule.DefenceFactor(hero.def_p, pierce: 0) * (1 - Math.Clamp(hero.evasion, 0, 0.8f));
        float damage = (hero.ATK_P + hero.ATK_M) * (blows + skills);
        return new(damage, hero.MAX_HP / guard, hero.LevelUpHeal / hero.MAX_HP);
    }
}
