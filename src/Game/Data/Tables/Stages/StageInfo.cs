namespace Velmora.Data;

/// <summary>One stage of a dungeon. The row's id is made of <see cref="DungeonDef.StageID"/>.</summary>
public sealed class StageInfo : GameInfoBase
{
    const string BossPool = "BOSS_STAGE_ID:";

    public DungeonType DungeonType;
    public EWorld World;
    public EDifficulty Difficulty;

    /// <summary>The number of the stage, from 1 on in each world and difficulty.</summary>
    public int StageNo;

    /// <summary>
    /// The arenas of the stage, one a line, of which one is played;
    /// or "BOSS_STAGE_ID:" and the number of a pool of arenas.
    /// </summary>
    public string Prefab = "";

    /// <summary>The arena that is played until the stage has been cleared for the first time.</summary>
    public string TutorialPrefab = "";

    /// <summary>How much the stage gives in all, spread over its drops.</summary>
    public int RogueLikeExp, AccountExp, CharExp, Gold, AbilityPoint;

    public string WorldImage = "", BossImage = "";

    /// <summary>
    /// The factors by which enemies have more health and attack than their stats say, for common foes and for bosses.
    /// </summary>
    public float HP_Multiple, ATK_Multiple, Boss_HP_Multiple = 1, Boss_ATK_Multiple = 1;

    public EStageType StageType;

    /// <summary>What a single drop gives of the stage's rewards.</summary>
    public readonly record struct EachReward(
        float rogueLikeExp, float accountExp, float charExp, float gold, float abilityPoint);

    public EachReward GetEachReward(int dropCount)
    {
        float Share(int total) => (float)total / dropCount;
        return new(Share(RogueLikeExp), Share(AccountExp), Share(CharExp), Share(Gold), Share(AbilityPoint));
    }

    /// <summary>The arena to play, drawn on the current stream when there are several.</summary>
    /// <param name="clearStage">The last stage that was ever cleared here.</param>
    /// <param name="excluded">Arenas to avoid, as long as there is another.</param>
    public string? GetPrefabPath(int clearStage, List<string>? excluded)
    {
        if (TutorialPrefab != "" && clearStage < StageNo) return TutorialPrefab;
        var arenas = FindArenas();
        if (arenas.Count == 0) return null;
        if (arenas.Count > 1) arenas.Shuffle();
        var chosen = excluded is null || arenas.Count == 1
            ? arenas[0]
            : arenas.Find(a => !excluded.Contains(a)) ?? arenas[0];
        return chosen.Replace("\r", "");
    }

    public string? GetScenePath(int clearStage, List<string>? excluded) => GetPrefabPath(clearStage, excluded);

    /// <summary>All arenas in which the stage may be played.</summary>
    public List<string> FindArenas()
    {
        if (!Prefab.Contains("BOSS_STAGE_ID")) return [.. Prefab.Split('\n')];
        var pool = int.TryParse(Prefab.Replace(BossPool, ""), out int number)
            ? GameInfoManager.Instance.stage.table_Boss.FindByOwner(number)
            : null;
        return pool?.ConvertAll(boss => boss.PrefabName) ?? [];
    }

    /// <summary>Makes the single stage of a rank game. For a score outside the table it is unbeatable.</summary>
    public static StageInfo CreateRankGameStageInfo(int score)
    {
        const int Exp = 300, Unbeatable = 1000000;
        GameInfoManager.Instance.stage.GetRankGameLevelData(score, out var lower, out var upper);
        var level = lower is null || upper is null
            ? new() { HP = Unbeatable, ATK = Unbeatable, BossHP = Unbeatable, BossATK = Unbeatable }
            : lower.Lerp(upper, score);
        return new()
        {
            HP_Multiple = level.HP,
            ATK_Multiple = level.ATK,
            Boss_HP_Multiple = level.BossHP,
            Boss_ATK_Multiple = level.BossATK,
            AccountExp = Exp,
            CharExp = Exp,
        };
    }
}

/// <summary>A boss arena in a numbered pool.</summary>
public sealed class BossStageInfo : GameInfoBase
{
    public int BOSS_STAGE_ID;
    public string PrefabName = "";

    public override long OwnerID() => BOSS_STAGE_ID;
}
