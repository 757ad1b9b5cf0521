using Velmora.Data;

namespace Velmora.Stage;

/// <summary>A spawn point: when its variant is chosen, a foe from the spawner's pool stands here.</summary>
public sealed class StageSpawnUnitHolder : Component
{
    public enum UnitTypes { Custom, HeroClass }

    /// <summary>Whether it asks for a named set, or for a class and grade.</summary>
    [Authored] public UnitTypes spawnType;

    /// <summary>The name of the set, for Custom.</summary>
    [Authored] public string customType = "";

    /// <summary>The class, for HeroClass.</summary>
    [Authored] public EHeroClassType eHeroClass = EHeroClassType.eBox;

    /// <summary>The grade, for HeroClass.</summary>
    [Authored] public MonsterGrade monsterGrade;

    StageSpawnPool? pool;

    public void Init(StageSpawnPool? pool) => this.pool = pool;

    public void DoSpawn()
    {
        if (spawnType == UnitTypes.Custom) pool?.Spawn(customType, Object);
        else pool?.Spawn(eHeroClass, monsterGrade, Object);
    }
}
