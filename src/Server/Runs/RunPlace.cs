namespace Velmora.Server;

/// <summary>
/// The dungeon, difficulty, world and chapter of a run. Only WORLD has more than one of each of the last three.
/// </summary>
sealed class RunPlace
{
    static StageInfoManager Stages => GameInfoManager.Instance.stage;

    public DungeonType Dungeon { get; }
    public EDifficulty Difficulty { get; }
    public EWorld World { get; }
    public int Chapter { get; } = 1;

    /// <summary>Whether the run is the endless battle: the chapter's boss fight, repeated.</summary>
    public bool IsEndless { get; }

    public RunPlace(PLAY_GAME_REQ ask)
    {
        Dungeon = ask.dungeonType;
        if (Dungeon != DungeonType.WORLD) return;
        (Difficulty, World, Chapter, IsEndless) = (ask.difficulty, ask.world, ask.chapterNo, ask.bossOnly);
    }

    public DungeonDef Definition => Stages.GetStageGroup(Dungeon).OrRefuse().dungeonDef;

    public void DemandEntry(RequestScope my, DB_Character hero)
    {
        DemandExistence();
        if (Dungeon == DungeonType.WORLD) Refusal.Unless(IsEndless ? IsClearedBy(hero) : IsUnlocked(my.Player));
    }

    public void DemandExistence()
    {
        Refusal.Unless(Enum.IsDefined(Dungeon));
        Refusal.Unless(Stages.GetStageGroup(Dungeon) is not null);
        if (Dungeon != DungeonType.WORLD) return;

        Refusal.Unless(Stages.IsValidDifficulty(Dungeon, Difficulty));
        int stageCount = Stages.GetTotalStageCount(Dungeon, Difficulty, World);
        Refusal.Unless(Chapter > 0);
        Refusal.Unless(Chapter * StageInfoManager.StagesOfChapter <= stageCount);
    }

    bool IsClearedBy(DB_Character hero) => IsCleared(hero.GetClearedStageNo(Dungeon, Difficulty, World, Chapter));

    bool IsUnlocked(TotalGameData player)
    {
        if (!player.IsPlayEnableWorld(Dungeon, EDifficulty.eNormal, World)) return false;
        return Chapter == 1
            || IsCleared(player.GetBestClearedStageNo(Dungeon, EDifficulty.eNormal, World, Chapter - 1));
    }

    static bool IsCleared(int stage) => stage == StageInfoManager.StagesOfChapter;
}
