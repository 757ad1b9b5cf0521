using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// Tells the server that the run has ended, and shows what it pays for the run once the stage has played its end.
/// </summary>
public sealed class RunEndReport(ReportRetry retry)
{
    /// <summary>Shows the result; none before the server has answered.</summary>
    Action? showResult;

    /// <summary>The stage has played its end, so that the result may cover it.</summary>
    bool mayShow;

    public bool IsSent { get; private set; }

    static GameDataManager Game => GameDataManager.Instance;

    /// <summary>Reports the run's end. Only the first call counts, since a run has one end.</summary>
    public void Send(EGameEndReason endType)
    {
        if (IsSent) return;
        IsSent = true;

        var run = Game.data.playData;
        if (endType == EGameEndReason.Win) NoteWin(run);
        Velmora_Analytics.EndGameResult(endType, run);
        Send(ResultBeforeRewards(run, endType));
    }

    /// <summary>Shows the result now, or as soon as the server has answered.</summary>
    public void Show()
    {
        mayShow = true;
        showResult?.Invoke();
    }

    static void NoteWin(StagePlayData run)
    {
        var best = Game.data.GetBestCleardWorld(run.DungeonType, run.difficulty);
        bool isNewWorld = best == EWorld.eEnd || best < run.world;
        if (isNewWorld && run.DungeonType == DungeonType.WORLD) LobbyScene.KeepWin(run);
        Velmora_Analytics.WorldDungeonStamp(run);
    }

    /// <summary>
    /// The result as it is before the request: after a reconnect the account may hold the rewards already.
    /// </summary>
    static RunResult ResultBeforeRewards(StagePlayData run, EGameEndReason endType)
    {
        var hero = Game.currentChar;
        int best = hero.GetClearedStageNo(run.DungeonType, run.difficulty, run.world, run.startData.chapterNo);
        return new()
        {
            endReason = endType,
            playData = run,
            assetChanges = new(),
            showNewRecord = best < run.stage,
            oldAccountExp = Game.data.account.dbAccount.AccountExp,
            oldCharExp = hero.CharacterExp,
            oldAccountRankGameData = Game.data.account.rankGameData.rankgame,
        };
    }

    void Send(RunResult result)
    {
        if (result.IsWon) retry.Await(result.playData);
        ClientSession.Instance.Send_END_GAME_REQ(
            result.playData, result.endReason,
            answer => OnAnswer(result, (END_GAME_ACK)answer), onFail: () => retry.Offer(() => Send(result)));
    }

    /// <summary>The account has the rewards now. The run's data stays until the result is shown.</summary>
    void OnAnswer(RunResult result, END_GAME_ACK answer)
    {
        retry.Settle();
        showResult = () => Show(result, answer);
        if (mayShow) showResult();
    }

    static void Show(RunResult result, END_GAME_ACK answer)
    {
        var run = result.playData;
        run.historyData = answer.history;
        Game.data.UpdatePlayData(new());

        // This also closes whatever covers the HUD.
        UISystem.Instance.Show<Velmora_HUD>()!.ShowReward(result with
        {
            charUID = answer.uidChar,
            assetChanges = answer.changes,
            rank = answer.rank,
            newHeroType = answer.newHeroType,
        });
        Velmora_Analytics.LevelEnd(run.DungeonType, run.difficulty, run.world);
    }
}
