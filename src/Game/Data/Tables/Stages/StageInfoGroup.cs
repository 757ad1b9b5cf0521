namespace Velmora.Data;

/// <summary>The stages of one kind of dungeon, by difficulty and world.</summary>
public sealed class StageInfoGroup
{
    public readonly DungeonDef dungeonDef;

    /// <summary>The table of the stages; null for a dungeon without one.</summary>
    public readonly GameInfoLoader<StageInfo>? table;

    /// <summary>The difficulties that have stages, in the order in which the table first names them.</summary>
    public readonly List<EDifficulty> listDifficulty = [];

    readonly Dictionary<(EDifficulty, EWorld), int> dicStageCount = [];
    readonly Dictionary<(EDifficulty, EWorld), List<StageInfo>> dicMerchantStage = [];
    readonly Dictionary<EDifficulty, EWorld> dicWorldCount = [];

    public StageInfoGroup(DungeonDef dungeonDef, GameInfoLoader<StageInfo>? table)
    {
        (this.dungeonDef, this.table) = (dungeonDef, table);
        RebuildCache();
    }

    public DungeonType dungeonType => dungeonDef.DungeonType;

    /// <summary>Recounts the visible stages. Difficulties and worlds are only ever added.</summary>
    public void RebuildCache()
    {
        if (table is null) return;
        dicStageCount.Clear();
        foreach (var stage in table.GetCurrent().Values)
        {
            if (!listDifficulty.Contains(stage.Difficulty)) listDifficulty.Add(stage.Difficulty);
            var place = (stage.Difficulty, stage.World);
            dicStageCount[place] = Math.Max(dicStageCount.GetValueOrDefault(place), stage.StageNo);
            dicWorldCount[stage.Difficulty] =
                (EWorld)Math.Max((int)dicWorldCount.GetValueOrDefault(stage.Difficulty), (int)stage.World);
            if (stage.StageType != EStageType.eMerchant) continue;
            var merchants = dicMerchantStage.TryGetValue(place, out var known) ? known : dicMerchantStage[place] = [];
            if (!merchants.Exists(m => m.ID == stage.ID)) merchants.Add(stage);
        }
        CheckIDs();
    }

    void CheckIDs()
    {
        foreach (var ((difficulty, world), count) in dicStageCount)
            for (int no = 1; no <= count; no++)
            {
                if (FindStageInfo(difficulty, world, no) is not { } stage)
                {
                    Debug.LogError($"Stage를 찾을 수 없음 {dungeonDef.StageID(difficulty, world, no)}");
                    continue;
                }
                if (stage.Difficulty != difficulty) Debug.LogError($"Difficulty ID가 맞지 않음 {stage.ID}");
                if (stage.World != world) Debug.LogError($"World ID가 맞지 않음 {stage.ID}");
                if (stage.StageNo != no) Debug.LogError($"World StageNo가 맞지 않음 {stage.ID}");
            }
    }

    public StageInfo? FindStageInfo(EDifficulty difficulty, EWorld world, int stageNo) =>
        table?.Find(dungeonDef.StageID(difficulty, world, stageNo));

    public int GetTotalStageCount(EDifficulty difficulty, EWorld world) =>
        dicStageCount.GetValueOrDefault((difficulty, world));

    public List<StageInfo>? GetMerchantStageList(EDifficulty difficulty, EWorld world) =>
        dicMerchantStage.GetValueOrDefault((difficulty, world));

    public bool IsValidDifficulty(EDifficulty difficulty) => dicWorldCount.ContainsKey(difficulty);

    public EWorld GetLastWorld(EDifficulty difficulty)
    {
        if (dicWorldCount.TryGetValue(difficulty, out var last)) return last;
        Debug.LogError($"난이도 정보 에러. 난이도 정보를 찾을 수 없음 : {difficulty}");
        return EWorld.eEnd;
    }

    /// <summary>
    /// The next world; after the last one the first of the next difficulty. At the very end it stays the same.
    /// </summary>
    public (EDifficulty, EWorld) GetNext(EDifficulty difficulty, EWorld world)
    {
        if (world < GetLastWorld(difficulty)) return (difficulty, world + 1);
        return IsValidDifficulty(difficulty + 1) ? (difficulty + 1, EWorld.eWorld1) : (difficulty, world);
    }

    /// <summary>The world before, as the inverse of <see cref="GetNext"/>.</summary>
    public (EDifficulty, EWorld) GetPrev(EDifficulty difficulty, EWorld world)
    {
        if (world > EWorld.eWorld1) return (difficulty, world - 1);
        return IsValidDifficulty(difficulty - 1) ? (difficulty - 1, GetLastWorld(difficulty - 1)) : (difficulty, world);
    }
}
