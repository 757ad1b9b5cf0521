namespace Velmora.Server;

/// <summary>Where a run is to take place. Only one dungeon has worlds and chapters; all others are played at the first.</summary>
sealed class RunPlace
{
    static StageInfoManager Stages => GameInfoManager.Instance.stage;

    public DungeonType Dungeon { get; }
    public EDifficulty Difficulty { get; }
    public EWorld World { get; }
    public int Chapter { get; } = 1;

    /// <summary>The boss of the chapter alone, over and over.</summary>
    public bool IsEndless { get; }

    public RunPlace(PLAY_GAME_REQ ask)
    {
        (Dungeon, Difficulty) = (ask.dungeonType, ask.difficulty);
        if (Dungeon == DungeonType.WORLD) (World, Chapter, IsEndless) = (ask.world, ask.chapterNo, ask.bossOnly);
    }

    public DungeonDef Definition => Stages.GetStageGroup(Dungeon).OrRefuse().dungeonDef;

    public void DemandEntry(RequestScope my, DB_Character hero)
    {
        Refusal.Unless(Enum.IsDefined(Dungeon) && Stages.GetStageGroup(Dungeon) is not null);
        if (Dungeon == DungeonType.RANKGAME) return;
        Refusal.Unless(Stages.IsValidDifficulty(Dungeon, Difficulty));
        if (Dungeon != DungeonType.WORLD) return;

        Refusal.Unless(Chapter > 0 && Chapter * StageInfoManager.StagesOfChapter <= Stages.GetTotalStageCount(Dungeon, Difficulty, World));
        if (IsEndless) Refusal.Unless(hero.lstWorldClear.Exists(c => c.WorldID == (int)World * 100 + Chapter && IsCleared(c.BestClearStage) && c.DungeonType == nameof(DungeonType.WORLD)));
        else Refusal.Unless(my.Player.IsPlayEnableWorld(Dungeon, EDifficulty.eNormal, World)
            && (Chapter == 1 || IsCleared(my.Player.GetBestClearedStageNo(Dungeon, EDifficulty.eNormal, World, Chapter - 1))));
    }

    static bool IsCleared(int stage) => stage == StageInfoManager.StagesOfChapter;
}
