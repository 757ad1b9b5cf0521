/*
 * Checks the battle pass, the daily check-in and the post box against the real server, mostly by
 * moving the clock or changing the server's store and then looking at the open window. The
 * constructor brings each test to the same noon in June, and later dates are reckoned from there.
 * Enter opens a window by its door and Settled waits until it is ready for input. Store changes
 * rows on the server and refreshes only the pass, so other client data stays as it was until a
 * test asks for it. Several tests end by comparing the account with a fresh sign-in.
 */
using static Velmora.Data.BattlePassInfoManager;

namespace Velmora.Play.Tests;

/// <summary>The battle pass, the check-in and the post box, by pointer against the real server.</summary>
public sealed class ComebackTests : IDisposable
{
    readonly Runner player = new();

    public ComebackTests()
    {
        player.SkipGuide();

        // Noon in the middle of a month without letters to everybody. The welcome letters have expired by then.
        player.SkipTo(new DateTime(player.Now.Year + 2, 6, 15, 12, 0, 0, DateTimeKind.Utc));
        // Signing in again after the jump, and waiting for the answer, lets the tests start from
        // an account of the new date.
        ClientSession.Instance.Send_LOGIN_REQ(ClientSession.Instance.LoginID!);
        player.UntilAnswered();
    }

    public void Dispose() => player.Dispose();

    static Velmora_LobbyBattle Page => Scenes.FindAll<Velmora_LobbyBattle>().Single();

    [Fact]
    public void The_pass_pays_each_track_in_order_and_follows_the_month_into_a_new_season()
    {
        var window = Enter<UIPopup_BattlePass>("UI_SEASON");
        // Level 1 uses up 120 of the 150 kills, which leaves 30 of the 160 that level 2 asks for.
        SetKills(150);
        Assert.Equal("Lv. 2", window.text_Level.Content);
        Assert.Equal("30 / 160", window.text_Kills.Content);
        Assert.Equal(30 / 160f, window.sliderKillCount.Value);
        // Level 2 is reached too, but a track offers just its next unpaid reward, so level 1
        // stands alone here.
        Assert.Equal([(1, BPRewardType.Free)], Claimable(window));

        player.Press(Cell(window, 2, BPRewardType.Free).reward);      // reached, but the first one comes before it
        Assert.Equal("UI_BATTLEPASS_REWARD_LOCK".FromTable(), Dismiss());
        Claim(Cell(window, 1, BPRewardType.Free), cell => cell.reward);
        player.Press(Cell(window, 1, BPRewardType.Free).reward);
        Assert.Equal("UI_BATTLEPASS_REWARD_RECEIVED".FromTable(), Dismiss());
        // This claim goes through the row's button and the one before through the reward itself:
        // both ways must pay.
        Claim(Cell(window, 2, BPRewardType.Free), cell => cell.btnReward);
        Assert.Empty(Claimable(window));
        player.Press("noTicket");
        Assert.Contains("Lantern Pass", Dismiss());

        // The dot on its door goes out, and comes back with the ticket.
        player.Leave(window);
        Assert.False(Page.battlePassRewardMark.Active);
        player.Give(CASH_REWARD_TICKET_ID, 1);
        Assert.True(Page.battlePassRewardMark.Active);
        window = Enter<UIPopup_BattlePass>("UI_SEASON");
        Claim(Cell(window, 1, BPRewardType.Cash), cell => cell.reward);
        // The tracks advance separately. Cash has moved on to level 2, special still waits at
        // level 1, and free has nothing left among the reached levels.
        Assert.Equal([(1, BPRewardType.Special), (2, BPRewardType.Cash)], Claimable(window));

        // Far down the list, it glides to the last reward that waits.
        SetKills(20_000);
        // With 24 as the last free reward paid, 25 is next in order. Store's closing wait gives
        // the list time to glide there, and the claim needs that row in sight.
        Store("update GdBattlePassClear set LastFreeID = 24");
        Assert.Equal("UI_BATTLEPASS_CLEAR".FromTable(), window.text_QuestInfo.Content);
        Claim(Cell(window, 25, BPRewardType.Free), cell => cell.reward);
        player.AssertAccountEqualsFreshSignIn();

        // A glide gives way to the player's own scrolling.
        window.rows.GlideToRow(0);
        player.Wait(0.1f);
        // Set in the middle of the glide. If the glide went on, the position would have left 0.1 a
        // second later.
        window.rows.view!.VerticalPosition = 0.1f;
        player.Wait(1);
        Assert.Equal(0.1f, window.rows.view.VerticalPosition, 0.001f);

        var pass = Runner.Game.data.account.battlePass;
        // The number is copied now, because the pass object takes on the new season later in the
        // test.
        long season = pass.dbBattlePass.SeasonNumber;
        // Half an hour past the end the window still shows the old season with no time left. One
        // more hour brings the change.
        player.SkipTo(pass.curSeasonEndTime.AddMinutes(30));
        Assert.Equal($"Season {season}", window.text_Season.Content);
        Assert.EndsWith(" 0s", window.text_RemainTime.text!.Content);
        player.PassTime(TimeSpan.FromHours(1));
        player.Wait(1.5f);
        Assert.Equal($"Season {season + 1}", window.text_Season.Content);
        Assert.Equal("Lv. 1", window.text_Level.Content);
        Assert.Equal([(1, BPRewardType.Free)], Claimable(window));
        // The ticket given above belonged to the old season, so the new one starts without it.
        Assert.True(window.noTicket.Active);
    }

    [Fact]
    public void The_rank_game_also_follows_the_month_when_the_open_pass_has_done_so_first()
    {
        var month = new DateTime(player.Now.Year, 7, 1, 0, 0, 0, DateTimeKind.Utc);
        player.SkipTo(month.AddHours(-1));
        Enter<UIPopup_BattlePass>("UI_SEASON");
        // The clocks stand exactly on the turn of the month while the open pass gets its time to
        // react. Two seconds later the rank game must still notice the new month by itself.
        player.SetClocks(month);
        player.Wait(1.5f);
        player.SkipTo(month.AddSeconds(2));
        player.Until(() => ClientSession.Instance.IsAtRest);
        // The last two digits of the season are its month, so July must end in 07.
        Assert.Equal(7, Runner.Game.rankData.monthRankSeason % 100);
    }

    [Fact]
    public void When_a_clock_that_was_ahead_is_set_right_the_open_pass_goes_back_to_its_season()
    {
        var right = new DateTime(player.Now.Year, 6, 30, 20, 0, 0, DateTimeKind.Utc);
        player.SkipTo(right);
        var window = Enter<UIPopup_BattlePass>("UI_SEASON");
        var season = window.text_Season.Content;
        // Nine hours after 20:00 on 30 June it is 05:00 on 1 July, which lies in the next season.
        player.SkipTo(right.AddHours(9));
        Assert.NotEqual(season, window.text_Season.Content);
        player.SkipTo(right);
        Assert.Equal(season, window.text_Season.Content);

        // The first reward has followed by post when the month seemed to end.
        SetKills(150);
        // 150 kills reach level 2, and level 1 is already paid by letter, so the free track goes
        // on with 2.
        Assert.Equal([(2, BPRewardType.Free)], Claimable(window));
        Claim(Cell(window, 2, BPRewardType.Free), cell => cell.reward);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_check_in_stamps_each_day_once_also_at_midnight_and_begins_a_new_sheet_after_the_last()
    {
        // Twenty-four days count as stamped, so opening the window stamps the 25th, at index 24,
        // which is the last of the sheet.
        player.Give(ItemInfoManager.ITEMID_ATTENDANCE_SUM, 24);
        Assert.True(Page.attendanceReddot.Active);
        var window = Enter<UIPopup_Attendance>("UI_LOBBY_ATTENDANCE");
        var days = window.grid.Object.GetAllBelow<UIComponent_Attendance_GridItem>();
        Receive(days[24]);
        Assert.Equal(25, Stamped());
        Assert.StartsWith("Next stamp in", window.remainTime.text!.Content);

        player.Leave(window);
        Assert.False(Page.attendanceReddot.Active);
        window = Enter<UIPopup_Attendance>("UI_LOBBY_ATTENDANCE");
        // The new window has its own cells, so the list must be fetched again before counting.
        days = window.grid.Object.GetAllBelow<UIComponent_Attendance_GridItem>();
        Assert.Equal(25, Stamped());
        // Opening the window a second time on the same day must neither stamp nor pay.
        Assert.False(MessageBoxes.IsAnyOpen);

        long gold = Runner.Owned(ItemInfoManager.ITEMID_GOLD);
        player.PassMidnight();
        // The window stayed open over midnight, so the box comes without a press, and the full
        // sheet gives way to a new one with its first day stamped.
        Receive(days[0]);
        Assert.Equal(1, Stamped());
        Assert.Equal(gold + days[0].slot.Amount, Runner.Owned(ItemInfoManager.ITEMID_GOLD));
        Assert.True(window.remainTime.IsOn);

        player.Leave(window);
        // With the window closed nothing stamps the new day, so the dot must come on instead.
        player.PassMidnight();
        Assert.True(Page.attendanceReddot.Active);
        player.AssertAccountEqualsFreshSignIn();

        // Captures the variable and not the list, so it counts in the cells of the window opened
        // last.
        int Stamped() => days.Count(day => day.slot.check!.Active);
    }

    [Fact]
    public void A_day_that_begins_under_the_box_of_the_last_one_is_stamped_when_the_box_closes()
    {
        var window = Enter<UIPopup_Attendance>("UI_LOBBY_ATTENDANCE");
        var gift = Settled<UIMessageBox_ItemSlotGrid_YesNo>();
        player.PassMidnight();
        player.Leave(gift);
        // Closing the first box lets the second day's box appear, and Settled waits for that one.
        // Two stamps and no third box must be the result.
        player.Leave(Settled<UIMessageBox_ItemSlotGrid_YesNo>());
        Assert.False(MessageBoxes.IsAnyOpen);
        var days = window.grid.Object.GetAllBelow<UIComponent_Attendance_GridItem>();
        Assert.Equal(2, days.Count(day => day.slot.check!.Active));
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void A_letter_pays_once_stays_after_a_refusal_and_leaves_the_open_box_when_it_expires()
    {
        ReceiveLettersWith((21302, 2), (10001, 0), (0, 0));
        var box = Enter<UIPopup_PostBox>("UI_LOBBY_MAIL");
        // The third letter has item 0 and so encloses nothing: its slot stays hidden.
        Assert.Equal([true, true, false], Rows().Select(row => row.slot.IsOn));

        player.Press(Rows()[0]);
        var letter = Settled<UIPopup_PostBoxDetail>();
        // The row shows the first line of the message, the opened letter both.
        Assert.Equal("One", Rows()[0].content.Content);
        Assert.Equal("One\nTwo", letter.content.Content);
        var shown = letter.slot.data!.itemData!;
        player.DoubleClick(letter.claim);
        player.Until(() => letter.IsDestroyed);
        var paid = Assert.Single(Runner.Game.data.inventory.items, item => item.ItemID == shown.ItemID);
        Assert.Equal(EItemGrade.eRare, shown.ItemGrade);
        // The grade is checked on the letter and on the item in the bag, so it must survive the
        // payment.
        Assert.Equal(EItemGrade.eRare, paid.ItemGrade);
        Assert.Equal(2, Rows().Count);
        Assert.False(MessageBoxes.IsAnyOpen);

        // Enter opens the next letter, and once that is open the same key claims it.
        player.Press(Key.Enter);
        letter = Settled<UIPopup_PostBoxDetail>();
        // The client does not learn of this change, so it still sends the claim. The refusal must
        // leave the letter open and its button usable.
        Store("update GdPost set PostState = 1 where ItemID = 10001");
        player.Press(Key.Enter);
        Dismiss();
        Assert.True(letter.claim.Interactable);
        Assert.False(letter.nowClose);

        // The letters were given one day from their making, and a minute of that has passed
        // already, so this carries them beyond their end.
        player.PassTime(TimeSpan.FromDays(1));
        player.Until(() => letter.IsDestroyed);
        Assert.Empty(Rows());
        Assert.True(box.noMail.Active);
        Assert.DoesNotContain(GuidePathManager.Instance.activeGuides, path => path.StartsWith("PostBox"));

        List<UIComponent_PostGrid> Rows() => box.grid.Object.GetAllBelow<UIComponent_PostGrid>();
    }

    [Fact]
    public void A_time_box_by_post_tells_where_it_sleeps_or_that_all_beds_are_taken()
    {
        const long Box = 29014;
        ReceiveLettersWith((Box, 0), (Box, 0));
        // Two boxes are owned before the letters are claimed. The first letter fills the third
        // bed, and the second finds none free and must stay in the post box.
        player.Give(Box, 2);
        var post = Enter<UIPopup_PostBox>("UI_LOBBY_MAIL");
        Claim();
        player.Until(() => Scenes.Find<UIScene_GachaRewards>() is not null);
        Assert.EndsWith("You find its bed under Rank.", Scenes.Find<UIScene_GachaRewards>()!.singleDisplayDesc.Content);
        player.CloseReveal();

        Claim();
        Assert.StartsWith("All three beds are taken.", Dismiss());
        player.Leave(Settled<UIPopup_PostBoxDetail>());
        Assert.Single(post.grid.Object.GetAllBelow<UIComponent_PostGrid>());

        void Claim()
        {
            // Takes the first row of the moment, which is the second letter once the first has
            // been paid.
            player.Press(post.grid.Object.GetAllBelow<UIComponent_PostGrid>()[0]);
            player.Press(Settled<UIPopup_PostBoxDetail>().claim);
        }
    }

    /// <summary>Replaces all letters by these.</summary>
    void ReceiveLettersWith(params (long Item, int Grade)[] enclosed)
    {
        Store("delete from GdPost");
        // The client's list is emptied as well, so the count awaited at the end can be reached by
        // new letters alone.
        Runner.Game.data.account.postBox.accountPosts.Clear();
        var tomorrow = player.Now.AddDays(1).ToString("yyyy-MM-dd HH:mm:ss");
        // A tuple prints as (21302, 2), which is just how SQL writes a row of values, so joining
        // the tuples gives the whole list. Every account with a pass row gets each letter. In this
        // raw string \n stays a backslash and an n, and the client must turn it into a line break.
        Store($"""
            insert into GdPost (AccountUID, PostSubject, PostMessage, SystemSendUID, ItemID, ItemCount, ItemLevel,
                                ItemGrade, PostState, ItemGradeAbility, DeltionDate)
            select AccountUID, 'Hello', 'One\nTwo', 0, column1, 1, 1, column2, 0, '', '{tomorrow}'
            from (select distinct AccountUID from GdBattlePass), (values {string.Join(", ", enclosed)})
            """);
        player.PassTime(TimeSpan.FromMinutes(1));      // letters are asked for at most twice a minute
        ClientSession.Instance.Send_POSTBOX_UPDATE_REQ();
        player.Until(() => Runner.Game.data.account.postBox.accountPosts.Count == enclosed.Length);
    }

    // ---- windows ----

    /// <param name="door">The key of a text on the battle page's button.</param>
    T Enter<T>(string door) where T : UIBase
    {
        player.Press(Door(door));
        return Settled<T>();
    }

    static Button Door(string key)
    {
        // The label's key is matched, not its shown text, so the search does not depend on the
        // language. A key given with arguments comes before the plain one.
        var label = Page.Object.GetAllBelow<LocalizedText>().First(text => (text.keyArgs?.key ?? text.key) == key);
        return label.Object.GetAbove<Button>()!;
    }

    T Settled<T>() where T : UIBase
    {
        // A window that is closing does not count, and no request may be under way. The pause
        // afterwards lets its entrance end, and the window is then looked up afresh, the last one
        // if there are several.
        player.Until(() => Scenes.FindAll<T>().Exists(window => !window.nowClose) && !ClientSession.IsWaiting);
        player.Wait(0.6f);
        return Scenes.FindAll<T>().FindLast(window => !window.nowClose)!;
    }

    /// <summary>Closes the message box, and returns its text.</summary>
    string Dismiss()
    {
        // The text must be read before the box is closed.
        string text = player.ReadBox();
        player.Leave(Settled<UIMessageBox>());
        return text;
    }

    /// <summary>Changes the server's store behind the client's back, and tells it only about the pass.</summary>
    void Store(string command)
    {
        player.ChangeStore(command);
        // The client fetches the pass again after the change. The wait after the answer gives the
        // open window time to redraw and glide.
        ClientSession.Instance.Send_BATTLEPASS_UPDATE_SEASON_REQ();
        player.UntilAnswered();
        player.Wait(1.5f);
    }

    // ---- the pass ----

    void SetKills(int kills) => Store($"update GdBattlePass set KillCount = {kills}");

    static UIComponent_BattlePass.RewardContainer Cell(UIPopup_BattlePass window, int level, BPRewardType track)
    {
        // Levels count from 1 and rows from 0, so level 25 is row 24. The row must be on display,
        // since its live cells are returned.
        var row = window.rows.RowOf(level - 1)!.Get<UIComponent_BattlePass>()!;
        return row.listContainer.Single(cell => cell.rewardType == track);
    }

    /// <summary>The rewards that can be claimed, of the rows in sight.</summary>
    static List<(long Level, BPRewardType)> Claimable(UIPopup_BattlePass window) =>
    [
        .. from row in window.Object.GetAllBelow<UIComponent_BattlePass>()
           from cell in row.listContainer
           where cell.btnReward.IsOn
           orderby row.battlePassInfo.PassID
           select (row.battlePassInfo.PassID, cell.rewardType),
    ];

    void Claim(
        UIComponent_BattlePass.RewardContainer cell, Func<UIComponent_BattlePass.RewardContainer, UiComponent> where)
    {
        // Reward and holding are noted before the click, which changes both. The double click must
        // add the shown count once, leave no box open and mark the cell as taken.
        var shown = cell.reward.slot.data!.itemData!;
        long before = Runner.Owned(shown.ItemID);
        player.DoubleClick(where(cell));
        player.CloseReveal();
        Assert.Equal(before + shown.ItemCount, Runner.Owned(shown.ItemID));
        Assert.False(MessageBoxes.IsAnyOpen);
        Assert.Equal(RewardSlot.State.Taken, cell.reward.Shown);
    }

    // ---- the check-in ----

    /// <summary>Receives the day's reward. The box shows just what the day's stamp does.</summary>
    void Receive(UIComponent_Attendance_GridItem day)
    {
        // Nothing is pressed for this box: it opens by itself when a day is stamped, so the window
        // must be open already.
        var box = Settled<UIMessageBox_ItemSlotGrid_YesNo>();
        var given = Assert.Single(box.grid.Object.GetAllBelow<UIComponent_ItemSlot>()).data!.itemData!;
        Assert.Equal(day.slot.data!.itemData!.ItemID, given.ItemID);
        Assert.Equal(day.slot.Amount, given.ItemCount);
        player.Leave(box);
    }
}
