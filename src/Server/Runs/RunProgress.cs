namespace Velmora.Server;

/// <summary>Records the stages that a run cleared, and gives what they unlock.</summary>
static class RunProgress
{
    const string Mission = "misssion";     // the client expects this spelling

    public static void Note(RequestScope my, StagePlayData run, bool isWon, END_GAME_ACK answer)
    {
        var (hero, start) = (my.HeroOfRun(run.uidChar), run.startData);
        bool isChapter = run.DungeonType == DungeonType.WORLD,
            isFirst = !IsCleared(hero, start.eWorld, start.chapterNo);
        // An endless battle repeats a cleared chapter, so it records no progress.
        if (!run.bossInfiniteBattle)
        {
            int clearedStage = isWon ? run.stage : run.stage - 1;
            my.Heroes.UpdateClearStageNo(
                hero.CharacterUID, run.DungeonType, run.difficulty, start.eWorld, start.chapterNo,
                run.historyData.playTime, clearedStage);
        }
        if (isWon && isChapter)
        {
            my.Goals.OnClearWorldGame(hero.characterType, run.worldID);
            if (isFirst && IsCleared(hero, start.eWorld, start.chapterNo))
                answer.newHeroType = RewardFirstClear(my, hero, start.eWorld, start.chapterNo);
            int stageCount = GameInfoManager.Instance.stage.GetTotalStageCount(run);
            bool isLastChapter = start.chapterNo * StageInfoManager.StagesOfChapter == stageCount;
            if (isLastChapter) my.Inventory.InsertAutoRechargeItem(run.difficulty, run.world);
        }
        RewardMissions(my, hero);
    }

    static bool IsCleared(DB_Character hero, EWorld world, int chapter) =>
        hero.GetClearedStageNo(DungeonType.WORLD, EDifficulty.eNormal, world, chapter)
        == StageInfoManager.StagesOfChapter;

    /// <returns>The type of the hero that was unlocked; -1 = none.</returns>
    static int RewardFirstClear(RequestScope my, DB_Character hero, EWorld world, int chapter)
    {
        if (GameInfoManager.Instance.quest.FindWorldClearMission(world, chapter, hero.characterType) is not { } mission)
            return -1;
        foreach (var (item, count) in mission.rewards) my.Give(item, count, comment: Mission);
        if (my.Heroes.FindByHeroType(mission.rewardHero) is not { IsOpen: false } friend) return -1;
        friend.IsOpen = true;
        my.Store.UpdateCharacter(friend);
        return friend.HeroType;
    }

    /// <summary>Pays the hero's next missions, up to the first that is not done.</summary>
    static void RewardMissions(RequestScope my, DB_Character hero)
    {
        while (GameInfoManager.Instance.quest.GetNextQuest(hero.ClearMissionID, hero.characterType) is { } mission
            && IsDone(mission, hero))
        {
            foreach (var (item, count) in mission.rewards) my.Give(item, count, comment: Mission);
            my.Heroes.UpdateClearedMission(hero.CharacterUID, mission.ID);
        }
    }

    static bool IsDone(QuestInfo mission, DB_Character hero) =>
        mission.subQuest?.FirstOrDefault() is { } goal
        && hero.lstWorldClear.Exists(c =>
            c.DungeonType == nameof(DungeonType.WORLD) && c.WorldID == goal.Param0 && c.BestClearStage >= goal.Param1);
}
