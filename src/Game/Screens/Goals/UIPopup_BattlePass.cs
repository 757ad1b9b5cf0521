using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The month's pass: how far the season's kills have come, and a row of rewards for each level.</summary>
public sealed class UIPopup_BattlePass : UIScene
{
    [Authored] public Button close = null!;

    /// <summary>The list of levels. Its rows are <see cref="UIComponent_BattlePass"/>.</summary>
    [Authored] public RowList rows = null!;

    [Authored] public Text text_Season = null!, text_Level = null!;
    [Authored] public RemainTimeText text_RemainTime = null!;

    /// <summary>How many kills the next level takes, and how many of them are made.</summary>
    [Authored] public Text text_QuestInfo = null!, text_Kills = null!;
    [Authored] public Bar sliderKillCount = null!;

    /// <summary>The padlock on the paid track, which is shown while the player has no pass.</summary>
    [Authored] public SceneObject noTicket = null!;

    readonly ZDataFlagChecker dcBattlePass = new(-1), dcInventory = new(-1);
    bool sendUpdateSeasonPacket;

    static TotalGameData Data => GameDataManager.Instance.data;
    static AccountBattlePass Pass => Data.account.battlePass;
    static long Season => Pass.dbBattlePass.SeasonNumber;
    static BattlePassInfoManager Table => GameInfoManager.Instance.battlePass;
    static List<BattlePassInfo> Levels => Table.GetBattlePassInfos(Season) ?? [];

    protected override void OnStarted()
    {
        _BuildGrid();
        rows.GlideToRow(Levels.FindLastIndex(Data.HasReached));      // unless a reward waits at another level
        Run(_UpdateSeaonNumber());
    }

    protected override void OnFrame()
    {
        if (dcInventory.Check(Data.inventory.dfItem) | dcBattlePass.Check(Data.dfBattlePass)) _UpdateUI();
    }

    // ---- what it shows ----

    void _BuildGrid()
    {
        var levels = Levels;
        rows.SetRows(levels.Count, (row, index) => row.Get<UIComponent_BattlePass>()?.SetData(levels[index]));
    }

    void _UpdateUI()
    {
        _BuildGrid();
        ShowProgress();
        _UpdateRemainTime();
        text_Season.SetKeyFormat("UI_SEASON", Season);
        noTicket.SetVisible(Data.inventory.BattlePassTicket <= 0);
        if (Levels.FindLastIndex(Data.HasRewardToClaim) is >= 0 and var index) rows.GlideToRow(index);
    }

    void ShowProgress()
    {
        long kills = Pass.dbBattlePass.KillCount;
        sliderKillCount.Value = Table.GetKillRatio(Season, kills, out long level, out long needed, out long made);
        text_Level.SetKeyFormat("레벨.숫자", level);
        text_QuestInfo.SetKeyArgs(needed != 0 ? new("UI_BATTLEPASS_KILL", needed) : new("UI_BATTLEPASS_CLEAR"));
        text_Kills.Content = needed != 0 ? $"{made:N0} / {needed:N0}" : "";
    }

    void _UpdateRemainTime() => text_RemainTime.SetData(Pass.curSeasonEndTime);

    [Bindable]
    void TellNoTicket() => UIComponent_BattlePass.TellNoTicket();

    // ---- the next season ----

    IEnumerator<Wait?> _UpdateSeaonNumber()
    {
        while (true)
        {
            _Send_UpdateSeason();
            yield return RoutineUtil.ms_wait_1_0;
        }
    }

    /// <summary>Asks for the new season, once each time the window opens: a refusal must not be repeated.</summary>
    void _Send_UpdateSeason()
    {
        if (sendUpdateSeasonPacket || Pass.CalcSeasonNumber() == Season) return;
        sendUpdateSeasonPacket = true;
        ClientSession.Instance.Send_BATTLEPASS_UPDATE_SEASON_REQ();      // the merge redraws the window
    }
}
