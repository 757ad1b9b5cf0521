namespace Velmora.Play.Tests;

/// <summary>Takes a run to any arena, whatever its table says.</summary>
static class ArenaVisits
{
    public static Stage.Stage Arena => Stage.Stage.Current ?? throw new InvalidOperationException("There is no arena");

    /// <summary>The paths of all arenas that the tables name, but the tutorial's.</summary>
    public static List<string> All()
    {
        var stages = GameInfoManager.Instance.stage;
        var ofDungeons =
            from dungeon in stages.table_SpeicalDungeonDef.GetCurrent().Values
            from row in stages.GetStageGroup(dungeon.DungeonType)?.table?.GetCurrent().Values.ToList() ?? []
            from path in row.FindArenas()
            select path;
        var ofRankGames = stages.table_rankGameStage.GetCurrent().Values.Select(row => row.PrefabName);
        return [.. ofDungeons.Concat(ofRankGames).Distinct()];
    }

    /// <summary>Begins the run's current stage anew, in that arena.</summary>
    public static void Visit(this Runner player, string path)
    {
        // Late answers to a won stage would load their own arena, and lead the run on.
        int stage = Runner.Run.stage;
        player.Until(() => ClientSession.Instance.IsAtRest);
        Runner.Run.stage = stage;
        Runner.Run.stageData = new() { charHP = Runner.Hero.statManager.MaxHP };
        Runner.Run.stageStartData = Runner.Run.stageStartData.FromBeginning();
        Velmora_SceneManager.ClearBattle();
        Velmora_SceneManager.Instance.LoadNextSceneAsync(path);
        Velmora_SceneManager.Instance.GotoNextScene();
        player.UntilNextStage();
    }
}
