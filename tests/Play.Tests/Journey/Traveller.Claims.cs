/*
 * Collects rewards by turning each kind into a condition and an errand for Follow, which repeats
 * the errand while the condition holds and returns the count. The conditions are mostly red dots
 * or lit buttons that can be read from the lobby, so a window is opened only when something waits
 * in it. Windows with many rewards share ClaimRows and ClaimSlots, which empty them in one visit.
 * ClaimAll runs the errands in turn and drops their counts.
 */
using static Velmora.Screens.UIComponent_TimeBox;

namespace Velmora.Play.Tests;

// What he is owed. Each errand returns how often it was worth the way.
sealed partial class Traveller
{
    public void ClaimAll()
    {
        ReadMail();
        GetStamp();
        TakeIdleReward();
        DeliverLetters();
        ClaimPass();
        ClaimBingo();
        ClaimRankRewards();
        TakeShopGifts();
        ClaimAchievements();
        ClaimTasks();
    }

    public int ReadMail() => Follow("PostBox", () =>
    {
        var box = Open<UIPopup_PostBox>("UI_LOBBY_MAIL");
        // Takes the first letter of the list. Follow comes back for the next one as long as the
        // dot is lit.
        Tap(box.grid.Object.GetBelow<UIComponent_PostGrid>()!.btnThis);
        Tap(Opened<UIPopup_PostBoxDetail>().claim);
    });

    public int GetStamp() => Follow(() => BattlePage.attendanceReddot.Active, () =>
    {
        Open<UIPopup_Attendance>("UI_LOBBY_ATTENDANCE");
        // Nothing is tapped in the window: opening it gives the stamp, and this line expects the
        // message about it.
        Opened<UIMessageBox>();
    });

    public int TakeIdleReward()
    {
        var chest = Scenes.Find<UIComponent_TimeReward>()!;
        return Follow(() => chest.icon_Reddot.Active, () => Accept(chest.btnReqReward));
    }

    public int DeliverLetters()
    {
        // The search includes inactive objects because the button must be found even while it is
        // hidden, so that the condition can read its state.
        var button = BattlePage.Object.GetBelow<UIComponent_DailyMission>(inactiveToo: true)!.btnReward;
        return Follow(() => button.IsOn, () => Accept(button));
    }

    public int ClaimTasks() => Follow("DailyQuest", () =>
    {
        var day = Open<UIPopup_DailyQuest>("UI_LOBBY_QUESTS");
        // Rows go first, so that a slot which they make claimable is taken in the same visit.
        ClaimRows(day);
        ClaimSlots(day);
    });

    public int ClaimAchievements() =>
        Follow("EnableClearAchieve", () => ClaimRows(Open<UIPopup_Achieve>("UI_LOBBY_AWARDS")));

    public int ClaimPass() => Follow(() => BattlePage.battlePassRewardMark.Active, () =>
    {
        var pass = Open<UIPopup_BattlePass>("Pass");
        Wait(1);      // the list glides to what waits
        ClaimSlots(pass);
    });

    /// <summary>
    /// Searches the window afresh after each claim, because a claim may change its rows. It ends
    /// only once no row has a lit button, so a claim must put its button out.
    /// </summary>
    void ClaimRows(UIBase window)
    {
        while (window.Object.GetAllBelow<ClaimRow>().Find(row => row.btnReward.IsOn) is { } row) Accept(row.btnReward);
    }

    void ClaimSlots(UIBase window)
    {
        while (window.Object.GetAllBelow<RewardSlot>().Find(IsClaimable) is { } reward) Accept(reward.slot);

        static bool IsClaimable(RewardSlot reward) => reward.Shown == RewardSlot.State.Claimable;
    }

    /// <summary>Claims the bingo board. He takes its short breaks, and leaves its errands to chance.</summary>
    public int ClaimBingo() => Follow(() => BattlePage.btnBingo.IsOn && (HasBreakLeft || HasBingoReward), () =>
    {
        var board = Open<UIPopup_Event_Bingo>("btnBingo");
        while (board.listBingoUICells.Find(cell => IsOpenBreak(cell.data)) is { } plate)
        {
            Tap(plate);
            Tap(board.detailView.btnGo);
            Until(() => plate.IsClaimable);
        }
        while (board.listBingoUICells.Find(cell => cell.IsClaimable) is { } done) Accept(done);
    });

    static bool HasBreakLeft => My.achieveData.listEventBingo.Exists(IsOpenBreak);

    /// <summary>
    /// The aggro dot counts among the paths but is no reward. With it lit, a count of 1 means
    /// nothing to claim and 2 means one reward; without it, 1 is enough.
    /// </summary>
    static bool HasBingoReward =>
        GuidePathManager.Instance.FindPathCount("EventDailyBingo") > (HasDot("EventDailyBingo/Aggro") ? 1 : 0);

    static bool IsOpenBreak(DB_EventBingoCell cell) =>
        cell.eMissionType == BingoEventInfoManager.EBingoMissionType.Ads && !cell.IsComplete();

    // ---- the rank game ----

    static bool HasName => !string.IsNullOrEmpty(My.dbAccount.NickName);

    /// <summary>
    /// Claims the ladder, boxes that have woken up, and the free one, but not before a guide has led him there.
    /// </summary>
    public int ClaimRankRewards() => Follow(() => HasName && HasDot("RankGame"), () =>
    {
        var season = Open<UIPopup_RankScoreQuest>("rankGamePlay");
        var beds = season.compTimeBox.listBoxSlot;
        Wait(1);      // the ladder glides to his points
        ClaimSlots(season);
        while (beds.Find(bed => bed.currentState == BoxState.eComplete) is { } awake) Accept(awake);
        // Has its own check, because the RankGame dot that brought him here may be lit for the
        // ladder or a box alone.
        if (HasDot("RankGame/FreeBox")) Accept(Find("btnReward")!);
    });

    public void PlayRankGame()
    {
        Open<UIPopup_RankScoreQuest>("rankGamePlay");
        // Must be set before SetOut, since the question may come between the press and the run.
        // PlayRun then sets its own presses and clears them at the end.
        Presses = ["btnYes"];      // all beds may be taken
        SetOut("btnPlay");
    }
}
