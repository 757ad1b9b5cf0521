using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>Ten stages of the world dungeon, and how far the player has got with them.</summary>
/// <param name="No">The number of the chapter, from 1 on in each world.</param>
public readonly record struct Chapter(EDifficulty Difficulty, EWorld World, int No)
{
    public const int Length = StageInfoManager.StagesOfChapter;

    static StageInfoManager Stages => GameInfoManager.Instance.stage;
    static GameDataManager Game => GameDataManager.Instance;

    /// <summary>All chapters of a world. Stages that don't fill one are left out.</summary>
    public static List<Chapter> AllOf(EDifficulty difficulty, EWorld world)
    {
        int count = Stages.GetTotalStageCount(DungeonType.WORLD, difficulty, world) / Length;
        return [.. Enumerable.Range(1, count).Select(no => new Chapter(difficulty, world, no))];
    }

    /// <summary>
    /// The last chapter that the current hero has cleared, at the highest difficulty; none if there is none yet.
    /// </summary>
    public static Chapter? LastCleared
    {
        get
        {
            var all =
                from difficulty in Stages.GetStageGroup(DungeonType.WORLD)!.listDifficulty
                from world in Enumerable.Range(0, (int)EWorld.eEnd)
                from chapter in AllOf(difficulty, (EWorld)world)
                select chapter;
            return all.Reverse().Cast<Chapter?>().FirstOrDefault(chapter => chapter!.Value.IsCleared);
        }
    }

    /// <summary>The name of the chapter as players read it: "1-2".</summary>
    public string Label => StageInfoManager.ChapterLabel(World, No);

    public Chapter AtNormal => this with { Difficulty = EDifficulty.eNormal };

    public StageInfo? FirstStage => Stages.FindStageInfo(Difficulty, World, (No - 1) * Length + 1, DungeonType.WORLD);

    /// <summary>The mission with the chapter's name, and the rewards of its first clear.</summary>
    public WorldClearMissionInfo? Mission =>
        GameInfoManager.Instance.quest.FindWorldClearMission(World, No, Game.currentHeroType);

    /// <summary>How many of the chapter's stages the current hero has cleared.</summary>
    public int ClearedStages => Game.currentChar.GetClearedStageNo(DungeonType.WORLD, Difficulty, World, No);

    /// <summary>Whether the current hero has cleared the whole chapter.</summary>
    public bool IsCleared => ClearedStages == Length;

    /// <summary>
    /// Whether the chapter can be played. At any difficulty it
    /// opens once any hero has cleared the one before it at normal.
    /// </summary>
    public bool IsOpen =>
        Game.data.IsPlayEnableWorld(DungeonType.WORLD, EDifficulty.eNormal, World)
        && (No == 1 || Opener.IsClearedByAnyHero);

    bool IsClearedByAnyHero => Game.data.GetBestClearedStageNo(DungeonType.WORLD, Difficulty, World, No) == Length;

    /// <summary>The chapter whose clear opens this one. The very first chapter has none.</summary>
    public Chapter Opener =>
        No > 1 ? AtNormal with { No = No - 1 } : AllOf(EDifficulty.eNormal, World - 1).LastOrDefault();
}
