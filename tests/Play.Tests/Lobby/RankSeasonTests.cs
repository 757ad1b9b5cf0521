/*
 * Plays through a rank season: points won in games, rewards on the ladder, and time boxes that
 * sleep in three beds. The constructor moves the clock to the second day of a month, so a test
 * starts early in a season. Tests reach the window by the lobby's button or by finishing a game
 * and store it in a field that the helpers for beds, rows and claimable rewards read. SkipTo and
 * PassTime then move the time, and the checks compare labels, balances, red dots and planned
 * notices with it.
 */
using Velmora.Battle.Tests;
using Velmora.Bots;
using static Velmora.Play.Tests.Runner;
using static Velmora.Screens.UIComponent_TimeBox;

namespace Velmora.Play.Tests;

/// <summary>The rank season's window with its ladder and its time boxes, by pointer against the real server.</summary>
public sealed class RankSeasonTests : IDisposable
{
    const long Gems = ItemInfoManager.ITEMID_CASH, Gold = ItemInfoManager.ITEMID_GOLD;

    /// <summary>Two time boxes: one takes an hour or 15 gems, the other three hours or 40 gems.</summary>
    const long Sleepy = 29011, Drowsy = 29012;

    readonly Runner player = new();
    /// <summary>
    /// Null until a test has opened the window. Panel, Beds and Rows read it, so it must be stored
    /// anew when the window reopens after a game.
    /// </summary>
    UIPopup_RankScoreQuest window = null!;

    public RankSeasonTests()
    {
        player.SkipGuide();
        player.SkipTo(NextMonth.AddDays(1));
        ClientSession.Instance.Send_REGISTER_NICKNAME_REQ("Tilter");
        player.OpenAll();
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Goes back to the first of the month before adding one, so that a 31st isn't cut to a shorter
    /// month: the 17th less 16 days is the 1st, then a month on. It follows player.Now, so after
    /// the constructor's skip it means the month after that.
    /// </summary>
    DateTime NextMonth => player.Now.Date.AddDays(1 - player.Now.Day).AddMonths(1);
    Velmora_TimeBox Panel => window.compTimeBox;
    BoxState[] Beds => [.. Panel.listBoxSlot.Select(bed => bed.currentState)];
    static bool HasDot(string path) => GuidePathManager.Instance.FindPath($"RankGame/{path}");

    [Fact]
    public void The_guide_leads_into_a_game_whose_points_reach_a_reward_until_the_month_ends()
    {
        FollowTheGuide();
        WinByBot();
        window = player.UntilOpen<UIPopup_RankScoreQuest>();
        // Read straight after opening, while the marker still stands at the old score; the win's
        // 100 points show once it has climbed.
        Assert.Equal("1,000", window.text_ArrowScore.Content);
        player.Until(() => window.text_Score.Content == "1,100" && window.text_CurRank.Content.StartsWith("Rank "));
        Assert.Equal([BoxState.eWating, BoxState.eNone, BoxState.eNone], Beds);
        Assert.Equal([1100], Claimable());
        Assert.True(HasDot("Reward"));

        var reward = Rows().Single(row => row.questInfo.RankScore == 1100).rewardSlot;
        long gems = Owned(Gems);
        player.DoubleClick(reward.slot);
        player.CloseReveal();
        Assert.Equal(gems + reward.slot.Amount, Owned(Gems));
        Assert.Equal(RewardSlot.State.Taken, reward.Shown);
        Assert.False(HasDot("Reward"));

        // With every bed taken it asks first.
        player.Give(Sleepy, 2);
        // The two boxes just given fill the beds that were free, so PLAY asks before it starts.
        player.Press("btnPlay");
        Assert.Equal("UI_RANKMODE_BOXFULL_ALERT".FromTable(), player.ReadBox());
        player.Press("btnYes");
        player.UntilNextStage();
        player.WinRun();
        player.LeaveResult();
        window = player.UntilOpen<UIPopup_RankScoreQuest>();
        // The second win reaches 1,200, and 1100 is missing because its reward is already taken.
        Assert.Equal([1200], Claimable());

        // One second into the new month the open window must drop to the starting score by itself.
        player.SkipTo(NextMonth.AddSeconds(1));
        player.Until(() => window.text_Score.Content == "1,000");
        Assert.Contains("You start at 1,000 points", player.ReadBox());
        player.Press("btnOK");
        Assert.Empty(Claimable());
        Assert.False(HasDot("Reward"));
        // A month of 28 to 31 days, less the second that has passed, leaves 27 to 30 full days and
        // 23 hours.
        Assert.Matches(@"^(27|28|29|30)d 23h", window.text_RemainTime.text!.Content);
        var letters = Game.data.account.postBox.accountPosts;
        player.Until(() => letters.Exists(letter => letter is { ItemID: Gold, ItemCount: 3000 }));

        // The clock was ahead, and is set right.
        player.PassTime(TimeSpan.FromMinutes(-30));
        // Half an hour back from just after midnight lies in the old season, so its score returns
        // and a little under 30 minutes are left.
        player.Until(() => window.text_Score.Content == "1,200");
        Assert.StartsWith("29m", window.text_RemainTime.text.Content);
    }

    [Fact]
    public void Boxes_open_by_waiting_for_gems_and_after_a_break()
    {
        // The ticket notice belongs to something else and must survive when the box notices are
        // planned again.
        var notices = new Notices { new(1000, "Tickets", "", default) };
        LocalNotifications.Service = notices;
        // Gives the minutes until each planned box notice in ascending order; rounding swallows
        // the seconds that the test itself takes.
        int[] MinutesToBoxes()
        {
            var boxes = notices.Where(notice => notice.Title == "Something yawned");
            return [.. boxes.Select(box => (int)Math.Round((box.DeliveryTime - DateTime.Now).TotalMinutes)).Order()];
        }

        player.Give(Drowsy, 1);
        player.Press("rankGamePlay");
        window = player.UntilOpen<UIPopup_RankScoreQuest>();
        player.DoubleClick(player.Find("btnReward")!);
        player.CloseReveal();
        player.Give(Sleepy, 1);
        Assert.Equal([BoxState.eWating, BoxState.eStandBy, BoxState.eStandBy], Beds);
        // Boxes sleep one after another: three hours for the first, then one more hour for each of
        // the two queued behind it.
        Assert.Equal([180, 240, 300], MinutesToBoxes());
        Assert.Null(player.Find("btnReward"));

        // Too poor; then the open popup follows the clock, and takes the price that it shows.
        player.Press(Panel.listBoxSlot[0]);
        // The break isn't offered with three hours to go, but it is further down, with 80 minutes
        // left.
        Assert.False(Panel.popupUI.btnOpenByAds.IsOn);
        player.Press("btnOpenByCash");
        Assert.StartsWith("Your purse", player.ReadBox());
        player.Press("btnOK");
        Assert.False(Panel.IsActivePopup);
        player.Give(Gems, 100);
        player.Press(Panel.listBoxSlot[0]);
        player.PassTime(TimeSpan.FromMinutes(100));
        // The price falls with the time left: 80 of 180 minutes at 40 gems makes 17.8, shown as
        // 18.
        Assert.Equal("18", Panel.popupUI.btnOpenByCash.lines[0].amount.Content);
        Assert.True(Panel.popupUI.btnOpenByAds.IsOn);
        long gems = Owned(Gems);
        player.DoubleClick(Panel.popupUI.btnOpenByCash);
        player.CloseReveal();
        Assert.Equal(gems - 18, Owned(Gems));
        // Opening the first box lets the next one start at once, so the two remaining hours count
        // from now.
        Assert.Equal([60, 120], MinutesToBoxes());
        Assert.Contains(notices, notice => notice.Id == 1000);

        // A break opens the queued box, although the popup is closed meanwhile.
        player.Press(Panel.listBoxSlot[1]);
        player.Press("btnOpenByAds");
        Panel.ClosePopup();
        player.CloseReveal();
        // The queued box left from slot 1, while the one in slot 0 sleeps on undisturbed.
        Assert.Equal([BoxState.eWating, BoxState.eNone, BoxState.eNone], Beds);

        // The box wakes up under the open popup, and the next free box comes; but not into a full room.
        player.Press(Panel.listBoxSlot[0]);
        player.PassTime(TimeSpan.FromHours(4));
        Assert.False(Panel.IsActivePopup);
        player.Give(Sleepy, 2);
        Assert.True(HasDot("Box"));
        // A free box is due, but with three beds taken its dot stays dark.
        Assert.False(HasDot("FreeBox"));
        player.Press("btnReward");
        Assert.StartsWith("All three beds", player.ReadBox());
        player.Press("btnOK");

        player.PassTime(TimeSpan.FromHours(2));
        player.DoubleClick(Panel.listBoxSlot[0]);
        player.CloseReveal();
        // Two hours finish both one-hour boxes in turn, and the emptied bed moves to the end of
        // the row. Opening a finished box costs no gems.
        Assert.Equal([BoxState.eComplete, BoxState.eComplete, BoxState.eNone], Beds);
        Assert.Equal(gems - 18, Owned(Gems));
        Assert.True(HasDot("FreeBox"));
    }

    [Fact]
    public void The_back_key_closes_the_box_first_and_a_refusal_gives_PLAY_back()
    {
        player.Give(Drowsy, 1);
        player.Press("rankGamePlay");
        window = player.UntilOpen<UIPopup_RankScoreQuest>();
        player.Press(Panel.listBoxSlot[0]);
        player.Wait(0.5f);
        // Enter must not start a game from behind the popup, and Escape must close the popup but
        // leave the window open.
        player.Press(Key.Enter);
        player.Press(Key.Escape);
        Assert.False(Panel.IsActivePopup);
        Assert.False(window.nowClose);
        Assert.True(window.btnPlay.Interactable);

        // Scrolling to the top brings up the button that leads back down; it hides again at the
        // foot.
        window.scrollRect.GlideTo(1);
        player.Press(window.btnToCurrentBottom);
        player.Until(() => window.scrollRect.VerticalPosition < 0.01f);
        Assert.False(window.btnToCurrentBottom.IsOn);

        player.ExpectedErrors.Add("PLAY_GAME");
        // A hero that doesn't exist makes the server refuse the game. The error is announced
        // beforehand so that the Runner expects it.
        Game.currentChar.CharacterUID = -1;
        player.Press(Key.Enter);
        player.Press("btnOK");
        Assert.True(window.btnPlay.Interactable);
        player.Wait(0.5f);
        player.Press(Key.Escape);
        Assert.True(window.nowClose);
    }

    [Fact]
    public void The_marker_ticks_for_as_long_as_it_climbs_and_the_window_is_open()
    {
        player.Press("rankGamePlay");
        player.Press("btnPlay");
        player.UntilNextStage();
        player.WinRun();
        player.LeaveResult();
        window = player.UntilOpen<UIPopup_RankScoreQuest>();
        player.Until(() => LoopingSounds().Any());
        // Leaves in the middle of the climb, where the sound would go on if closing didn't stop
        // it.
        player.Leave(window);
        Assert.Empty(LoopingSounds());

        player.Press("rankGamePlay");
        window = player.UntilOpen<UIPopup_RankScoreQuest>();
        // The broken-off climb isn't repeated: the marker starts at the score that the last window
        // was heading for.
        Assert.Equal("1,100", window.text_ArrowScore.Content);
        Climb();
        player.Until(() => window.text_ArrowScore.Content == "1,300");
        Assert.Empty(LoopingSounds());

        Climb();
        player.Press("btnPlay");
        player.UntilNextStage();
        Assert.Empty(LoopingSounds());

        // Adds 200 points in the client's data and returns as soon as the ticking is heard, so the
        // marker is still on its way.
        void Climb()
        {
            Game.data.account.rankGameData.rankgame.RankGamePoint += 200;
            Game.data.dfRankGameChange.Dirty();
            player.Until(() => LoopingSounds().Any());
        }
    }

    /// <summary>
    /// Music also loops, so it is left out. The query is lazy and looks at the scene again whenever
    /// it is enumerated.
    /// </summary>
    static IEnumerable<string> LoopingSounds() =>
        from sound in Scenes.FindAll<AudioSource>()
        where sound is { IsPlaying: true, loop: true, output: not "Music" }
        select sound.Name;

    void FollowTheGuide()
    {
        const int RankGuide = 12;
        // Marks guides 0 to 11 as done, so that guide 12 is the next to come.
        for (int guide = 0; guide < RankGuide; guide++) Game.data.account.serverData.GuideComplete(guide);
        player.ReachLevel(17);
        player.FollowsGuides = UIGuideFocus.newGuideEnable = true;
        player.FollowGuide(() => player.Find("rankGamePlay")!);
        player.FollowGuide(() => player.Find("btnPlay")!);
        player.FollowsGuides = false;
        Assert.True(Game.data.account.serverData.IsGuideComplete(RankGuide));
    }

    /// <summary>The bot walks and picks cards by itself; its hero is made too strong to lose.</summary>
    void WinByBot()
    {
        player.UntilNextStage();
        var bot = new Bot(new WalkingFighter(1));
        // The stats are set again before each act of the bot, so nothing that happens during the
        // run can weaken the hero for long.
        player.Hands = () =>
        {
            Hero.With(stat => { stat.hp = 1e6f; stat.atk_p = 1e5f; stat.atk_m = 1e5f; });
            bot.Act();
        };
        player.UntilOpen<UIPopup_BattleResult_RankGame>();
        // The bot must let go before the result is left, or it would go on acting.
        player.Hands = null;
        player.LeaveResult();
    }

    List<RankRewardRow> Rows() => window.Object.GetAllBelow<RankRewardRow>();

    /// <summary>
    /// Reads the rows' state when enumerated, so it reflects the window at the moment of the check.
    /// </summary>
    IEnumerable<int> Claimable() =>
        Rows().Where(row => row.rewardSlot.Shown == RewardSlot.State.Claimable).Select(row => row.questInfo.RankScore);
}
