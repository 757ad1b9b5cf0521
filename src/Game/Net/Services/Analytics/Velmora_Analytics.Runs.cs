using Velmora.Account;
using Velmora.Data;

namespace Velmora.Net;

// Analytics events of runs.
public static partial class Velmora_Analytics
{
    /// <summary>The part of the maximum health whose loss at a blow is reported.</summary>
    const float BigLoss = 0.4f;

    // ---- until the first clear ----

    static bool IsBeforeFirstClear =>
        GameDataManager.Instance.data.GetBestClearedStageNo(
            DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1, 1) == 0;

    public static void WorldDungeonFirstStart(EHeroType hero)
    {
        if (IsBeforeFirstClear) Service.Report(worldDungeonFirstStart, ("PlayHero", hero.ToString()));
    }

    public static void FirstDie()
    {
        if (IsBeforeFirstClear) Service.Report(worldDungeonFirstDie);
    }

    public static void WorldDungeonFirstEnd()
    {
        if (IsBeforeFirstClear) Service.Report(worldDungeonFirstEnd);
    }

    // ---- a run ----

    public static void PlayEvent(string name, StagePlayData? run)
    {
        if (run is null) return;
        var hero = GameDataManager.Instance.data.account.character.GetCharacter(run.uidChar);
        Service.Report(
            name, ("HeroType", hero?.characterType.ToString() ?? "UnKnownHero"), run.ToPlayLog(), PlayTime(run));
    }

    public static void EndGameResult(EGameEndReason reason, StagePlayData run) =>
        Service.Report("EndGameResult", ("EndReason", reason.ToString()), run.ToPlayLog(), PlayTime(run));

    static (string, object) PlayTime(StagePlayData run) => ("PlayTime", TimeUtil.TimeToGameText(run.playTime));

    /// <summary>Reports how far the run has come.</summary>
    public static void WorldDungeonStamp(StagePlayData run)
    {
        if (run.DungeonType == DungeonType.WORLD)
            Service.Report($"{worldDungeonStamp}_{run.world}_{run.startData.chapterNo}");
    }

    /// <summary>Reports a run in the second world, which counts as a retained player.</summary>
    public static void Engagement(StagePlayData? run)
    {
        if (run is { DungeonType: DungeonType.WORLD, difficulty: EDifficulty.eNormal, world: EWorld.eWorld2 })
            Service.Report(stayIntheGame);
    }

    /// <summary>Reports large health losses in the first two worlds, for balancing.</summary>
    public static void BigDamage(StagePlayData? run, float currentHP, float maxHP)
    {
        if (run is not { DungeonType: DungeonType.WORLD, difficulty: EDifficulty.eNormal }) return;
        if (run.world is not (EWorld.eWorld1 or EWorld.eWorld2) || maxHP <= 0) return;
        float loss = run.stageData.charHP - currentHP;
        if (loss > 0 && loss / maxHP >= BigLoss) PlayEvent("BigDamage", run);
    }
}
