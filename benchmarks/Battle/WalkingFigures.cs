using Velmora.Battle.Tests;
using Velmora.Core;
using Velmora.Data;
using Velmora.Engine;
using Velmora.Practice;
using Velmora.Stage;
using Arena = Velmora.Stage.Stage;

namespace Velmora.Benchmarks;

/// <summary>Measures whether foes get at a hero who stands still, or hinder each other.</summary>
static class WalkingFigures
{
    const int CrowdSize = 10, PackSize = 5;

    /// <summary>Seconds of a fight against a crowd, against a pack of one kind, and against a stage's wave.</summary>
    const float CrowdFight = 60, PackFight = 15, WaveFight = 20;

    public static IEnumerable<Figure> All(BattleRange range)
    {
        bool[] yesAndNo = [true, false];
        var crowds = RangeContent.Heroes()
            .SelectMany(hero => yesAndNo.Select(strikes => MeetCrowd(range, hero, strikes)));
        yield return new("walk.still", 100 * crowds.Max(watch => watch.ShareOnTheSpot), "%");

        var packs = range.stages.SelectMany(map => Kinds().Select(foe => MeetPack(range, map.Name, foe)));
        List<WalkWatch> waves = [.. Arenas().SelectMany(arena => MeetWaves(range, arena))];
        yield return new("walk.longest", waves.Concat(packs).Max(watch => watch.LongestHalt), "s");
        yield return new("walk.reach", waves.Max(watch => watch.LastFirstBlow), "s");
    }

    static IEnumerable<string> Kinds() =>
        RangeContent.Foes().Where(name => name.StartsWith("monster_", StringComparison.Ordinal));

    static IEnumerable<Arena> Arenas() =>
        GameInfoManager.Instance.stage.GetStageGroup(DungeonType.WORLD)!.table!.GetCurrent().Values
            .SelectMany(stage => stage.FindArenas()).Distinct()
            .Select(path => ResourceManager.LoadOrCache<SceneObject>(path, true)!.Get<Arena>()!);

    static WalkWatch MeetCrowd(BattleRange range, EHeroType hero, bool strikes)
    {
        range.Begin("forest_small", seed: 1);
        return Watch(PlaceInRows(range, "monster_goblin", CrowdSize), AddHero(range, hero), CrowdFight, strikes);
    }

    static WalkWatch MeetPack(BattleRange range, string map, string foe)
    {
        range.Begin(map, seed: 1);
        return Watch(PlaceInRows(range, foe, PackSize), AddHero(range), PackFight);
    }

    /// <summary>
    /// Fights against all variants of an arena's waves. The first
    /// wave meets the hero at the entrance, the others in the middle.
    /// </summary>
    static IEnumerable<WalkWatch> MeetWaves(BattleRange range, Arena arena)
    {
        string map = range.stages.Find(map => map.Get<StageObstacles>()!.layout == arena.layout)!.Name;
        var waves = arena.Object.GetAllBelow<StageSpawnGroup>(inactiveToo: true);
        foreach (var (i, wave) in waves.Index())
            foreach (var variant in wave.line?.Variants ?? [])
            {
                range.Begin(map, seed: 1);
                var foes = variant.Spots.Select(spot => range.AddFoe(spot.Foe, spot.Position)).ToList();
                var hero = AddHero(range);
                if (i > 0) hero.Position = BattleMap.GetNearValidPosition(Vector3.Zero);
                yield return Watch(foes, hero, WaveFight);
            }
    }

    static List<Unit> PlaceInRows(BattleRange range, string foe, int count)
    {
        const int inRow = 4, gap = 2, firstRow = 6;
        var first = BattleMap.instance!.startPosition + new Vector3(-gap * (inRow - 1) / 2f, 0, firstRow);
        var places = Enumerable.Range(0, count).Select(i => first + gap * new Vector3(i % inRow, 0, i / inRow));
        return [.. places.Select(place => range.AddFoe(foe, place))];
    }

    static Unit AddHero(BattleRange range, EHeroType hero = EHeroType.eQuessa) =>
        range.AddHero(hero, BattleMap.instance!.startPosition);

    static WalkWatch Watch(List<Unit> foes, Unit hero, float seconds, bool strikes = false)
    {
        QASetting.Instance.settings.Player.BaseAttack = strikes;
        foreach (var unit in foes.Append(hero)) SteadyFight.MakeEndless(unit);
        var watch = new WalkWatch(hero, foes);
        for (float passed = 0; passed < seconds; passed += SteadyFight.FrameTime)
        {
            Runtime.Step(SteadyFight.FrameTime);
            watch.Note(SteadyFight.FrameTime);
        }
        QASetting.Instance.settings.Player.BaseAttack = true;
        return watch;
    }
}
