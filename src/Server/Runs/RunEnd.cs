namespace Velmora.Server;

/// <summary>Ends a run, whether won, lost or abandoned, and pays its rewards.</summary>
static class RunEnd
{
    public static void End(RequestScope my, END_GAME_REQ ask, END_GAME_ACK answer)
    {
        var run = my.Run;
        var sent = ask.stagePlayData;
        if (!run.IsValid())
        {
            // The run has ended already: the client asks again because the first answer was lost.
            EndedRuns.Repeat(my, sent, answer);
            return;
        }
        Refusal.Unless(sent.startData.StartTime == run.startData.StartTime, No.Gone);
        Refusal.Unless(sent.stage == run.stage || sent.stage == run.stage - 1);
        bool isWon = ask.endReason == EGameEndReason.Win;
        Refusal.Unless(!isWon || (sent.stage == run.stage && run.IsLastStage));

        // A report that is one stage behind was already accepted by NEXT_STAGE_REQ.
        if (sent.stage == run.stage) RunStages.Accept(my, sent, isWon);
        answer.history = run.historyData;
        answer.uidChar = run.uidChar;
        answer.lastPlayWorld = (int)run.world;
        bool hasBossEquipment = Close(my, run, isWon, answer);
        EndedRuns.Save(my, run, answer, hasCard: hasBossEquipment && !run.bossInfiniteBattle);
    }

    /// <summary>Deletes an interrupted run that the player declines to continue.</summary>
    public static void Delete(RequestScope my, DELETE_GAME_PLAYDATA_REQ ask, DELETE_GAME_PLAYDATA_ACK answer) =>
        Abandon(my);

    /// <summary>Ends the run as lost. The finished stages are still paid.</summary>
    public static void Abandon(RequestScope my)
    {
        if (my.Run.IsValid()) Close(my, my.Run, false, new());
    }

    /// <returns>Whether boss equipment was among the rewards.</returns>
    static bool Close(RequestScope my, StagePlayData run, bool isWon, END_GAME_ACK answer)
    {
        bool hasBossEquipment = RunRewards.Give(my, run);
        if (run.DungeonType == DungeonType.RANKGAME) answer.rank = RankGame.Settle(my, run, isWon);
        else RunProgress.Note(my, run, isWon, answer);
        if (isWon) my.Count(AchieveInfo.AchieveActionType.eDungeonClear, 1);
        my.Store.UpdateAccount(my.Account);
        my.Keep(null);
        return hasBossEquipment;
    }
}
