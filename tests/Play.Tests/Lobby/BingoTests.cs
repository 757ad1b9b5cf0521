/*
 * Plays the daily bingo board from opening it to the payout of a finished line, and checks the
 * popup, the dot and the owned items against each other. One Runner presses the controls and moves
 * the clock. Popup, Detail and Cells look the window up at each use, so they follow a board that
 * was opened anew. Detail shows the cell selected last, so the helpers select a cell before they
 * use its buttons, and a reward needed later is read before the run or the midnight.
 */
using static Velmora.Data.BingoEventInfoManager;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>The bingo board by pointer, against the real server. Boards are dealt at random: any must do.</summary>
public sealed class BingoTests : IDisposable
{
    readonly Runner player = new();

    public BingoTests()
    {
        player.SkipGuide();
        player.PassMidnight();      // a whole day lies ahead
        player.OpenAll();
        // The reset comes after the jump over midnight and is awaited, so a test starts with the
        // new day's board and not in the middle of the exchange.
        ClientSession.Instance.RESET_DAILY_DATA_IF_NEED();
        player.UntilAnswered();
    }

    public void Dispose() => player.Dispose();

    static UIPopup_Event_Bingo Popup => Scenes.Find<UIPopup_Event_Bingo>()!;
    static UIComponent_Bingo_CellDetail Detail => Popup.detailView;
    static List<UIComponent_Bingo_Cell> Cells => Popup.listBingoUICells;
    static bool HasDot => GuidePathManager.Instance.FindPath("EventDailyBingo");

    [Fact]
    public void Two_breaks_and_a_run_finish_a_line_and_each_pays_once_what_it_showed()
    {
        Assert.True(HasDot);
        OpenBoard();
        Assert.False(HasDot);

        int line = DealUntilBothBreaksLieOnOneLine();
        // The gift at this index names the line. Its mission cells are kept and gift cells
        // dropped, which leaves the two breaks and one errand that Single below relies on.
        var plates = Cells.FindAll(cell => Cells[line].HasOnItsLine(cell.data) && !cell.data.IsLine());
        foreach (var plate in plates.Where(IsBreak))
        {
            TakeBreak(plate);
            Claim(Detail.btnReward, Detail.item);
            Assert.True(plate.RewardComplete.IsActive);
        }
        Assert.False(HasDot);

        var errand = plates.Single(plate => !IsBreak(plate));
        // The index is kept instead of the cell, because the board is opened again after the run
        // and Cells then reads from the popup of that moment.
        int place = Cells.IndexOf(errand);
        var promised = RunErrand(errand);
        Assert.True(HasDot);
        OpenBoard();
        // A finished errand does not yet complete the line: its own reward must be claimed first,
        // as the breaks' were.
        Assert.False(Cells[line].IsClaimable);
        Claim(Cells[place], promised);
        player.Until(() => Cells[line].fxLineComplete.IsActive);
        Assert.True(Popup.fxBingo.IsActive);
        Claim(Cells[line], Cells[line].item.slot);
        Assert.Equal(RewardSlot.State.Taken, Cells[line].item.Shown);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_open_board_follows_changes_and_midnight_and_what_was_left_on_it_comes_by_post()
    {
        OpenBoard();
        var errands = Cells.FindAll(cell => cell.mission.charImg.IsOn);
        var waited = errands[0];
        var hurried = errands[1];
        Change(waited);
        Change(hurried);
        // This acts on the hurried cell, which was selected last. The other one is left to its
        // countdown.
        player.Press(Detail.btnChangeNow);
        player.Until(() => Detail.btnGo.IsOn);
        Assert.False(waited.mission.charImg.IsOn);
        player.PassTime(TimeSpan.FromMinutes(MISSION_CHANGE_MIN));
        player.Until(() => waited.mission.charImg.IsOn);      // though it is not selected, and shows no countdown

        var teacup = Cells.Find(IsBreak)!;
        TakeBreak(teacup);
        // Noted before midnight, since the letter must carry the same item and count after the
        // board has changed.
        var left = Detail.item.data!.itemData!;
        player.PassMidnight();
        player.Until(() => !teacup.RewardEnable.IsActive);
        var letter = Assert.Single(Game.data.account.postBox.accountPosts, post => post.GetTitle().Contains("behind"));
        Assert.Equal(left.ItemID, letter.ItemID);
        Assert.Equal(left.ItemCount, letter.ItemCount);
        Assert.False(HasDot);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void A_locked_gift_tells_what_it_is_and_a_refusal_leaves_the_board_working()
    {
        OpenBoard();
        player.Press(Cells[^1].item);
        player.Until(() => Scenes.Find<UITooltip_Item>() is not null);
        player.Press(Key.Escape);

        var teacup = Cells.Find(IsBreak)!;
        // Only the client's count is changed, so it lets the press through and the server refuses
        // it.
        teacup.data.EventCount = 1;      // the server knows better
        player.Press(teacup);
        player.ReadBox();
        player.Press("btnOK");

        // Puts the client's count back in step with the server, so that the same cell can be taken
        // and claimed in the usual way.
        teacup.data.EventCount = 0;
        TakeBreak(teacup);
        Claim(teacup, Detail.item);
    }

    static bool IsBreak(UIComponent_Bingo_Cell cell) => cell.data.eMissionType == EBingoMissionType.Ads;

    /// <returns>The place of that line's gift.</returns>
    int DealUntilBothBreaksLieOnOneLine()
    {
        while (true)
        {
            // A gift fits when its line holds both breaks. FindIndex gives -1 when none does, and
            // a new board is dealt.
            int line = Cells.FindIndex(gift => Cells.Where(IsBreak).All(cell => gift.HasOnItsLine(cell.data)));
            if (line >= 0) return line;
            player.Cheat("Reset_Bingo");
            player.Wait(0.1f);
        }
    }

    /// <summary>Plays the errand of a cell, from the board through the run and back into the lobby.</summary>
    /// <returns>The reward that the board promised.</returns>
    DB_Item RunErrand(UIComponent_Bingo_Cell plate)
    {
        Select(plate);
        var errand = plate.data;
        // Read while the board is open, because the caller claims this reward only after the run.
        var promised = Detail.item.data!.itemData!;
        player.DoubleClick(Detail.btnGo);
        // Half a second gives a wrongly accepted second click time to show itself as a run or a
        // request before the two checks.
        player.Wait(0.5f);
        Assert.True(player.IsInLobby, "The second click has started a run");
        Assert.False(ClientSession.IsWaiting, "The second click has asked for a run");
        player.Press("Start");
        player.UntilNextStage();
        Assert.Equal(errand.WorldID, Run.worldID);
        Assert.Equal(errand.HeroType, Game.currentChar.HeroType);
        player.WinRun();
        player.LeaveResult();
        player.Until(() => player.IsInLobby && !ClientSession.IsWaiting);
        player.SkipGuide();
        return promised;
    }

    /// <summary>Changes a mission by a double click, whose second half must not begin a break.</summary>
    void Change(UIComponent_Bingo_Cell plate)
    {
        Select(plate);
        player.DoubleClick(Detail.btnChange);
        player.Until(() => Detail.btnChangeNow.IsOn);
        // A request from the second click would be under way by now, so the check after this pause
        // can notice it.
        player.Wait(0.3f);
        Assert.False(ClientSession.IsWaiting);
    }

    void OpenBoard()
    {
        player.Press("btnBingo");
        // A missing popup gives null, which does not equal 16, so the wait goes on until the
        // window exists and all its cells are there.
        player.Until(() => Scenes.Find<UIPopup_Event_Bingo>()?.listBingoUICells.Count == 16);
    }

    void Select(UIComponent_Bingo_Cell cell)
    {
        player.Press(cell);
        Assert.True(cell.Selected.IsActive);
        Assert.Equal(cell.data, Detail.data);
    }

    void TakeBreak(UIComponent_Bingo_Cell plate)
    {
        // The cell stays selected afterwards, so callers can read its reward from Detail.item.
        Select(plate);
        player.Press(Detail.btnGo);
        player.Until(() => plate.RewardEnable.IsActive);
    }

    void Claim(UiComponent target, UIComponent_ItemSlot shown) => Claim(target, shown.data!.itemData!);

    /// <summary>Claims a reward by a double click, which must pay once, and closes its box with the back key.</summary>
    void Claim(UiComponent target, DB_Item shown)
    {
        long before = Owned(shown.ItemID);
        player.DoubleClick(target);
        player.Until(() => Scenes.Find<UIMessageBox_ItemSlotGrid_YesNo>() is not null);
        // Leaves time for a second payment to arrive. With 100 owned and 20 shown, the end must be
        // 120; a double payment would give 140.
        player.Wait(0.5f);
        player.Press(Key.Escape);
        player.Until(() => !MessageBoxes.IsAnyOpen);
        Assert.Equal(before + shown.ItemCount, Owned(shown.ItemID));
    }
}
