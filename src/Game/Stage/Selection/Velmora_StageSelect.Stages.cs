using Velmora.Account;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Stage;

// Decides in which arena the run's current stage is played.
public sealed partial class Velmora_StageSelect
{
    const string OldThirdWorld = "World/Corvane/Stage/", NewThirdWorld = "World/Corvane_New/Stage/";

    /// <summary>Begins to load the arena of the run's current stage in the background.</summary>
    public static void LoadCurrentStage() => Velmora_SceneManager.Instance.LoadNextSceneAsync(CurrentStageName());

    /// <summary>The path of the arena. It is drawn once for each stage; empty when the tables lack the stage.</summary>
    public static string CurrentStageName()
    {
        var run = GameDataManager.Instance.data.playData;
        if (run.lastStageName == "") run.lastStageName = DrawArena(run) ?? "";

        bool isThirdWorld = run is { DungeonType: DungeonType.WORLD, world: EWorld.eWorld3 };
        bool isRebuilt = isThirdWorld && RemoteConfigInit.Instance.GetBool("world3_new");
        return isRebuilt ? run.lastStageName.Replace(OldThirdWorld, NewThirdWorld) : run.lastStageName;
    }

    /// <summary>Draws an arena: one that is new to the run or, without any, the one that was played longest ago.</summary>
    static string? DrawArena(StagePlayData run)
    {
        if (run.GetCurrentStageInfo() is not { } row) return null;
        int cleared = GameDataManager.Instance.data
            .GetBestClearedStageNo(run.DungeonType, run.difficulty, run.world, run.startData.chapterNo);
        if (row.StageType == EStageType.eBoss) return row.GetScenePath(cleared, run.historyData.listClearBossStage);

        var avoided = Velmora_SceneManager.Instance.PlayedArenas.ToList();
        string? arena = row.GetScenePath(cleared, avoided);
        while (arena is not null && avoided.Contains(arena))
        {
            avoided.RemoveAt(0);
            arena = row.GetScenePath(cleared, avoided);
        }
        return arena;
    }
}
