namespace Velmora.Server;

/// <summary>Records the stages that a run cleared, and gives what they unlock.</summary>
static class RunProgress
{
    const string Mission = "misssion";     // the client expects this spelling

    public static void Note(RequestScope my, StagePlayData run, bool isWon, END_GAME_ACK answer)
    {
        var hero = my.HeroOfRun(run.uidChar);
        bool wasCleared = IsCleared(hero, run);

        // An endless battle repeats a cleared chapter, so it records no progress.
        if (!run.bossInfiniteBattle) RecordStages(my, run, isWon);
        if (isWon && run.DungeonType == DungeonType.WORLD)
        {
            my.BeginDay().OnClearWorldGame(hero.characterType, run.worldID);
            if (!wasCleared && IsCleared(hero, run)) answer.newHeroType = RewardFirstClear(my, hero, run.startData);
            if (IsInLastChapter(run)) my.Inventory.InsertAutoRechargeItem(run.difficulty, run.world);
        }
        RewardMissions(my, hero);
    }

    static void RecordStages(RequestScope my, StagePlayData run, bool isWon)
    {
        int clearedStage = isWon ? run.stage : run.stage - 1;
        my.Heroes.UpdateClearStageNo(
            run.uidChar, run.DungeonType, run.difficulty, run.world, run.startData.chapterNo,
            run.historyData.playTime, clearedStage);
    }

    /// <summary>Whether the hero has cleared the run's chapter at normal difficulty.</summary>
    static bool IsCleared(DB_Character hero, StagePlayData run) => hero.HasCleared(run.startData.Chapter.AtNormal);

    static bool IsInLastChapter(StagePlayData run) =>
        run.startData.Chapter == Chapter.LastOf(run.difficulty, run.world);

    /// <returns>The type of the hero that was unlocked; -1 = none.</returns>
    static int RewardFirstClear(RequestScope my, DB_Character hero, StagePlayData.StartData place)
    {
        var quests = GameInfoManager.Instance.quest;
        if (quests.FindWorldClearMission(place.eWorld, place.chapterNo, hero.characterType) is not { } mission)
            return -1;
        foreach (var (item, count) in mission.rewards) my.Give(item, count, comment: Mission);
        if (my.Heroes.FindByHeroType(mission.rewardHero) is not { IsOpen: false } friend) return -1;
        friend.IsOpen = true;
        my.Store.UpdateCharacter(friend);
        my.ServerData.NoteJoining(friend.characterType);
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
