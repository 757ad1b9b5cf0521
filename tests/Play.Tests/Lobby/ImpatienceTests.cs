/*
 * Covers impatience with the back key in two ways: leaving a window whose request is still under
 * way, and pressing the key during a break. The first test goes from window to window with Open
 * and PressAndLeave, and finally compares the account with a fresh sign-in. Its steps share one
 * account, so each must leave the lobby fit for the next.
 */
using static Velmora.Data.ItemInfoManager;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>The back key, pressed while a window waits for the server or for a short break.</summary>
public sealed class ImpatienceTests : IDisposable
{
    const long DrowsyBox = 29011, Doormat = 82;

    readonly Runner player = new();

    public ImpatienceTests() => player.SkipGuide();

    public void Dispose() => player.Dispose();

    [Fact]
    public void An_answer_that_finds_its_window_closed_still_reaches_the_account()
    {
        player.OpenAll();
        ClientSession.Instance.RESET_DAILY_DATA_IF_NEED();      // deals the bingo board
        player.Give(ITEMID_CASH, 1000);
        player.Give(DrowsyBox, 1);

        // Both names go through a window that closes early. The refusal of the first must not keep
        // the second from being accepted.
        foreach (string typed in (string[])["noodle", "Hasty"])      // the first is taken
        {
            var naming = Open<UIPopup_CreateNickName>();
            naming.nickNameField.Text = typed;
            PressAndLeave(naming.btnCreate, naming);
        }
        Assert.Equal("Hasty", Game.data.account.dbAccount.NickName);

        var friends = Open<UIPopup_Friend>();
        player.Press(friends.btnOpenSubPopup);
        // The code is derived from the neighbour's account UID, so it names an account that can
        // become the one friend expected below.
        friends.inviteCodeField.Text = PacketDef.REGISTER_NICKNAME_REQ.AccountUIDToHashKey(friends.neighbourUID);
        PressAndLeave(friends.btnSubmitInviteCode, friends);
        Assert.Single(Game.data.account.friendData.lstFriend);

        var season = Open<UIPopup_RankScoreQuest>();
        player.Press(season.compTimeBox.listBoxSlot[0]);
        PressAndLeave(season.compTimeBox.popupUI.btnOpenByCash, season);
        player.CloseReveal();
        // The season window is open again after the reveal, and has to be left before the next
        // window is shown.
        player.Leave(player.UntilOpen<UIPopup_RankScoreQuest>());
        // Exactly one box was given, so 0 shows that the opening was booked although its window
        // had gone.
        Assert.Equal(0, Owned(DrowsyBox));

        var packages = Open<UIScene_PackageShop>();
        var cards = packages.Object.GetAllBelow<UIComponent_PackageGridItem>();
        player.Press(cards.Single(card => card.shopInfo!.ID == Doormat).clickButton);
        PressAndLeave(player.UntilOpen<UIMessageBox_YesNo>().btnYes, packages);
        player.CloseReveal();

        var pass = Open<UIPopup_BattlePass>();
        PressAndLeave(pass.rows.RowOf(0)!.Get<UIComponent_BattlePass>()!.listContainer[0].reward, pass);
        player.CloseReveal();

        var bingo = Open<UIPopup_Event_Bingo>();
        PressAndLeave(bingo.detailView.btnChange, bingo);

        var post = Open<UIPopup_PostBox>();
        player.Press(post.grid.Object.GetBelow<UIComponent_PostGrid>()!);
        PressAndLeave(player.UntilOpen<UIPopup_PostBoxDetail>().claim, post);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_back_key_does_not_reach_the_window_below_a_break()
    {
        player.Give(DrowsyBox, 1);
        var season = Open<UIPopup_RankScoreQuest>();
        player.Press(season.compTimeBox.listBoxSlot[0]);
        player.Press(season.compTimeBox.popupUI.btnOpenByAds);
        player.Until(() => Scenes.Find<BreakCard>() is not null);

        // The key is pressed while the break card is up. The box popup beneath must stay active,
        // since the reveal is still to come.
        player.Press(Key.Escape);
        Assert.True(season.compTimeBox.IsActivePopup);

        player.CloseReveal();
        player.Leave(season);
    }

    T Open<T>() where T : UIBase
    {
        UISystem.Instance.Show(typeof(T).Name);
        player.UntilOpen<T>();
        player.UntilAnswered();
        player.Wait(0.5f);
        // Looks the window up again after the answers and the pause, so that the caller gets the
        // one that is open by then.
        return player.UntilOpen<T>();
    }

    /// <summary>
    /// Presses and closes within the slow spell, so that the window can go before its answer comes.
    /// IsWaiting proves that the press did send a request. Escape is repeated only until the window
    /// begins to close, as a further press could reach something else.
    /// </summary>
    void PressAndLeave(UiComponent button, UIBase window) => player.WhileServerIsSlow(() =>
    {
        player.Press(button);
        Assert.True(ClientSession.IsWaiting);
        player.Until(() =>
        {
            if (!window.nowClose) player.Press(Key.Escape);
            return window.IsDestroyed;
        });
    });
}
