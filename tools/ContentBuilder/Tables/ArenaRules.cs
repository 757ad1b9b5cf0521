/*
 * Compares what an arena holds with what the tables and the list of worlds say about it. Run
 * collects the arenas that stage rows name, loads each and hands an ArenaRules for it to
 * ContentCheck.Ask. FindMistakes then judges the waves planned from the arena: bosses, drops, foes
 * that stand still and the count of foes. Mistakes of the whole arena are returned, while those of
 * a single wave go to that wave's Tell.
 */
using Velmora.Battle;
using Velmora.Data;
using Velmora.Engine;
using Velmora.Stage;
using Arena = Velmora.GameData.Arena;
using Worlds = Velmora.GameData.Worlds;

namespace Velmora.ContentBuilder.Tables;

/// <summary>What only the tables tell of an arena: that it is played, whether with a boss, and whom it holds.</summary>
sealed class ArenaRules : IChecked
{
    readonly GameInfoManager tables;
    readonly string path;
    readonly bool isForBoss;
    readonly List<PlannedWave> waves;
    readonly ArenaSight sight;

    ArenaRules(GameInfoManager tables, string path, bool isForBoss, Stage.Stage arena)
    {
        (this.tables, this.path, this.isForBoss) = (tables, path, isForBoss);
        (waves, sight) = (PlannedWave.AllOf(arena), new(arena));
    }

    /// <summary>An arena, with the first row that names it.</summary>
    readonly record struct Use(string Table, long Row, string Path, bool IsForBoss);

    public static void Run(GameInfoManager tables, Action<string, long, string> tell)
    {
        // An arena that both a common and a boss stage play is checked once for each, since the
        // boss rule differs. A missing arena is told at the first row that names it.
        foreach (var (table, row, path, isForBoss) in UsesIn(tables.stage).DistinctBy(use => (use.Path, use.IsForBoss)))
        {
            var arena = Assets.Load<SceneObject>(path)?.GetBelow<Stage.Stage>(inactiveToo: true);
            if (arena is null) tell(table, row, $"there is no arena \"{path}\"");
            else ContentCheck.Ask(new ArenaRules(tables, path, isForBoss, arena), arena);
        }
    }

    /// <summary>
    /// A dungeon without a stage group adds nothing. The tutorial's arena is appended to those of
    /// its row, and empty paths are dropped there because a row need not have one. Rank stages
    /// count as common ones.
    /// </summary>
    static IEnumerable<Use> UsesIn(StageInfoManager stages) =>
    [
        .. from dungeon in stages.table_SpeicalDungeonDef.GetCurrent().Values
           from row in stages.GetStageGroup(dungeon.DungeonType)?.table?.GetCurrent().Values.ToList() ?? []
           from path in row.FindArenas().Append(row.TutorialPrefab)
           where path != ""
           select new Use(dungeon.DataFileName, row.ID, path, row.StageType == EStageType.eBoss),
        .. from row in stages.table_rankGameStage.GetCurrent().Values
           select new Use("RankGameStage", row.ID, row.PrefabName, IsForBoss: false),
    ];

    public IEnumerable<string> FindMistakes()
    {
        bool hasBoss = waves.Any(wave => wave.Foes.Any(foe => foe.IsBoss));
        if (hasBoss && !isForBoss) yield return "it has a boss, but a common stage plays it";
        if (isForBoss && !hasBoss) yield return "a boss stage plays it, but it has no boss";
        // One wave that drops for certain is enough for the whole arena.
        if (!waves.Any(AlwaysDrops)) yield return "it may be won without a drop, and would then pay nothing";
        // Tells of one such foe per wave, even if there are more.
        foreach (var wave in waves)
            if (wave.Foes.FirstOrDefault(IsLeftBehind) is { } foe)
                wave.Tell($"{foe} never walks, and a hero who does not see it waits for nothing");

        // An arena that no world lists yields nothing here, so its foes are not compared with any
        // list.
        var listed = Worlds.All.SelectMany(world => world.AllArenas.Where(arena => world.PathOf(arena) == path));
        foreach (var arena in listed)
            if (MistakeOfFoes(arena) is { } mistake) yield return mistake;
    }

    /// <summary>
    /// The count is tested first because All is true for an empty list, and a wave without variants
    /// drops nothing.
    /// </summary>
    bool AlwaysDrops(PlannedWave wave) =>
        wave.Variants.Count > 0 && wave.Variants.All(foes => foes.Any(Drops));

    /// <summary>
    /// A foe without a row of stats counts as one that drops nothing.
    /// </summary>
    bool Drops(PlannedFoe foe) => tables.unitStat.FindByStringKey(foe.Name) is { dropGoldCount: >= 1 };

    /// <summary>
    /// A foe is left behind when its speed bonus is low enough to cancel all movement and the
    /// arena's sight does not always hold it.
    /// </summary>
    bool IsLeftBehind(PlannedFoe foe) =>
        tables.unitStat.FindByStringKey(foe.Name) is { moveSpeed: <= -EntityStatManager.MOVE_SPEED_DIVIDE_FACTOR }
        && !sight.AlwaysHoldsOneOf([foe]);

    /// <summary>
    /// What is wrong with an arena's foes: the balance counts on the same ones at every visit. Null when all is well.
    /// </summary>
    string? MistakeOfFoes(Arena arena)
    {
        // The pattern matches as soon as there are two different tallies; further ones are not
        // named.
        foreach (var wave in waves)
            if (wave.Variants.Select(Tally).Distinct().ToList() is [var one, var other, ..])
                wave.Tell($"its variants must hold the same foes, but one has {one} and another {other}");

        // The first variant speaks for its wave, as the loop above tells of waves whose variants
        // differ. A wave without variants adds no foes.
        string held = Tally(waves.SelectMany(wave => wave.Variants.FirstOrDefault() ?? []));
        string named = Tally(arena.Foes);
        return held == named ? null : $"it holds {held}, but tools/GameData/Sources/Worlds.cs names {named}";
    }

    static string Tally(IEnumerable<PlannedFoe> foes) =>
        Tally(foes.CountBy(foe => foe.Name).Select(kind => (kind.Key, kind.Value)));

    /// <summary>
    /// Sorting by name makes equal groups give equal text, so tallies can be compared as strings:
    /// two Orc and one Bat always read "1 Bat, 2 Orc".
    /// </summary>
    static string Tally(IEnumerable<(string Foe, int Count)> kinds) =>
        string.Join(", ", kinds.Order().Select(kind => $"{kind.Count} {kind.Foe}"));
}
