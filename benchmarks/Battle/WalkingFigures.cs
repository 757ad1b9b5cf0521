/*
 * Plays fights in the range and takes three figures from them: the worst share of time on the spot
 * in a crowd, the longest halt, and the latest first blow. All combines the fights; the methods
 * below it each set up one kind, against crowds, packs, waves or a hidden hero. Each opens a map,
 * places hero and foes, and hands them to Watch, which steps the runtime and returns the
 * WalkWatch. The fights share one range and are lazy sequences, so they are played one after
 * another, when a figure asks for them.
 */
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

    /// <summary>Seconds in which two foes look for a hero who hides.</summary>
    const float Search = 10;

    public static IEnumerable<Figure> All(BattleRange range)
    {
        bool[] yesAndNo = [true, false];
        var crowds = RangeContent.Heroes()
            .SelectMany(hero => yesAndNo.Select(strikes => MeetCrowd(range, hero, strikes)));
        // Taking the maximum is what plays these fights: each hero meets the crowd twice, once
        // striking and once not.
        yield return new("walk.still", 100 * crowds.Max(watch => watch.ShareOnTheSpot), "%");

        var packs = range.stages.SelectMany(map => Kinds().Select(foe => MeetPack(range, map.Name, foe)));
        var searches = range.stages.SelectMany(map => Kinds().SelectMany(foe => HideFrom(range, map.Name, foe)));
        // A list, because two figures read it; a lazy sequence would play all its fights again for
        // the second. The packs are read once and count only for the longest halt.
        List<WalkWatch> hunts = [.. Arenas().SelectMany(arena => MeetWaves(range, arena)), .. searches];
        yield return new("walk.longest", hunts.Concat(packs).Max(watch => watch.LongestHalt), "s");
        yield return new("walk.reach", hunts.Max(watch => watch.LastFirstBlow), "s");
    }

    static IEnumerable<string> Kinds() =>
        RangeContent.Foes().Where(name => name.StartsWith("monster_", StringComparison.Ordinal));

    /// <summary>
    /// Stages may name the same arena, so the paths are made distinct before loading, and no
    /// arena's waves are played twice for that.
    /// </summary>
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
        // The range's maps are matched to the arena by their layout. An arena whose layout none of
        // them has ends the measurement with an exception.
        string map = range.stages.Find(map => map.Get<StageObstacles>()!.layout == arena.layout)!.Name;
        var waves = arena.Object.GetAllBelow<StageSpawnGroup>(inactiveToo: true);
        foreach (var (i, wave) in waves.Index())
            foreach (var variant in wave.line?.Variants ?? [])
            {
                range.Begin(map, seed: 1);
                var foes = variant.Spots.Select(spot => range.AddFoe(spot.Foe, spot.Position)).ToList();
                var hero = AddHero(range);
                // Only the variants of the first group, i = 0, leave the hero at the start
                // position.
                if (i > 0) hero.Position = BattleMap.GetNearValidPosition(Vector3.Zero);
                yield return Watch(foes, hero, WaveFight);
            }
    }

    /// <summary>Hides the hero before each obstacle of a map in turn, with two foes behind it.</summary>
    static IEnumerable<WalkWatch> HideFrom(BattleRange range, string map, string foe)
    {
        // Opened here just to find the walls. It is opened again for each search, which thus
        // starts without the units of the one before.
        range.Begin(map, seed: 1);
        foreach (var wall in BattleMap.instance!.Object.GetAllBelow<BoxCollider>())
        {
            if (wall.Object.Layer != NameToLayer.Wall) continue;
            // An obstacle counts only if there is room on both sides of it along Z: one for the
            // hero, one for the foes.
            if (RoomBeside(wall, -1) is not { } here || RoomBeside(wall, 1) is not { } there) continue;
            range.Begin(map, seed: 1);
            var hero = AddHero(range);
            hero.Position = here;
            yield return Watch([range.AddFoe(foe, there), range.AddFoe(foe, there + Vector3.UnitZ)], hero, Search);
        }
    }

    /// <summary>The nearest place before or behind an obstacle that holds a body; none at the stage's edge.</summary>
    static Vector3? RoomBeside(Collider wall, int side)
    {
        const float body = 0.5f, farthest = 3;
        // The way is measured from the obstacle's centre, not its edge, so the first places tried
        // can lie within it; HasRoom has to reject those.
        for (float way = body; way < farthest; way += 0.1f)
        {
            var place = (wall.Placement.Position + side * way * Vector3.UnitZ).Flat;
            if (HasRoom(place, body)) return place;
        }
        return null;
    }

    static bool HasRoom(Vector3 place, float body) =>
        BattleMap.IsValidPos(place, new(1, 0, 1), body, SkipWallCheck: false)
        && BattleMap.IsValidPos(place, new(-1, 0, -1), body, SkipWallCheck: false);

    static List<Unit> PlaceInRows(BattleRange range, string foe, int count)
    {
        const int inRow = 4, gap = 2, firstRow = 6;
        // Centres the row on the start position: -2 * 3 / 2 = -3, so the columns stand at X
        // offsets -3, -1, 1 and 3. The rows follow at Z offsets 6, 8 and 10; a crowd of ten leaves
        // two foes in the last.
        var first = BattleMap.instance!.startPosition + new Vector3(-gap * (inRow - 1) / 2f, 0, firstRow);
        var places = Enumerable.Range(0, count).Select(i => first + gap * new Vector3(i % inRow, 0, i / inRow));
        return [.. places.Select(place => range.AddFoe(foe, place))];
    }

    static Unit AddHero(BattleRange range, EHeroType hero = EHeroType.eQuessa) =>
        range.AddHero(hero, BattleMap.instance!.startPosition);

    /// <summary>
    /// Unless told otherwise, the hero does not strike. All units are made endless before the first
    /// step, so that the fight can last its full time.
    /// </summary>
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
        // The setting is shared by all fights, so it is switched on again here, whatever it was
        // before.
        QASetting.Instance.settings.Player.BaseAttack = true;
        return watch;
    }
}
