namespace Velmora.Data;

/// <summary>Ten stages of the world dungeon, the last of which is a boss.</summary>
/// <param name="No">The number of the chapter, from 1 on in each world.</param>
public readonly record struct Chapter(EDifficulty Difficulty, EWorld World, int No)
{
    /// <summary>The number of stages in a chapter.</summary>
    public const int Length = 10;

    const int NumbersOfWorld = 100;

    static StageInfoManager Stages => GameInfoManager.Instance.stage;

    /// <summary>
    /// World and chapter as one number, in which records, messages and tables keep them. It says no difficulty.
    /// </summary>
    public int WorldID => (int)World * NumbersOfWorld + No;

    public static Chapter FromWorldID(int worldID, EDifficulty difficulty = EDifficulty.eNormal) =>
        new(difficulty, (EWorld)(worldID / NumbersOfWorld), worldID % NumbersOfWorld);

    /// <summary>The name of the chapter as players read it: "1-2".</summary>
    public string Label => $"{(int)World + 1}-{No}";

    public Chapter AtNormal => this with { Difficulty = EDifficulty.eNormal };

    /// <summary>How many stages its world has before it.</summary>
    public int StagesBefore => (No - 1) * Length;

    public StageInfo? FirstStage => Stages.FindStageInfo(Difficulty, World, StagesBefore + 1, DungeonType.WORLD);

    /// <summary>The chapter whose clear opens this one. The very first chapter has none.</summary>
    public Chapter Opener => No > 1 ? AtNormal with { No = No - 1 } : LastOf(EDifficulty.eNormal, World - 1);

    // ---- all chapters ----

    /// <summary>The number of chapters in a world. Stages that don't fill one are left out.</summary>
    public static int CountOf(EDifficulty difficulty, EWorld world) =>
        Stages.GetTotalStageCount(DungeonType.WORLD, difficulty, world) / Length;

    public static Chapter LastOf(EDifficulty difficulty, EWorld world) =>
        new(difficulty, world, CountOf(difficulty, world));

    /// <summary>All chapters of a world.</summary>
    public static List<Chapter> AllOf(EDifficulty difficulty, EWorld world) =>
        [.. Enumerable.Range(1, CountOf(difficulty, world)).Select(no => new Chapter(difficulty, world, no))];

    /// <summary>All chapters of all worlds, in the order in which players meet them.</summary>
    public static IEnumerable<Chapter> AllAt(EDifficulty difficulty)
    {
        for (var world = EWorld.eWorld1; AllOf(difficulty, world) is { Count: > 0 } chapters; world++)
            foreach (var chapter in chapters) yield return chapter;
    }
}
