using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>The foes that spawn points may get. Each child is a named set with unit templates below it.</summary>
public sealed class StageSpawnPool : Component
{
    [ContentKind]
    public sealed class SpawnEntityDef
    {
        [Authored] public EHeroClassType eClass;
        [Authored] public MonsterGrade monsterGrade;
        [Authored] public Unit entity = null!;
    }

    /// <summary>The templates for spawn points that ask for a class and grade.</summary>
    [Authored] public List<SpawnEntityDef> listEntities = [];

    readonly Dictionary<string, List<Unit>> dicTypeUnits = [];
    bool bReady;

    /// <summary>Prepares the sets. Those of the same name count as one.</summary>
    public void Ready()
    {
        if (bReady) return;
        bReady = true;
        foreach (var set in Object)
        {
            dicTypeUnits.TryAdd(set.Name, []);
            set.GetAllBelow(dicTypeUnits[set.Name], inactiveToo: true);
        }
    }

    public bool IsValideSpawn(StageSpawnUnitHolder.UnitTypes type, string customType)
    {
        Ready();
        bool isNamed = type == StageSpawnUnitHolder.UnitTypes.Custom && customType != "";
        return isNamed && dicTypeUnits.ContainsKey(customType);
    }

    /// <summary>Makes any unit of the named set.</summary>
    public Unit? Spawn(string type, SceneObject parent)
    {
        Ready();
        return dicTypeUnits.GetValueOrDefault(type)?.RandomSelect().Spawn(parent);
    }

    /// <summary>Makes a unit of that class and grade, or else any; drawn from the run's seeded stream.</summary>
    public Unit? Spawn(EHeroClassType eClass, MonsterGrade monsterGrade, SceneObject parent)
    {
        List<SpawnEntityDef> rows = [.. listEntities];
        rows.Shuffle();
        var row = rows.Find(one => one.eClass == eClass && one.monsterGrade == monsterGrade) ?? rows.GetAt(0);
        return row?.entity.Spawn(parent);
    }
}
