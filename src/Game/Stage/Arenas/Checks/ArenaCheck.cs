/*
 * Checks a stage's arena for mistakes in its ground, its waves and its boss. The constructor
 * gathers the hero's start, the walkable ground and the planned waves, and all later checks read
 * these. FindMistakes then runs the checks and reports in two ways: a mistake of one wave is told
 * to that wave, while those of the arena as a whole come back as texts.
 */
using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>What the content build demands of an arena, so that it is fair, can be won, and pays.</summary>
sealed class ArenaCheck
{
    /// <summary>Units that the first wave must keep from the hero, since nothing announces it.</summary>
    const float RoomAtStart = 4;

    /// <summary>
    /// One radius serves for every foe, whatever its template, and for the bonus spots too.
    /// </summary>
    const float FoesRadius = 0.4f;

    readonly Stage stage;
    readonly Vector3 start;
    readonly FreeGround ground;
    readonly List<PlannedWave> waves;

    public ArenaCheck(Stage stage)
    {
        this.stage = stage;
        // Without a starting point the hero is taken to start at the origin, and the ways are then
        // judged from there.
        start = stage.Object.GetBelow<StartingPoint>()?.Position ?? Vector3.Zero;
        ground = new(stage.layout, start);
        waves = PlannedWave.AllOf(stage);
    }

    /// <summary>
    /// Searches the stage anew at each call, and finds spots that are still switched off.
    /// </summary>
    List<Velmora_Stage_Bounus_Collider> BonusSpots =>
        stage.Object.GetAllBelow<Velmora_Stage_Bounus_Collider>(inactiveToo: true);

    /// <summary>
    /// The result is a finished list, not a lazy query: when it returns, the waves have been told
    /// their mistakes too. A second call would tell them again.
    /// </summary>
    public IEnumerable<string> FindMistakes()
    {
        foreach (var wave in waves) CheckFoesOf(wave);
        CheckSight();
        return [.. MistakesOfWays(), .. MistakesOfCounts(), .. MistakesOfBoss()];
    }

    void CheckFoesOf(PlannedWave wave)
    {
        // Variants are checked apart, so foes of two variants may share a place. Each foe is
        // compared only with those before it, so a pair that overlaps is told once, at the later
        // foe.
        foreach (var foes in wave.Variants)
            foreach (var (index, foe) in foes.Index())
                if (MistakeOf(foe, foes[..index], isAtStart: ReferenceEquals(wave, waves[0])) is { } mistake)
                    wave.Tell(mistake);
    }

    /// <summary>
    /// Gives only the first mistake found, or null if there is none. The template comes first, and
    /// two foes touch below 0.8 units: 0.7 apart is a mistake, 1 is not.
    /// </summary>
    string? MistakeOf(PlannedFoe foe, List<PlannedFoe> others, bool isAtStart)
    {
        if (foe.Template is null) return $"there is no foe \"{foe.Name}\"";
        if (!ground.IsInside(foe.Position, FoesRadius)) return $"{foe} stands outside the arena";
        if (ground.ObstacleAt(foe.Position, FoesRadius) is { } obstacle) return $"{foe} stands in the {obstacle.piece}";
        if (!ground.CanReach(foe.Position)) return $"there is no way to {foe}";
        if (isAtStart && IsNear(start, RoomAtStart)) return $"{foe} is nearer than {RoomAtStart} to the hero's start";
        var touched = others.Find(other => IsNear(other.Position, 2 * FoesRadius));
        return touched is null ? null : $"{foe} stands in {touched}";

        bool IsNear(Vector3 point, float distance) => Vector3.Distance(foe.Position, point) < distance;
    }

    /// <summary>
    /// Circles announce a wave. If the hero sees none of them, the arena looks deserted until the first foe has come.
    /// </summary>
    void CheckSight()
    {
        var sight = new ArenaSight(stage);
        // One foe in sight is enough for a variant, but each variant must have its own. Waves
        // without circles are skipped.
        foreach (var wave in waves.Where(wave => wave.Group.showSpawnFx))
            foreach (var foes in wave.Variants.Where(foes => !sight.AlwaysHoldsOneOf(foes)))
                wave.Tell($"{foes[0]} and all who come with it may appear out of the hero's sight");
    }

    IEnumerable<string> MistakesOfWays()
    {
        if (!ground.CanReach(ground.FarEdge)) yield return "there is no way from the start to the gate";
        if (!ground.CanReach(ground.FarEdge + BattleMap.MerchantFromGate))
            yield return "there is no way to the merchant's corner";
        foreach (var spot in BonusSpots)
            if (ground.ObstacleAt(spot.Position, FoesRadius) is not null || !ground.CanReach(spot.Position))
                yield return $"there is no way to {spot.Name}";
    }

    IEnumerable<string> MistakesOfCounts()
    {
        if (waves.Count == 0) yield return "it has no wave";
        // Bosses are left out here, since MistakesOfBoss counts them against a limit of their own.
        int foes = waves.Sum(wave => wave.Most(foe => !foe.IsBoss));
        if (foes > RewardManager.MostKills)
            yield return $"{foes} foes may come, but only {RewardManager.MostKills} kills are paid";
    }

    IEnumerable<string> MistakesOfBoss()
    {
        int bosses = waves.Sum(wave => wave.Most(foe => foe.IsBoss));
        if (bosses == 0)
        {
            if (stage.containerBossCam) yield return "it has a boss camera, but no boss";
            // The rules below hold only for arenas with a boss; without one, bonus spots and the
            // devil are allowed.
            yield break;
        }

        if (bosses > 1) yield return $"{bosses} bosses may come, but only one is paid";
        if (!stage.containerBossCam) yield return "its boss needs a camera for his entrance";
        if (BonusSpots.Count > 0 || waves.Any(CallsDevil)) yield return "neither angel nor devil comes to a boss";
        // The first wave exists here, because no waves would have given a boss count of 0. The
        // entrance skill is looked up only once the boss is found there.
        if (!IsThereFromTheStart(waves[0]) || waves[0].Foes.FirstOrDefault(foe => foe.IsBoss) is not { } boss)
            yield return "its boss must stand in the first wave: one variant, no circle, no trigger volume";
        else if (boss.Template?.skillManager.bossDirectingSkill is null)
            yield return $"{boss.Name} has no skill for his entrance";
    }

    static bool CallsDevil(PlannedWave wave) => wave.Group.line?.Variants.Any(variant => variant.CallsDevil) ?? false;

    /// <summary>
    /// A collider on the wave's group or on the spawn manager counts as a trigger volume, so either
    /// one rules the wave out.
    /// </summary>
    bool IsThereFromTheStart(PlannedWave wave) =>
        wave is { Variants.Count: 1, Group.showSpawnFx: false }
        && !wave.Group.Object.Get<Collider>()
        && !stage.spawnManager.Object.Get<Collider>();
}
