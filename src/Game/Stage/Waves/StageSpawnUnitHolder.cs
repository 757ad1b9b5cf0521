using Velmora.Data;

namespace Velmora.Stage;

/// <summary>A spawn point: when its variant is chosen, a foe from the spawner's pool stands here.</summary>
public sealed class StageSpawnUnitHolder : Component
{
    public enum UnitTypes { Custom, HeroClass }

    /// <summary>How the point chooses its foe: from a named set (Custom), or by class and grade (HeroClass).</summary>
    [Authored] public UnitTypes spawnType;

    /// <summary>The name of the set from which a foe comes, if spawnType is Custom.</summary>
    [Authored] public string customType = "";

    /// <summary>The class of the foe, if spawnType is HeroClass.</summary>
    [Authored] public EHeroClassType eHeroClass = EHeroClassType.eBox;

    /// <summary>The grade of the foe, if spawnType is HeroClass.</summary>
    [Authored] public MonsterGrade monsterGrade;

    StageSpawnPool? pool;

    public void Init(StageSpawnPool? pool) => this.pool = pool;

    public void DoSpawn()
    {
        if (spawnType == UnitTypes.Custom) pool?.Spawn(customType, Object);
        else pool?.Spawn(eHeroClass, monsterGrade, Object);
    }
}
