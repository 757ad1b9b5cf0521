using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

using static Velmora.Data.BingoEventInfoManager;

/// <summary>The day's bingo board: missions on plates, a gift for each line, and the selected mission.</summary>
public sealed partial class UIPopup_Event_Bingo : UIPopup
{
    [Authored] public LayoutGroup grid = null!;
    [Authored] public UIComponent_Bingo_Cell cellTemplate = null!;
    [Authored] public RemainTimeText nextResetTime = null!;
    [Authored] public UIComponent_Bingo_CellDetail detailView = null!;

    /// <summary>The note that stands in for the detail panel when no mission is left to play.</summary>
    [Authored] public StateLooks closingNote = null!;

    enum ClosingNote { None, GiftsWait, Changing, AllTaken }

    readonly ZDataFlagChecker dcEventBingoDataChange = new(-1);
    readonly WindowRequest request = new();
    DB_EventBingoCell? seledtedCell;

    /// <summary>The cells in the order of the board: row by row, from left to right.</summary>
    public List<UIComponent_Bingo_Cell> listBingoUICells { get; } = [];

    static TotalGameData Data => GameDataManager.Instance.data;
    static AccountAchieve Goals => Data.account.achieveData;

    protected override void OnStarted()
    {
        GuidePathManager.Instance.NoteBingoSeen();
        AskForNewBoard();
    }

    /// <summary>Asks for the new day's board. Does nothing until the day has turned.</summary>
    [Bindable] void AskForNewBoard() => ClientSession.Instance.RESET_DAILY_DATA_IF_NEED();

    protected override void OnFrame()
    {
        if (!dcEventBingoDataChange.Check(Data.dfEventBingoDataChange)) return;
        _UpdateUIs();
        if (!IsShowFX) PlayCellFX();
        IsShowFX = true;
    }

    // ---- what it shows ----

    void _UpdateUIs()
    {
        if (Goals.listEventBingo.Count == 0)
        {
            Close();
            return;
        }
        _UpdateUI_ResetTime();
        _UpdateUI_BingoGrid();
        _UpdateUI_Datail();
    }

    void _UpdateUI_ResetTime()
    {
        var counter = Data.inventory.FindAutoRechargeItem(ItemInfoManager.AUTO_RECHARGE_ID_BINGO_RESET_ENABLE);
        nextResetTime.Object.Active = counter is not null;
        nextResetTime.SetNextReset(counter);
    }

    void _UpdateUI_BingoGrid()
    {
        var board = Goals.listEventBingo;
        board.Sort(_SortBingoCell);
        seledtedCell = board.Find(StaysSelected) ?? board.Find(IsToBePlayed);
        listBingoUICells.Clear();
        grid.Rebuild(cellTemplate.Object, board, AddCell);
    }

    static int _SortBingoCell(DB_EventBingoCell a, DB_EventBingoCell b) =>
        (a.CellY, a.CellX).CompareTo((b.CellY, b.CellX));

    /// <summary>
    /// Whether the cell is still the selected one. Its place decides, since a new sign-in replaces the rows.
    /// </summary>
    bool StaysSelected(DB_EventBingoCell cell) =>
        !cell.IsTaken() && (cell.CellX, cell.CellY) == (seledtedCell?.CellX, seledtedCell?.CellY);

    static bool IsToBePlayed(DB_EventBingoCell cell) =>
        !cell.IsTaken() && !cell.IsComplete() && cell.eMissionType is EBingoMissionType.Battle or EBingoMissionType.Ads;

    void AddCell(SceneObject child, DB_EventBingoCell cell)
    {
        var widget = child.Get<UIComponent_Bingo_Cell>()!;
        widget.SetData(cell, seledtedCell, OnRewardReq);
        widget.onClick = OnCellClick;
        listBingoUICells.Add(widget);
    }

    void _UpdateUI_Datail()
    {
        detailView.Object.Active = seledtedCell is not null;
        if (seledtedCell is not null) detailView.SetData(seledtedCell, OnRewardReq);
        closingNote.Show(ChooseClosingNote());
    }

    ClosingNote ChooseClosingNote()
    {
        if (seledtedCell is not null) return ClosingNote.None;
        if (Goals.IsBingoComplete()) return ClosingNote.AllTaken;
        return listBingoUICells.Exists(cell => cell.IsClaimable) ? ClosingNote.GiftsWait : ClosingNote.Changing;
    }

    // ---- presses ----

    void OnCellClick(DB_EventBingoCell clicked)
    {
        seledtedCell = clicked;
        _UpdateUIs();
    }

    void OnRewardReq(DB_EventBingoCell data)
    {
        if (request.IsBusy) return;
        request.Send<EVENT_BINGO_CELL_REWARD_ACK>(
            (answered, failed) => ClientSession.Instance.Send_EVENT_BINGO_CELL_REWARD_REQ(data, answered, failed),
            answer => ShowObtained(answer.changes.listObtainedItem, data));
    }

    void ShowObtained(List<DB_Item> items, DB_EventBingoCell claimed)
    {
        if (items.Count > 0) Rewards.List(items, then: () => PlayLineCompleteFX(claimed));
    }
}
