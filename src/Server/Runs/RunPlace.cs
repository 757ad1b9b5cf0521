namespace Velmora.Server;

/// <summary>The dungeon and chapter of a run. All dungeons but WORLD count as one chapter.</summary>
sealed class RunPlace
{
    static StageInfoManager Stages => GameInfoManager.Instance.stage;

    public DungeonType Dungeon { get; }
    public Chapter Chapter { get; } = new(EDifficulty.eNormal, EWorld.eWorld1, No: 1);

    /// <summary>Whether the run is the endless battle: the chapter's boss fight, repeated.</summary>
    public bool IsEndless { get; }

    public RunPlace(PLAY_GAME_REQ ask)
    {
        Dungeon = ask.dungeonType;
        if (Dungeon != DungeonType.WORLD) return;
        Chapter = new(ask.difficulty, ask.world, ask.chapterNo);
        IsEndless = ask.bossOnly;
    }

    public DungeonDef Definition => Stages.GetStageGroup(Dungeon).OrRefuse().dungeonDef;

    public void DemandEntry(RequestScope my, DB_Character hero)
    {
        DemandExistence();
        if (Dungeon == DungeonType.WORLD)
            Refusal.Unless(IsEndless ? hero.HasCleared(Chapter) : my.Player.IsOpen(Chapter));
    }

    public void DemandExistence()
    {
        Refusal.Unless(Enum.IsDefined(Dungeon));
        Refusal.Unless(Stages.GetStageGroup(Dungeon) is not null);
        if (Dungeon != DungeonType.WORLD) return;

        Refusal.Unless(Stages.IsValidDifficulty(Dungeon, Chapter.Difficulty));
        Refusal.Unless(Chapter.No > 0);
        Refusal.Unless(Chapter.No <= Chapter.CountOf(Chapter.Difficulty, Chapter.World));
    }
}
