using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>
/// The run that the player has left unfinished. He is asked about it on arrival in the lobby, and again before any
/// other run begins. Without an answer it stays saved.
/// </summary>
public static class SavedRun
{
    static StagePlayData Run => GameDataManager.Instance.data.playData;

    /// <summary>Whether the saved run can be continued. A rematch can't.</summary>
    public static bool CanGoOn => Run.IsValid() && !Run.bossInfiniteBattle;

    /// <summary>
    /// Asks on arrival in the lobby whether to go on with the saved run. A new hero comes first: the last win may have
    /// brought him, and he leads back here.
    /// </summary>
    public static void Offer() => AfterLastWin(() =>
    {
        if (!Velmora_SceneManager.Instance.PresentWaitingHero()) AskToGoOn();
    });

    /// <summary>
    /// First reports a win that the server has not recorded, since whatever the player does next would leave it behind.
    /// His answers do so again: the server may have recovered since the question.
    /// </summary>
    static void AfterLastWin(Action then)
    {
        if (UnrecordedWin.Find() is { } win) win.Report(then);
        else then();
    }

    static void AskToGoOn()
    {
        if (!Run.IsValid()) return;
        if (Run.DungeonType == DungeonType.NONE) Debug.LogError("Continue Game Error.");
        else if (CanGoOn) MessageBoxes.Ask(EndingQuestion, GoOn, End);
        else End();
    }

    /// <summary>Asks about the saved run before another one begins. All that starts a new run comes here.</summary>
    /// <param name="start">Begins the new run. With that the server ends the saved one, and pays it.</param>
    public static void AskBefore(Action start)
    {
        if (CanGoOn) MessageBoxes.Ask(EndingQuestion, GoOn, onNo: () => AfterLastWin(start));
        else start();
    }

    /// <summary>
    /// Offers to go on with the saved run when a new one can't be paid.
    /// Going on costs nothing, and "No" doesn't end the saved run.
    /// </summary>
    public static void OfferInstead(Action tellPrice)
    {
        if (CanGoOn) MessageBoxes.Ask(Question, GoOn, tellPrice);
        else tellPrice();
    }

    // ---- the question ----

    static LocalizedKeyArgs EndingQuestion => new([Question, new(MeaningOfNo)]);

    /// <summary>The text that tells what "No" does. An unfinished rank game counts as lost.</summary>
    static string MeaningOfNo => Run.DungeonType == DungeonType.RANKGAME ? "이어하기 거절_Rank" : "이어하기 거절";

    static LocalizedKeyArgs Question => new("이어하기 메시지", Run.PlaceName, Run.stage);

    // ---- the answers ----

    static void GoOn() => AfterLastWin(Continue);

    /// <summary>
    /// Goes on, unless the run has ended with its last win. The request names no stage, since the server has the run.
    /// </summary>
    static void Continue()
    {
        if (!CanGoOn) return;
        ClientSession.Instance.Send_PLAY_GAME_REQ(
            bBossOnly: false, newGame: false, DungeonType.NONE, EDifficulty.eEnd, EWorld.eEnd,
            chapterNo: -1, uidChar: 0, activeSkill: 0);
    }

    static void End() => AfterLastWin(Delete);

    static void Delete()
    {
        UnrecordedWin.Forget();
        ClientSession.Instance.Send_DELETE_GAME_PLAYDATA_REQ(answer => GoalNotice.Show(answer));
    }
}
