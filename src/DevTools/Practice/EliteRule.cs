using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Practice;

/// <summary>A rule that makes an elite of every foe that can be one.</summary>
public sealed class EliteRule : IBattleRule
{
    const float StatFactor = 1.25f;

    public float EliteMonsterRedringRatio => 1;

    public bool RandomEliteMonsterStat(Entity unit, out float multiplier)
    {
        bool isElite = unit is { IsMonster: true, IsDynamicSpawnEntity: false, monsterGrade: not MonsterGrade.eBoss };
        multiplier = isElite ? StatFactor : 1;
        return isElite;
    }

    public void OnSpawnEnemy(Unit unit, StageInfo? stageInfo) { }
}
