namespace Velmora.Data;

/// <summary>A run through one dungeon, stage after stage. Client and server have a copy each.</summary>
public sealed partial class StagePlayData : RunChoices, IRunData
{
    public StartData startData = new();
    public StageData stageData = new();
    public HistoryData historyData = new();
    public StageStartData stageStartData = new();

    /// <summary>The number of the present stage, from 1 on; -1 = there is no run.</summary>
    public int stage = -1;

    public long instantAbilityPoint;

    /// <summary>The scene of the stage; empty until one is chosen.</summary>
    public string lastStageName = "";

    public bool IsValid() => stage >= 0;

    /// <summary>There is no run, or it is still at its first stage.</summary>
    public bool IsNewGame() => stage is < 0 or 1;

    // ---- where it is ----

    public DungeonType DungeonType => startData.DungeonType;
    public EDifficulty difficulty => startData.difficulty;
    public int worldID => startData.worldID;
    public EWorld world => startData.eWorld;
    public bool bossInfiniteBattle => startData.bossInfiniteBattle;
    public IDropStreams? dropStreams => stageStartData;

    /// <summary>The run's place as players read it: "Corvane Wood 1-2", or the name of the dungeon.</summary>
    public LocalizedKeyArgs PlaceName
    {
        get
        {
            var dungeon = GameInfoManager.Instance.stage.GetStageGroup(DungeonType)?.dungeonDef;
            if (dungeon is { DungeonType: not DungeonType.WORLD }) return new(dungeon.nameKey);
            return LocalizedKeyArgs.FormatArgs("{0} {1}", LocalizedKeyArgs.FromEnum(world), startData.Chapter.Label);
        }
    }

    /// <summary>The stage's number within its chapter, as players count it.</summary>
    public int worldDisplayStageNo => (stage - 1) % Chapter.Length + 1;

    /// <summary>Whether the stage is the last of a chapter.</summary>
    public bool IsChapterEnd =>
        DungeonType == DungeonType.WORLD && worldDisplayStageNo == Chapter.Length;

    /// <summary>Whether winning the stage ends the run, because the chapter or the whole table is over.</summary>
    public bool IsLastStage =>
        IsChapterEnd || StageNoOfWorld >= GameInfoManager.Instance.stage.GetTotalStageCount(this);

    public StageInfo? GetCurrentStageInfo()
    {
        var info = FindStageInfo();
        if (info is null)
            Debug.LogError($"StageGroup Error. DungeonLog = {DungeonType}:{difficulty}:{world}:{StageNoOfWorld}");
        return info;
    }

    StageInfo? FindStageInfo() =>
        GameInfoManager.Instance.stage.FindStageInfo(
            difficulty, world, StageNoOfWorld, DungeonType, startData.rankGameScore);

    /// <summary>The stage number in the tables, which count through all chapters of a world.</summary>
    int StageNoOfWorld => stage + startData.Chapter.StagesBefore;

    // ---- totals ----

    public long uidChar => historyData.uidChar;
    public int level => Math.Max(historyData.rogueLikeLevel, stageData.rogueLikeLevel);
    public float playTime => historyData.playTime + stageData.playTime;
    public long rogueLikeExp => historyData.rogueLikeExp + stageData.rogueLikeExp;
    public long earningGold => historyData.earningGold + stageData.earningGold;
    public int accountExp => historyData.accountExp + stageData.accountExp;

    /// <summary>The hero's experience from finished stages; the present one does not count yet.</summary>
    public int charExp => historyData.charExp;

    /// <summary>The level that the run has without a part of its experience.</summary>
    public int LevelBefore(long exp) =>
        exp == 0 ? level : GameInfoManager.Instance.roguelikeExp.TotalExpToLevel(rogueLikeExp - exp);

    /// <summary>The hero's current abilities; one that was taken twice is listed twice.</summary>
    public List<long> GetAbilityID(bool includeItemAbility)
    {
        List<long> all =
            [.. historyData.abilityIDs, .. stageData.newAbility, .. includeItemAbility ? stageData.itemAbility : []];
        foreach (long id in stageData.deleteAbility)
            if (all.LastIndexOf(id) is >= 0 and var last) all.RemoveAt(last);
        return all;
    }

    public void RemoveAbility(long id) => stageData.deleteAbility.Add(id);

    /// <summary>Adds what the hero has gained since the stage before was reported: abilities, and made choices.</summary>
    public void KeepGainsOf(StagePlayData before)
    {
        KeepChoicesOf(before);
        var missing = before.GetAbilityID(includeItemAbility: false);
        foreach (long id in GetAbilityID(includeItemAbility: false)) missing.Remove(id);
        stageData.newAbility.AddRange(missing);
    }

    /// <summary>Describes the run for analytics events.</summary>
    public (string Name, string Value) ToPlayLog() =>
        ("PlayLog", $"Type : {DungeonType}, Difficulty : {difficulty}, World : {world}, LastStage : {stage}");

    /// <summary>
    /// Takes over what only the client's copy of the same run knows: the choices that the player has made since, and at
    /// the same stage its progress.
    /// </summary>
    public StagePlayData WithStageOf(StagePlayData running)
    {
        if (startData.StartTime != running.startData.StartTime) return this;
        KeepChoicesOf(running);
        if (stage != running.stage) return this;
        stageData = running.stageData;
        stageStartData = running.stageStartData;
        lastStageName = running.lastStageName;
        instantAbilityPoint = running.instantAbilityPoint;
        return this;
    }
}
