using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The home of the rank game: this month's points on a ladder of rewards, the time boxes, and PLAY.</summary>
public sealed partial class UIPopup_RankScoreQuest : UIPopup
{
    const RankTableType Board = RankTableType.RankGame;

    [Authored] public UIComponent_CharToggle compChar = null!;
    [Authored] public Text text_Score = null!, text_CurRank = null!;
    [Authored] public RemainTimeText text_RemainTime = null!;
    [Authored] public Velmora_TimeBox compTimeBox = null!;
    [Authored] public Button btnPlay = null!;

    readonly ZDataFlagChecker dcSeason = new(-1), dcBoard = new(-1);
    readonly WindowRequest request = new();

    /// <summary>The month to which the points belong that are shown; 0 = nothing was shown or played yet.</summary>
    int shownSeason;

    static TotalGameData Data => GameDataManager.Instance.data;
    static RankDataManager Ranks => GameDataManager.Instance.rankData;
    static ClientSession Session => ClientSession.Instance;

    protected override void OnCreated()
    {
        compTimeBox.onReceiveReward = ShowSelf;
        SetData(Ranks.monthRankSeason);
    }

    /// <summary>It also comes by itself: after a game, a reveal and a new name.</summary>
    public override void OnShow() => HasteGuard.HoldOff(btnPlay);

    public void SetData(long curSeason)
    {
        compTimeBox.ClosePopup();
        compChar.SetData(GameDataManager.Instance.currentChar);
        ShowSeason(curSeason);
    }

    static void ShowSelf() =>
        UISystem.Instance.Show<UIPopup_RankScoreQuest>()?.SetData(Ranks.monthRankSeason);

    protected override void OnFrame()
    {
        if (dcSeason.Check(Data.dfRankGameChange)) ShowProgress();
        // The leaderboard's answer also tells which season it is.
        if (dcBoard.Check(Ranks.GetDataFlag(Board))) ShowSeason(Ranks.monthRankSeason);
    }

    void ShowSeason(long season)
    {
        var now = LocalDateTime.UtcNow;
        text_RemainTime.SetData(now.Date.AddDays(1 - now.Day).AddMonths(1));
        BuildLadder(GameInfoManager.Instance.quest.GetCurrentRankSeasonQuest(season) ?? []);
        ShowProgress();
        text_CurRank.SetKeyArgs(Ranks.GetMyRankData(Board) is { rank: > 0 } own
            ? new("UI_랭크모드랭킹", own.rank.ToString("N0"))
            : new("RankSeason_Unranked"));
    }

    /// <summary>Says why the points have dropped, if the month has ended while the window was open.</summary>
    void TellNewSeason(int points)
    {
        int season = Data.account.rankGameData.rankgame.RankGameSeasonNo;
        if (shownSeason > 0 && season > shownSeason) MessageBoxes.Announce(new("RankSeason_New", points));
        shownSeason = season;
    }

    /// <summary>Asks for the rank. With that the server begins the new season, and posts what was unclaimed.</summary>
    [Bindable]
    void OnSeasonEnded()
    {
        SetData(Ranks.monthRankSeason);
        Session.Send_RANK_DATA_REQ(Board, topData: false, myData: true, changeNo: -1);
        Session.Send_POSTBOX_UPDATE_REQ();
    }

    public override void OnESC()
    {
        if (compTimeBox.IsActivePopup) compTimeBox.ClosePopup();
        else Close();
    }

    // ---- the buttons ----

    [Bindable]
    void OnClickPlay()
    {
        if (Data.inventory.FindEmptySlot_TimeRewardBox()) Play();
        else MessageBoxes.Ask(new("UI_RANKMODE_BOXFULL_ALERT"), Play);
    }

    void Play() => SavedRun.AskBefore(Begin);

    void Begin()
    {
        var hero = GameDataManager.Instance.currentChar;
        int points = Data.GetRankGamePoint();      // with the start, a saved rank game may end as lost
        btnPlay.Interactable = false;
        Session.Send_PLAY_GAME_REQ(
            bBossOnly: false, newGame: true, DungeonType.RANKGAME, EDifficulty.eNormal, EWorld.eWorld2, chapterNo: 1,
            hero.CharacterUID, hero.ActiveSkillID, onRecieve: OnGameBegun, onFail: () => btnPlay.Interactable = true);

        void OnGameBegun(BaseACK answer)
        {
            pointsBeforeGame.Value = points;
            GoalNotice.Show(answer, then: () => Session.Recv_PLAY_GAME_ACK(answer));
        }
    }

    [Bindable] void OnClickRankBoard() => UISystem.Instance.Show<UIPopup_Ranking>()?.SetData(Board);

    void Claim(DB_RankGameQuest quest) => request.Send<RANK_GAME_QUEST_REWARD_ACK>(
        (ok, fail) => Session.Send_RANK_GAME_QUEST_REWARD_REQ(quest, ok, fail),
        answer => Rewards.Reveal(answer, ShowSelf));
}
