using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>A foe that a wave will bring.</summary>
/// <param name="Template">The foe's template; none when its name stands for nothing.</param>
public sealed record PlannedFoe(string Name, Unit? Template, Vector3 Position)
{
    public bool IsBoss => Template?.monsterGrade == MonsterGrade.eBoss;

    public override string ToString() => FormattableString.Invariant($"{Name} at {Position.X},{Position.Z}");
}

/// <summary>A wave of a template as the checks see it, whether it is written as a line or in full.</summary>
public sealed record PlannedWave(StageSpawnGroup Group, List<List<PlannedFoe>> Variants)
{
    public IEnumerable<PlannedFoe> Foes => Variants.SelectMany(foes => foes);

    public static List<PlannedWave> AllOf(Stage stage) =>
        [.. stage.spawnManager.Object.GetAllBelow<StageSpawnGroup>(inactiveToo: true).Select(Of)];

    /// <summary>How many of such foes its fullest variant has.</summary>
    public int Most(Func<PlannedFoe, bool> counts) =>
        Variants.Select(foes => foes.Count(counts)).DefaultIfEmpty().Max();

    /// <summary>Reports a mistake with file and line of the wave.</summary>
    public void Tell(string mistake) => ContentCheck.TellAt(Group.line ?? (object)Group.Object, mistake);

    static PlannedWave Of(StageSpawnGroup wave)
    {
        List<List<PlannedFoe>> variants = [];
        foreach (var variant in wave.Object) variants.Add([.. PlacedFoes(variant), .. SpawnPoints(variant)]);
        foreach (var variant in wave.line?.Variants ?? []) variants.Add([.. variant.Spots.Select(FoeOf)]);
        return new(wave, variants);
    }

    static PlannedFoe FoeOf(WaveLine.Spot spot) => new(spot.Foe, spot.Template, spot.Position);

    static IEnumerable<PlannedFoe> PlacedFoes(SceneObject variant) =>
        variant.GetAllBelow<Unit>(inactiveToo: true)
            .Select(unit => new PlannedFoe(unit.GetRealtimeStatName(), unit, unit.Position));

    /// <summary>The spawn points of a variant. Each counts as the first foe that it may draw.</summary>
    static IEnumerable<PlannedFoe> SpawnPoints(SceneObject variant) =>
        from point in variant.GetAllBelow<StageSpawnUnitHolder>(inactiveToo: true)
        let pool = variant.GetAbove<StageSpawnManager>()?.Object.GetBelow<StageSpawnPool>(inactiveToo: true)
        let foe = point.spawnType == StageSpawnUnitHolder.UnitTypes.Custom
            ? pool?.Object.Find(point.customType)?.GetBelow<Unit>(inactiveToo: true)
            : pool?.listEntities.GetAt(0)?.entity
        select new PlannedFoe(foe?.GetRealtimeStatName() ?? point.customType, foe, point.Position);
}
