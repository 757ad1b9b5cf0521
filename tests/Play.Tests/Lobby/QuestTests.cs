/*
 * Drives the daily quest, achievement and mission windows through a Runner whose guide is already
 * skipped, and compares what they show with the account behind them. Tests open a window with Open
 * or Go, press its buttons, and read rows and balances again once Settle has let the answers
 * arrive. Claim and CloseBox assert on their own, so a reward that pays twice or brings no box
 * fails inside them. Where a test writes into the client's data under an open window, it marks
 * that data dirty so that the window follows. The reminder test opens no window and reads planned
 * notices instead.
 */
using static Velmora.Data.AchieveInfo.AchieveActionType;
using static Velmora.Data.ItemInfoManager;

namespace Velmora.Play.Tests;

/// <summary>Daily quests, achievements and missions, by pointer against the real server.</summary>
public sealed class QuestTests : IDisposable
{
    const long TenPiecesOfGear = 12, KillQuest = 2, SellQuest = 5, NightQuest = 6, RematchQuest = 8, ChestQuest = 9;
    const int DressingGuide = 4, TalentGuide = 5, ShopGuide = 7, RematchGuide = 9;

    readonly Runner player = new();

    public QuestTests()
    {
        player.SkipGuide();
        player.SkipTo(Runner.Midnight.AddHours(1));      // so that the real midnight can't fall into a test
    }

    public void Dispose() => player.Dispose();

    static AccountAchieve Goals => Runner.Game.data.account.achieveData;

    [Fact]
    public void Tasks_pay_what_they_show_and_fill_the_bar_until_midnight_deals_new_ones()
    {
        BuyTenPieces();
        TakeApart(2);
        var day = Open<UIPopup_DailyQuest>();
        // The finished chest quest comes first and the begun selling quest second; the others
        // follow in the order of their IDs.
        Assert.Equal([ChestQuest, SellQuest, 1, 2, 3, 4, 6, 7, 8], Tasks(day).Select(row => row.questData!.QuestID));
        var selling = Task(day, SellQuest);
        Assert.Equal("2 / 3", selling.textProgress.Content);
        Assert.False(selling.btnReward.IsOn);
        Assert.True(HasDot("DailyQuest"));

        // Both arguments are looked up before the click, because the claimed row leaves the list
        // and Task would then throw.
        Claim(Task(day, ChestQuest).btnReward, Task(day, ChestQuest).rewardSlot);
        Assert.Equal(8, Tasks(day).Count);
        Assert.Equal(0.1f, day.progress.Value);
        Assert.False(HasDot("DailyQuest"));

        TakeApart(1);
        Claim(selling.btnReward, selling.rewardSlot);
        // One claimed quest filled 0.1 of the bar and lit no dot; the second claim brings the bar
        // to its first milestone.
        var milestone = day.lstRewardButton[0].rewardSlot;
        Claim(milestone, milestone.slot);
        Assert.Equal(RewardSlot.State.Taken, milestone.Shown);
        Assert.False(HasDot("DailyQuest"));

        player.PassMidnight();
        Settle();
        // The window stays open over midnight, so the same objects must show the new day: nine
        // quests again, an empty bar and a locked milestone.
        Assert.Equal(9, Tasks(day).Count);
        Assert.Equal(0, day.progress.Value);
        Assert.Equal(RewardSlot.State.Locked, milestone.Shown);
        Assert.Contains("23", day.remianTime.Object.Get<Text>()!.Content);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_new_day_also_comes_from_a_server_whose_clock_is_a_little_behind()
    {
        var day = Open<UIPopup_DailyQuest>();
        var midnight = Runner.Midnight;
        player.SetClocks(midnight.AddSeconds(-0.5));
        // Runs after SetClocks, so that the client stands at midnight while the server is still
        // half a second short of it.
        LocalDateTime.Initialize(midnight);
        Settle();
        player.SkipTo(midnight.AddSeconds(2));
        Settle();
        Assert.Contains("23", day.remianTime.Object.Get<Text>()!.Content);
    }

    [Fact]
    public void A_refused_claim_can_be_tried_again()
    {
        var day = Open<UIPopup_DailyQuest>();
        Goals.FindDailyQuest(ChestQuest)!.EventCount = 1;      // the server knows better
        // The count was written straight into the data, so the change is announced by hand to make
        // the row offer its claim.
        Runner.Game.data.dfDailyQuestChange.Dirty();
        Settle();
        for (int i = 0; i < 2; i++)
        {
            player.Press(Task(day, ChestQuest).btnReward);
            Assert.NotEmpty(player.ReadBox());
            CloseBox();
        }
    }

    [Fact]
    public void Go_leads_to_where_a_task_is_done_and_to_the_events_once_their_guide_has_opened_them()
    {
        var lobby = Velmora_Lobby.Instance!;
        // Below level 8 the night quest leads nowhere: a tooltip names the level and the quest
        // window stays, so the test has to leave it.
        var day = Go(NightQuest);
        var tooltip = Scenes.Find<UITooltipBase>()!.Object.GetAllBelow<Text>();
        Assert.Contains(tooltip, text => text.Content.Contains("level 8"));
        player.Press(Key.Escape);
        player.Leave(day);

        Go(SellQuest);
        Assert.True(lobby.inventory.Value);
        Go(ChestQuest);
        Assert.True(lobby.shop.Value);

        foreach (int guide in (int[])[ShopGuide, TalentGuide, DressingGuide])
            Runner.Game.data.account.serverData.GuideComplete(guide);
        player.OpenAll();
        UIGuideFocus.newGuideEnable = player.FollowsGuides = true;
        player.FollowGuide(() => lobby.eventDungeon);
        player.FollowGuide(() => Scenes.FindAll<UIComponent_SpecialDungeon>().Single(IsOfChampions));
        // Clicks near the screen's edge on each poll until the guide's focus is gone, so the test
        // doesn't depend on how many clicks that takes.
        player.Until(() =>
        {
            player.Click(new(Screen.Width / 2f, 10));
            return !UIGuideFocus.Instance!.goFocus.Object.IsActive;
        });
        Settle();
        for (int i = 0; i < 2; i++)
        {
            player.Press("btnClose");      // the news of each dungeon
            Settle();
        }

        player.Press("Battle tab");
        Go(NightQuest);
        Assert.True(lobby.eventDungeon.Value);
        // Go returns the quest window that it opened, and the jump to the stage selection has
        // already destroyed it.
        Assert.True(Go(KillQuest).IsDestroyed);
        Assert.True(Scenes.Find<Velmora_StageSelect>()!.worldMode!.IsOn);

        static bool IsOfChampions(UIComponent_SpecialDungeon card) => card.dungeonDef!.DungeonType == DungeonType.ELITE;
    }

    [Fact]
    public void Go_leads_to_a_rematch_once_the_hero_has_beaten_a_boss()
    {
        var day = Go(RematchQuest);
        Assert.True(Task(day, RematchQuest).padlock.Active);
        var tooltip = Scenes.Find<UITooltipBase>()!.Object.GetAllBelow<Text>();
        Assert.Contains(tooltip, text => text.Content == "Clear a chapter with Quessa first.");
        player.Press(Key.Escape);
        player.Leave(day);

        player.OpenAll();
        player.PassGuide(RematchGuide);
        Go(RematchQuest);
        Assert.True(Velmora_StageSelect_World.Instance!.infiniteBattle.IsOn);
    }

    [Fact]
    public void An_achievement_pays_step_by_step_and_counts_every_piece_of_a_ten_pack()
    {
        BuyTenPieces();
        var awards = Open<UIPopup_Achieve>();
        var row = awards.grid.RowOf(0)!.Get<UIComponent_Achieve>()!;
        var before = row.achieveIcon.disc.Sprite;
        Assert.Equal(eGacha, row.info!.ActionType);
        // Ten pieces from one pack count as 10 against a first step of 1; the next steps ask for 5
        // and 15.
        Assert.Equal("10/1", row.textProgress.Content);

        // Two steps are done, and the double click must claim only one.
        Claim(row.btnReward, row.grid.Object.GetBelow<UIComponent_ItemSlot>()!);
        Assert.Equal("Lv. 2", row.textCurOrder.Content);
        Assert.Equal("10/5", row.textProgress.Content);
        Assert.True(HasDot("EnableClearAchieve"));
        Assert.NotEqual(before, row.achieveIcon.disc.Sprite);

        Thread.Sleep(300);      // no longer a double click
        player.Press(Key.Enter);
        CloseBox();
        // The step of 5 is paid as well, and 10 falls short of 15, so the button and the dot both
        // go out.
        Assert.Equal("10/15", row.textProgress.Content);
        Assert.False(row.btnReward.IsOn);
        Assert.False(HasDot("EnableClearAchieve"));
        player.AssertAccountEqualsFreshSignIn();

        // Puts the chain at its end by hand; a finished group loses its row, hence one row fewer
        // than there are groups.
        Goals.Find(row.info.GroupID)!.RewardCount = 8;
        Runner.Game.data.dfAchieveChange.Dirty();
        Settle();
        Assert.Equal(AchieveChain.GroupIDs().Count - 1, awards.grid.Count);
    }

    [Fact]
    public void The_map_opens_at_the_next_mission_of_the_current_hero()
    {
        Runner.Game.currentChar.ClearMissionID = 12;
        var map = Open<UIPopup_Mission>();
        // Rows count from 0, so with ClearMissionID at 12, row 11 is a cleared mission and row 12
        // the next one.
        var cleared = Stop(11);
        var next = Stop(12);
        Assert.True(cleared.items[0].slot.check!.IsActive);
        Assert.False(cleared.marker.Object.IsActive);
        Assert.False(next.isComplete);
        Assert.True(next.marker.Object.IsActive);
        Assert.Equal([true, true, false], next.items.Select(item => item.IsOn));

        player.Press(next.items[0]);
        Assert.NotNull(Scenes.Find<UITooltip_Item>());
        player.Press(Key.Escape);
        player.Leave(map);
        Assert.True(Velmora_Lobby.Instance!.goLobbyRoot.IsActive);

        UIComponent_Mission Stop(int index) => map.grid.RowOf(index)!.Get<UIComponent_Mission>()!;
    }

    [Fact]
    public void The_evening_reminder_is_planned_only_before_its_hour_and_while_rewards_are_left()
    {
        var notices = new Notices();
        LocalNotifications.Service = notices;
        Runner.Game.data.account.serverData.GuideComplete(ShopGuide);
        var evening = new DateTime(2031, 3, 4, 22, 0, 0);

        Assert.Equal([evening], PlannedAt(evening.AddHours(-9)));
        // The second call still gives one notice, so planning replaces the earlier notice instead
        // of adding to it.
        Assert.Equal([evening], PlannedAt(evening.AddMinutes(-1)));
        // The limit is exclusive: a minute before ten in the evening still plans the notice, ten
        // o'clock itself doesn't.
        Assert.Empty(PlannedAt(evening));
        Assert.Single(PlannedAt(evening.AddHours(-1)));
        Goals.listDailyQuest.ForEach(quest => quest.RewardState = 1);
        Assert.Empty(PlannedAt(evening.AddHours(-1)));

        IEnumerable<DateTime> PlannedAt(DateTime now)
        {
            // Planning runs at once, but the Select below reads the notices lazily, so a result
            // has to be checked before the next call changes them.
            Reminders.DailyQuest(now);
            return notices.Select(notice => notice.DeliveryTime);
        }
    }

    // ---- what is counted ----

    void BuyTenPieces()
    {
        // The purchase goes straight to the session without the shop page, so the gems have to be
        // there before the request.
        player.Give(ITEMID_CASH, 2000);
        ClientSession.Instance.Send_SHOP_BUYITEM_REQ(TenPiecesOfGear, ticket: false, onRecieve: _ => { });
        Settle();
    }

    /// <summary>
    /// Sends the UIDs of the last pieces in the inventory's list in one request. TakeLast yields
    /// fewer without complaint if there are fewer, and the selling quest would then count too
    /// little.
    /// </summary>
    void TakeApart(int count)
    {
        var gear = Runner.Game.data.inventory.FindItemsByItemType(EItemType.eEquip).TakeLast(count);
        ClientSession.Instance.Send_DECOMPOSE_EQUIP_REQ([.. gear.Select(item => item.ItemUID)]);
        Settle();
    }

    // ---- the windows ----

    static bool HasDot(string path) => GuidePathManager.Instance.FindPath(path);

    static List<UIComponent_DailyQuest_GridItem> Tasks(UIPopup_DailyQuest day) =>
        day.grid.Object.GetAllBelow<UIComponent_DailyQuest_GridItem>();

    /// <summary>
    /// Throws if the quest has no row or more than one, so a claimed quest can't be looked up
    /// again.
    /// </summary>
    static UIComponent_DailyQuest_GridItem Task(UIPopup_DailyQuest day, long id) =>
        Tasks(day).Single(row => row.questData!.QuestID == id);

    T Open<T>() where T : UIBase
    {
        var window = UISystem.Instance.Show<T>()!;
        Settle();
        return window;
    }

    UIPopup_DailyQuest Go(long quest)
    {
        var day = Open<UIPopup_DailyQuest>();
        // These two stand low in the list, and 0 scrolls to its foot so that the pointer can reach
        // their buttons.
        if (quest is RematchQuest or ChestQuest) day.goIng.Get<ScrollView>()!.VerticalPosition = 0;
        player.Press(Task(day, quest).btnGo);
        Settle();
        return day;
    }

    /// <summary>Claims a reward by a double click, which must pay what the slot shows, once.</summary>
    void Claim(UiComponent button, UIComponent_ItemSlot promise)
    {
        // The promise is read before the click, because the slot can change once it is claimed.
        // With 5 owned and 20 shown, the end must be 25.
        var reward = promise.data!.itemData!;
        long expected = Runner.Owned(reward.ItemID) + reward.ItemCount;
        player.DoubleClick(button);
        CloseBox();
        // CloseBox has shut one box; another one would mean that the double click claimed twice.
        Assert.False(MessageBoxes.IsAnyOpen);
        Assert.Equal(expected, Runner.Owned(reward.ItemID));
    }

    void CloseBox()
    {
        Settle();
        Assert.True(MessageBoxes.IsAnyOpen);
        player.Press(Key.Enter);
        Settle();
    }

    /// <summary>
    /// The short wait lets a press or a dirty flag turn into a request, UntilAnswered waits for the
    /// server, and the last second lets the windows catch up.
    /// </summary>
    void Settle()
    {
        player.Wait(0.2f);
        player.UntilAnswered();
        player.Wait(1);
    }
}
