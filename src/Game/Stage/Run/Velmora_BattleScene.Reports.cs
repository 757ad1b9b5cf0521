using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

// What the server is told of a stage and of the run's end, and the way on when it does not answer.
public sealed partial class Velmora_BattleScene
{
    bool isEndReported;

    /// <summary>The run as it was when its won stage was reported; none before.</summary>
    StagePlayData? reportedRun;
    bool isReportPending;

    /// <summary>How many abilities of the next stage the server knows already.</summary>
    int reportedBargains;

    /// <summary>The player is on his way out. The run's data can't tell: a reconnect may find the run ended.</summary>
    bool IsLeft { get => field || IsDestroyed; set; }

    // ---- a won stage ----

    void ReportStage()
    {
        var stats = myUnit!.statManager;
        Velmora_Analytics.BigDamage(PlayData, stats.hp, stats.MaxHP);
        StoreHealthAndMana();
        SendStage(PlayData);
    }

    void StoreHealthAndMana()
    {
        var stats = myUnit!.statManager;
        (PlayData.stageData.charHP, PlayData.stageData.charMP) = (stats.hp, stats.mp);
    }

    /// <summary>
    /// The devil is met after the report, so his bargain belongs to the next stage. The report is repeated with it,
    /// or a run that is cut off in that stage would go on without it.
    /// </summary>
    void ReportNewBargain()
    {
        int taken = PlayData.stageData.newAbility.Count;
        if (isReportPending || reportedRun is null || taken <= reportedBargains) return;
        reportedBargains = taken;
        reportedRun.KeepAbilitiesOf(PlayData);
        SendStage(reportedRun);
    }

    void SendStage(StagePlayData sent)
    {
        (reportedRun, isReportPending) = (sent, true);
        ClientSession.Instance.Send_NEXT_STAGE_REQ(
            sent, answer => OnNextStage(sent, (ChangeACK)answer), onFail: () => OfferRetry(() => SendStage(sent)));
    }

    void OnNextStage(StagePlayData sent, ChangeACK answer)
    {
        if (IsLeft) return;
        isReportPending = false;
        Game.data.MergeAssetChange(answer.changes);
        PlayData.KeepAbilitiesOf(sent);
        Velmora_StageSelect.LoadCurrentStage();
    }

    // ---- the end of the run ----

    /// <summary>Reports the end of the run, once, and shows its result.</summary>
    public void AccountAssetUpdate(EGameEndReason endType)
    {
        if (isEndReported) return;
        isEndReported = true;

        var run = PlayData;
        if (endType == EGameEndReason.Win) NoteWin(run);
        Velmora_Analytics.EndGameResult(endType, run);
        SendEnd(ResultBeforeRewards(run, endType));
    }

    static void NoteWin(StagePlayData run)
    {
        var best = Game.data.GetBestCleardWorld(run.DungeonType, run.difficulty);
        bool isNewWorld = best == EWorld.eEnd || best < run.world;
        if (isNewWorld && run.DungeonType == DungeonType.WORLD) LobbyScene.lastPlayData = run;
        Velmora_Analytics.WorldDungeonStamp(run);
    }

    /// <summary>Taken before the request: after a reconnect the account may hold the rewards already.</summary>
    static RunResult ResultBeforeRewards(StagePlayData run, EGameEndReason endType)
    {
        var hero = Game.currentChar;
        int best = hero.GetClearedStageNo(run.DungeonType, run.difficulty, run.world, run.startData.chapterNo);
        UIPopup_BattleResult_RankGame.oldAccountRankGameData = Game.data.account.rankGameData.rankgame;
        return new()
        {
            endReason = endType,
            playData = run,
            assetChanges = new(),
            showNewRecord = best < run.stage,
            oldAccountExp = Game.data.account.dbAccount.AccountExp,
            oldCharExp = hero.CharacterExp,
        };
    }

    void SendEnd(RunResult result) => ClientSession.Instance.Send_END_GAME_REQ(
        result.playData, result.endReason,
        answer => OnEndGame(result, (END_GAME_ACK)answer), onFail: () => OfferRetry(() => SendEnd(result)));

    void OnEndGame(RunResult result, END_GAME_ACK answer)
    {
        var run = result.playData;
        run.historyData = answer.history;
        UIPopup_BattleResult_RankGame.resultRankData = answer.rank;
        Game.data.UpdatePlayData(new());
        Game.data.MergeAssetChange(answer.changes);
        GoogleAchievements.Instance.OnAccountExpChange(result.oldAccountExp, Game.data.account.dbAccount.AccountExp);

        // This also closes whatever covers the HUD.
        UISystem.Instance.Show("Velmora_HUD");
        hud.ShowReward(result with
        {
            charUID = answer.uidChar,
            assetChanges = answer.changes,
            rank = answer.rank,
            newHeroType = answer.newHeroType,
        });
        Velmora_Analytics.LevelEnd(run.DungeonType, run.difficulty, run.world);
    }

    // ---- without an answer ----

    void OfferRetry(Action sendAgain)
    {
        if (!IsLeft) Run(AskToRetry(sendAgain));
    }

    /// <summary>Asks once the player has read the session's error. The game stands still meanwhile.</summary>
    IEnumerator<Wait?> AskToRetry(Action sendAgain)
    {
        var timeStop = Object.Add<GameTimeStop>();
        while (MessageBoxes.IsAnyOpen) yield return null;

        // Only "No" gives up: the back key tries again, like "Yes".
        MessageBoxes.Ask(new("UI_ReportFailed"), Retry, onNo: Leave, onDismissed: Retry);

        void Retry()
        {
            if (IsLeft) return;
            timeStop.Destroy();
            sendAgain();
        }
    }

    void Leave()
    {
        IsLeft = true;
        Velmora_SceneManager.InterruptRun();
    }
}
