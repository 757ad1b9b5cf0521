namespace Velmora.Server;

/// <summary>How a run ends, whoever ends it.</summary>
static class RunEnd
{
    public static void End(RequestScope my, END_GAME_REQ ask, END_GAME_ACK answer)
    {
        var (run, sent) = (my.Run, ask.stagePlayData);
        if (!run.IsValid())
        {
            // The run has ended already: the client asks again because the first answer was lost.
            EndedRuns.Repeat(my, sent, answer);
            return;
        }
        Refusal.Unless(sent.startData.StartTime == run.startData.StartTime, No.Gone);
        Refusal.Unless(sent.stage == run.stage || sent.stage == run.stage - 1);
        bool isWon = ask.endReason == EGameEndReason.Win;
        Refusal.Unless(!isWon || (sent.stage == run.stage && RunStages.IsLastStage(run)));

        // One stage behind, it has been accepted already on the way to the next.
        if (sent.stage == run.stage) RunStages.Accept(my, sent);
        (answer.history, answer.uidChar, answer.lastPlayWorld) = (run.historyData, run.uidChar, (int)run.world);
        bool hasBossEquipment = Close(my, run, isWon, answer);
        EndedRuns.Save(my, run, answer, hasCard: hasBossEquipment && !run.bossInfiniteBattle);
    }

    /// <summary>The player gives up a run that he has not gone on with.</summary>
    public static void Delete(RequestScope my, DELETE_GAME_PLAYDATA_REQ ask, DELETE_GAME_PLAYDATA_ACK answer) => Abandon(my);

    /// <summary>What finished stages have brought is never lost.</summary>
    public static void Abandon(RequestScope my)
    {
        if (my.Run.IsValid()) Close(my, my.Run, false, new());
    }

    /// <returns>Equipment of a boss was among what it brought.</returns>
    static bool Close(RequestScope my, StagePlayData run, bool isWon, END_GAME_ACK answer)
    {
        bool hasBossEquipment = RunRewards.Give(my, run);
        if (run.DungeonType == DungeonType.RANKGAME) answer.rank = RankGame.Settle(my, run, isWon);
        else RunProgress.Note(my, run, isWon, answer);
        if (isWon) my.Goals.UpdateAchieve(AchieveInfo.AchieveActionType.eDungeonClear, 1);
        my.Store.UpdateAccount(my.Account);
        my.Keep(null);
        return hasBossEquipment;
    }
}
