/*
 * Plays runs to their end, or hands made-up results to ResultWindows.Show, and checks what the
 * result windows then display. For played runs the expected rewards are differences between a
 * snapshot of the account taken before the end and its state afterwards, worked out by Owned,
 * GainedSince and Shown in RunEnds. Rewards are dealt over time, so the tests wait for
 * IsCompleteRewardSequence before they compare amounts. The last tests drive the experience bar
 * and the win canvas without playing a run. Each test creates and disposes its own player.
 */
using static Velmora.Play.Tests.RunEnds;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

public class ResultTests
{
    [Fact]
    public void A_first_clear_shows_exactly_what_was_paid()
    {
        using var player = new Runner();
        player.BeginAtBoss();
        // This snapshot and the two below must precede WinRun: the window's figures are checked as
        // differences from them, and later they would already contain the payment.
        var owned = Owned();
        var accountExp = Game.data.account.dbAccount.AccountExp;
        var heroExp = Game.currentChar.CharacterExp;
        player.WinRun();

        // Nobody touches anything: a card turns by itself, the table closes, the rewards are dealt.
        var result = player.UntilOpen<UIPopup_BattleResult>();
        player.Until(() => result.IsCompleteRewardSequence);

        Assert.Equal(0, Clock.TimeFactor);
        // Without this check the comparison below would also hold for a window that put everything
        // into the ordinary grid.
        Assert.NotEmpty(Shown(result.gridFirstClearReward));
        // Both sides are totals by item ID, so cells of both grids are added up: 300 of an item in
        // one and 200 in the other must match a gain of 500.
        Assert.Equal(GainedSince(owned), Shown(result));
        Assert.Equal($"+{Game.data.account.dbAccount.AccountExp - accountExp:N0}", result.expAccount.textGain!.Content);
        Assert.Equal($"+{Game.currentChar.CharacterExp - heroExp:N0}", result.expCharacter.textGain!.Content);
    }

    /// <summary>
    /// The two moments differ in what the server knows when the game closes: in the first it has
    /// answered the win, in the second it was stopped before the field was cleared, and the next
    /// start has to deliver the win.
    /// </summary>
    [Theory]
    [InlineData("over the result")]
    [InlineData("without the server")]
    public void Whoever_closes_the_game_after_a_win_meets_his_new_hero_at_the_next_start_and_only_then(string moment)
    {
        using var player = new Runner();
        player.BeginAtBoss(chapter: 2);
        if (moment == "without the server") player.Server.Stop();
        player.ClearField();
        if (moment == "over the result") player.UntilOpen<UIPopup_BattleResult>();
        player.Restart();
        if (moment == "without the server") Assert.Contains("is saved now", player.Dismiss());
        player.Until(IsPresented);

        // An entrance that is cut off begins anew.
        player.Restart();
        player.Until(IsPresented);
        // The close button and a session at rest show that the entrance has run to its end and
        // nothing is left to send. Only after that must the next start skip the hero and go
        // straight to the lobby.
        player.Until(() => player.Find("btnClose") is not null && ClientSession.Instance.IsAtRest);
        player.Restart();
        player.Wait(1);
        Assert.True(player.IsInLobby);
        player.AssertAccountEqualsFreshSignIn();

        static bool IsPresented() =>
            Scenes.Find<Velmora_NewCharacter>()?.playerUnit?.Name == nameof(EHeroType.eIronveil);
    }

    [Fact]
    public void A_long_list_is_followed_to_its_end_and_then_read_from_its_beginning()
    {
        using var player = new Visitor { Presses = [] };
        RichAccount.EnterLobby(Parts.Headless());
        ResultWindows.Show(ResultVisits.MadeUp(EGameEndReason.Win, DungeonType.WORLD, rewards: 28, firstClear: 3));
        var result = Open<UIPopup_BattleResult>()!;
        // The offset of the list's content: it grows while the list follows new cells and is 0 at
        // the beginning.
        float Scrolled() => result.rewardSheet.list.content!.AnchoredPosition.Y;
        // Seeing the list move first is essential, since one that never scrolled would pass the
        // final check for 0 as well.
        player.Until(() => Scrolled() > 10);
        player.Until(() => result.IsCompleteRewardSequence);
        player.Wait(1);
        Assert.Equal(0, Scrolled(), 1f);
    }

    /// <summary>
    /// With 0 and 0 the section appears to tell that there is nothing; with 0 and 3 it is hidden
    /// because the first clear did pay; with 4 and 3 it appears for its own four rewards.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, 3, false)]
    [InlineData(4, 3, true)]
    public void Empty_pockets_are_told_only_where_nothing_was_paid(int rewards, int firstClear, bool hasSection)
    {
        using var player = new Visitor { Presses = [] };
        RichAccount.EnterLobby(Parts.Headless());
        ResultWindows.Show(ResultVisits.MadeUp(EGameEndReason.Lose, DungeonType.WORLD, rewards, firstClear));
        var result = Open<UIPopup_BattleResult>()!;
        player.Until(() => result.IsCompleteRewardSequence);
        Assert.Equal(hasSection, result.rewardRoot.Active);
    }

    [Fact]
    public void Esc_skips_then_closes_a_tooltip_then_leaves()
    {
        using var player = new Runner();
        player.OpenAll();
        player.Begin();
        player.PlayTo(2);
        // The button is pressed while UntilOpen waits, which turns down the revival offer. The
        // list is emptied again afterwards so that nothing but the test's own presses reaches the
        // result.
        player.Presses = ["exit"];
        FellHero();
        var result = player.UntilOpen<UIPopup_BattleResult>();
        player.Presses = [];
        Assert.True(result.container_Fail.Active);
        Assert.False(result.container_Win.Active);

        // With an endless interval the next cell never comes by itself, so only the Escape presses
        // can complete the sequence.
        result.slotInterval = float.MaxValue;
        player.Press(Key.Escape);
        player.Press(Key.Escape);
        player.Until(() => result.IsCompleteRewardSequence);

        // Needs the window to be still open, so neither of the two presses above may have closed
        // it.
        player.Press(result.gridReward.Object.GetBelow<UIComponent_ItemSlot>()!);
        Assert.True(UISystem.Instance.HasTooltip());
        player.Press(Key.Escape);
        player.Wait(0.5f);
        Assert.False(UISystem.Instance.HasTooltip());
        Assert.False(player.IsInLobby);

        player.Press(Key.Escape);
        player.Until(() => player.IsInLobby);
        player.Wait(0.1f);
        Assert.Equal(1, Clock.TimeFactor);
    }

    [Fact]
    public void A_rank_game_shows_its_points_and_its_box()
    {
        using var player = new Runner();
        player.OpenAll();
        player.Begin(DungeonType.RANKGAME);
        // Taken after Begin, so that whatever starting takes from the account stays out of the
        // comparison.
        var owned = Owned();
        player.WinRun();
        var result = player.UntilOpen<UIPopup_BattleResult_RankGame>();
        player.Until(() => result.IsCompleteRewardSequence);

        Assert.Equal($"{Game.data.account.rankGameData.rankgame.RankGamePoint:N0}", result.RP.Content);
        Assert.True(result.Ranking.IsOn);
        Assert.False(result.goBoxFull.Active);
        Assert.Equal(GainedSince(owned), Shown(result));
        player.Press(Key.Enter);
        player.Until(() => player.IsInLobby);
    }

    [Fact]
    public void Rank_points_are_compared_within_a_season()
    {
        using var player = new Runner();
        // The account now stands at 1100 points in season 3, and each case is the state before the
        // game. From 1080 the change is 1100 - 1080 = 20 upwards, from 1120 it is 20 downwards,
        // and an equal score counts as downwards by 0. A different season or an old score of 0
        // leaves the text empty.
        Game.data.account.rankGameData.Merge(new DB_AccountRankGame { RankGameSeasonNo = 3, RankGamePoint = 1100 });
        (int Season, int Points, string Change)[] cases =
        [
            (3, 1080, "<color=#00ff00>▲20</color>"), (3, 1120, "<color=#ff0000>▼20</color>"),
            (3, 1100, "<color=#ff0000>▼0</color>"), (2, 1080, ""), (3, 0, ""),
        ];
        foreach (var (season, points, change) in cases)
        {
            ResultWindows.Show(ResultVisits.MadeUp(EGameEndReason.Win, DungeonType.RANKGAME, rewards: 0) with
            {
                oldAccountRankGameData = new() { RankGameSeasonNo = season, RankGamePoint = points },
            });
            var result = Open<UIPopup_BattleResult_RankGame>()!;
            Assert.Equal(change, result.RPChange.Content);
            Assert.Equal(season < 3, result.textNewSeason.IsOn);
            Assert.True(result.goBoxFull.Active);
            Assert.False(result.Ranking.IsOn);
        }
    }

    [Fact]
    public void A_bar_counts_through_every_level_and_takes_a_new_goal_on_its_way()
    {
        using var player = new Runner();
        var levels = GameInfoManager.Instance.accountExp;
        var bar = UISystem.Instance.Show<UIPopup_BattleResult>()!.expAccount;
        // Five points into level 4, so the bar starts inside a level and not on its border.
        long start = levels.GetTotalExp(4) + 5;
        // Start and goal are equal: the bar is complete at once and announces no level.
        bar.StarExpAnim(EHeroType.eAccount, start, start);
        Assert.True(bar.IsComplete);
        Assert.False(bar.levelupText.Active);

        bar.StarExpAnim(EHeroType.eAccount, start, levels.GetTotalExp(5));
        player.Wait(0.1f);
        // The start of 0 must be ignored because a count is running: the levels seen below begin
        // with 4, and only the goal moves on, to one point into level 6.
        bar.StarExpAnim(EHeroType.eAccount, 0, levels.GetTotalExp(6) + 1);
        List<(string Level, bool ShowsStart)> seen = [];
        player.Until(() =>
        {
            seen.Add((bar.textLevel!.Content, bar.baseExpSlider.IsOn));
            return bar.IsComplete;
        });
        // Distinct keeps the order of first sight, so a level jumped over between two frames would
        // be missing here. The base slider marks the old experience and shows only in the level
        // where the count began.
        Assert.Equal([("4", true), ("5", false), ("6", false)], seen.Distinct());
        Assert.Equal($"1/{levels.GetLevelupExp(6):N0}", bar.textSliderValue.Content);
        Assert.True(bar.levelupText.Active);

        // A goal 500 beyond the highest level has no next level to measure against, so the text
        // for the maximum replaces the numbers.
        bar.StarExpAnim(EHeroType.eAccount, start, levels.GetTotalExp(levels.maximumLevel) + 500);
        bar.SkipSequence = true;
        player.Wait(0.05f);
        Assert.True(bar.IsComplete);
        Assert.Equal("인게임레벨.최대".FromTable(), bar.textSliderValue.Content);
    }

    [Fact]
    public void A_bar_counts_as_fast_at_any_frame_rate()
    {
        using var player = new Runner();
        var bar = UISystem.Instance.Show<UIPopup_BattleResult>()!.expAccount;
        // Time is counted in simulated seconds: 240 frames at 120 a second and 40 frames at 20 a
        // second are both 2 seconds. The results may differ by 0.2.
        Assert.Equal(SecondsAt(120), SecondsAt(20), 0.2f);

        float SecondsAt(int framesASecond)
        {
            int frames = 0;
            bar.StarExpAnim(EHeroType.eAccount, 0, 3000);
            for (; !bar.IsComplete; frames++) Runtime.Step(1f / framesASecond);
            return (float)frames / framesASecond;
        }
    }

    [Fact]
    public void The_win_canvas_waits_at_each_level_gained()
    {
        using var player = new Runner();
        var canvas = Assets.Load<Velmora_CanvasWin>("ui/Results/WinCanvas")!.Copy(UISystem.Instance.m_uiSceneRoot);
        // One point past the total for level 3 makes the canvas stop three times, at levels 1, 2
        // and 3. It is set before any frame runs.
        Run.stageData.rogueLikeExp = GameInfoManager.Instance.roguelikeExp.GetTotalExp(3) + 1;
        foreach (int level in (int[])[1, 2, 3])
        {
            player.Until(() => canvas.ability.Active);
            // The wait gives the canvas time to run on wrongly; the level and the hidden next
            // panel must hold until the ability panel is closed below.
            player.Wait(0.2f);
            Assert.Equal(level, Run.level);
            Assert.False(canvas.panelNextScene.Active);
            canvas.ability.Active = false;
        }
        player.Until(() => canvas.panelNextScene.Active);
    }
}
