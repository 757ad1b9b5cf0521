/*
 * Loads the tables that describe dungeons, and answers questions about stages by passing them to
 * the StageInfoGroup of the dungeon type. InitCollection must run first, as it fills the tables
 * and the dictionary of groups that the lookups read. Finding or counting the stage of a rank game
 * needs no group, since that stage is built from a score. For a type without a group, the other
 * lookups log an error and return a fallback instead of throwing.
 */
namespace Velmora.Data;

/// <summary>The tables of dungeons and their stages.</summary>
public sealed partial class StageInfoManager : IGameInfoCollection
{
    readonly Dictionary<DungeonType, StageInfoGroup> dicStageInfoGroup = [];

    public GameInfoLoader<DungeonDef> table_SpeicalDungeonDef { get; private set; } = null!;
    public GameInfoLoader<BossStageInfo> table_Boss { get; private set; } = null!;
    public GameInfoLoader<RankGameStageInfo> table_rankGameStage { get; private set; } = null!;
    public GameInfoLoader<RankGameLevelInfo> table_RankGameLevel { get; private set; } = null!;

    /// <summary>The dungeon of a new run.</summary>
    public DungeonDef? mainDungeonDef { get; private set; }

    public IEnumerable<DungeonDef> SpecialDungeons =>
        table_SpeicalDungeonDef.GetCurrent().Values.Where(dungeon => dungeon.IsSpecial);

    public void InitCollection()
    {
        table_SpeicalDungeonDef = GameInfoLoader<DungeonDef>.Load("SpecialDungeonDef");
        foreach (var def in table_SpeicalDungeonDef.GetCurrent().Values)
        {
            // The first row of a dungeon type makes its group. Later rows are skipped whole, as
            // Add would throw on the duplicate key, so they cannot become the main dungeon either.
            if (dicStageInfoGroup.ContainsKey(def.DungeonType)) continue;
            // A row without a data file still gets a group, but with a null table: it finds no
            // stage and counts 0.
            var group = new StageInfoGroup(
                def, def.DataFileName == "" ? null : GameInfoLoader<StageInfo>.Load(def.DataFileName));
            // The constructor has already counted the stages once; this makes the group recount
            // whenever the open tags change.
            OpenTagManager.onChange += group.RebuildCache;
            dicStageInfoGroup.Add(def.DungeonType, group);
            if (!def.IsSpecial) mainDungeonDef ??= def;
        }
        // Indexed by owner because StageInfo.FindArenas looks up arenas by pool number, which
        // BossStageInfo returns as its OwnerID.
        table_Boss = GameInfoLoader<BossStageInfo>.Load("BossStage", byOwner: true);
        table_rankGameStage = GameInfoLoader<RankGameStageInfo>.Load("RankGameStage");
        table_RankGameLevel = GameInfoLoader<RankGameLevelInfo>.Load("RankGameLevel");
    }

    public StageInfoGroup? GetStageGroup(DungeonType dungeonType)
    {
        if (dicStageInfoGroup.TryGetValue(dungeonType, out var group)) return group;
        Debug.LogError($"{dungeonType}의 StageInfoGroup를 찾을 수 없음");
        return null;
    }

    /// <summary>
    /// Finds a stage. A rank game has one generated stage, whatever difficulty, world and number are given.
    /// </summary>
    /// <param name="rankGameScore">Sets the strength of that stage's enemies.</param>
    public StageInfo? FindStageInfo(
        EDifficulty difficulty, EWorld world, int stageNo, DungeonType dungeonType, int rankGameScore = 0)
    {
        // Each call builds a new object, so two results for the same score are not the same
        // reference.
        if (dungeonType == DungeonType.RANKGAME) return StageInfo.CreateRankGameStageInfo(rankGameScore);
        if (dicStageInfoGroup.TryGetValue(dungeonType, out var group))
            return group.FindStageInfo(difficulty, world, stageNo);
        Debug.LogError($"{dungeonType}의 Group을 찾을 수 없음");
        return null;
    }

    public int GetTotalStageCount(DungeonType dungeonType, EDifficulty difficulty, EWorld world) =>
        dungeonType == DungeonType.RANKGAME
            ? 1
            : GetStageGroup(dungeonType)?.GetTotalStageCount(difficulty, world) ?? 0;

    public int GetTotalStageCount(IRunData run) =>
        GetTotalStageCount(run.DungeonType, run.difficulty, run.world);

    public bool IsValidDifficulty(DungeonType dungeonType, EDifficulty difficulty) =>
        GetStageGroup(dungeonType)?.IsValidDifficulty(difficulty) == true;

    /// <summary>
    /// eEnd is the answer both for a type without a group and for a difficulty without stages.
    /// </summary>
    public EWorld GetLastWorld(DungeonType dungeonType, EDifficulty difficulty) =>
        GetStageGroup(dungeonType)?.GetLastWorld(difficulty) ?? EWorld.eEnd;

    /// <summary>
    /// Getting the same pair back means that there is nowhere further to go.
    /// </summary>
    public (EDifficulty, EWorld) GetNext(DungeonType dungeonType, EDifficulty difficulty, EWorld world) =>
        GetStageGroup(dungeonType)?.GetNext(difficulty, world) ?? (difficulty, world);

    public (EDifficulty, EWorld) GetPrev(DungeonType dungeonType, EDifficulty difficulty, EWorld world) =>
        GetStageGroup(dungeonType)?.GetPrev(difficulty, world) ?? (difficulty, world);
}
