namespace Velmora.GameData.Balance;

/// <summary>A hero's stats, boiled down to the three numbers that decide his fights.</summary>
/// <param name="Damage">How much damage the hero does, in proportion to what he deals in a second.</param>
/// <param name="Health">The damage that foes must do in all to beat him, his defence and evasion counted in.</param>
/// <param name="Mending">The part of his health that a level of the run gives back.</param>
sealed record Rating(float Damage, float Health, float Mending)
{
    /// <summary>
    /// What skills add to his blows, what each of their levels adds to them, and what a level-up mends.
    /// </summary>
    const float Skills = 0.6f, OfSkillLevel = 0.04f, LevelUp = 250;

    /// <param name="skillLevels">The levels of all skills beyond the first.</param>
    public static Rating Of(StatInfo hero, int skillLevels)
    {
        float critical = 1 + Math.Clamp(hero.critical_ratio, 0, 1) * (0.3f + hero.critical_damage);
        float blows = (1 + hero.attackSpeed) * (1 + hero.normal_damage);
        float skills = Skills * (1 + hero.skill_damage + OfSkillLevel * skillLevels);
        float guard = (1 - Math.Clamp(hero.def_p, -1, 0.8f)) * (1 - Math.Clamp(hero.evasion, 0, 0.8f));
        float mended = (LevelUp + hero.levelupHeal) * (1 + hero.healRate);
        return new((hero.ATK_P + hero.ATK_M) * critical * (blows + skills), hero.MAX_HP / guard, mended / hero.MAX_HP);
    }
}
