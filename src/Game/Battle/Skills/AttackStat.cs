using Velmora.Data;

namespace Velmora.Battle;

/// <summary>The stats that a hit takes from its attacker. A shot keeps those of the moment when it was fired.</summary>
public readonly struct AttackStat(StatInfo stat)
{
    public readonly float ATK_P = stat.ATK_P, ATK_M = stat.ATK_M;
    public readonly float pierce_p = stat.pierce_p, pierce_m = stat.pierce_m;
    public readonly float critical_ratio = stat.critical_ratio, critical_damage = stat.critical_damage;
    public readonly float normal_damage = stat.normal_damage, skill_damage = stat.skill_damage;
}
