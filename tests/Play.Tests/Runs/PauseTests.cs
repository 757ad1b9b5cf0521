/*
 * Checks when a fight pauses, what the pause popup offers, and what leaving costs and pays. The
 * constructor begins a run for each test, and a test that needs another kind begins it on top.
 * Clock.TimeFactor is the common measure: 0 while something holds the fight, 1 when it goes on.
 * Popups take a moment to open and close, so most checks come after a wait of 0.4 seconds.
 */
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

public sealed class PauseTests : IDisposable
{
    readonly Runner player = new();

    static Velmora_HUD Hud => Velmora_HUD.Instance!;
    /// <summary>
    /// A popup that is already closing counts as gone, although its object can still be found in
    /// the scene.
    /// </summary>
    static Velmora_HUD_Pause? Pause => Scenes.Find<Velmora_HUD_Pause>() is { nowClose: false } open ? open : null;

    public PauseTests()
    {
        player.OpenAll();
        player.Begin();
    }

    public void Dispose() => player.Dispose();

    void Esc()
    {
        player.Press(Key.Escape);
        player.Wait(0.4f);
    }

    [Fact]
    public void Losing_the_focus_pauses_a_fight_but_not_a_won_stage()
    {
        player.Until(() => Foes.Count > 0);
        Runtime.Focus(false);
        Runtime.Pause(true);
        player.Wait(0.4f);
        Assert.NotNull(Pause);
        Assert.Equal(0, Clock.TimeFactor);
        // Coming back must not resume the fight by itself: the Esc below has to find the popup
        // still open, or it would open one and fail the next check.
        Runtime.Pause(false);
        Runtime.Focus(true);
        Esc();
        Assert.Null(Pause);
        Assert.Equal(1, Clock.TimeFactor);

        player.WinStage();
        Runtime.Focus(false);
        Assert.Null(Pause);
    }

    [Fact]
    public void Bad_news_from_the_server_pauses_a_fight()
    {
        player.Until(() => Foes.Count > 0);
        // The message box stops time first. Once it is confirmed, the pause popup must have taken
        // over, so that the fight does not go on unasked.
        MessageBoxes.Tell(new("Server:NotTrusted"));
        player.Wait(0.4f);
        Assert.Equal(0, Clock.TimeFactor);
        player.Press("btnOK");
        player.Wait(0.4f);
        Assert.NotNull(Pause);
        Esc();
        Assert.Null(Pause);
        Assert.Equal(1, Clock.TimeFactor);
    }

    [Fact]
    public void A_fight_does_not_begin_behind_the_question_whether_to_quit()
    {
        player.Restart();
        player.Press("btnYes");
        player.Until(() => Scenes.Active.Name == "Velmora_StageLoading");
        player.Wait(0.4f);      // the last question is still closing
        // Esc during loading opens the question whether to quit, which is still open when the
        // stage arrives. Time must therefore stand still from the start, and answering No leads to
        // the pause popup rather than into the fight.
        player.Press(Key.Escape);
        player.UntilNextStage();
        player.Wait(0.4f);
        Assert.Equal(0, Clock.TimeFactor);

        player.Press("btnNo");
        player.Wait(0.4f);
        Assert.NotNull(Pause);
        Esc();
        Assert.Equal(1, Clock.TimeFactor);
        player.Until(() => Foes.Count > 0);
    }

    [Fact]
    public void Esc_pauses_and_goes_on_but_first_drops_an_aimed_skill_and_rests_over_a_level_up()
    {
        // Gestures must be enabled too, since a skill is aimed further down.
        player.Until(() => Foes.Count > 0 && Gestures.Enabled);
        Esc();
        Assert.NotNull(Pause);
        Assert.Equal(0, Clock.TimeFactor);
        Assert.True(Audio.IsPaused);
        Esc();
        Assert.Null(Pause);
        Assert.Equal(1, Clock.TimeFactor);
        Assert.False(Audio.IsPaused);

        player.Press(Hud.listActiveSkillSlot[0].btnSkill);
        Assert.True(Hud.joystick.controller!.IsSkillReady);
        // With a skill aimed, Esc is used up by dropping it and opens no pause.
        Esc();
        Assert.Null(Pause);
        Assert.Equal(1, Clock.TimeFactor);

        player.ClearField();
        player.Until(() => Hud.abilitySelect.IsOpen);
        // The choice of an ability stays in charge here, and Esc must not lay a pause over it.
        Esc();
        Assert.Null(Pause);
    }

    [Fact]
    public void It_explains_the_abilities_but_not_the_hidden_ones()
    {
        var rows = GameInfoManager.Instance.ability.table.GetCurrent().Values;
        var gift = rows.First(row => row.IsAbility);
        var hidden = rows.Where(row => row.AssetType is "DevilCost" or "ForceRevival").Select(row => row.ID);
        // The list mixes one ability taken twice, hidden ones, and -7, which has no row. Just the
        // two entries of the gift may appear, one icon each.
        Run.stageData.newAbility = [gift.ID, .. hidden, gift.ID, -7];
        Run.stageData.itemAbility.Clear();
        player.Press("Pause");

        var icons = Pause!.gridAbility.Object.GetAllBelow<UIComponent_Ability_Simple>();
        Assert.Equal([gift, gift], icons.Select(icon => icon.resourceID));
        player.Press(icons[1].btn);
        Assert.Equal($"{icons[1].asset!.GetDesc()}", Pause.tooltipText.Content);
    }

    [Fact]
    public void The_buttons_change_sides_with_the_option_and_still_work()
    {
        player.Press("Pause");
        player.Press("btnSetting");
        Velmora_Options.data.activeSkill = 1;
        player.Wait(0.4f);
        // This closes the settings and returns to the pause popup, whose button is pressed next.
        Esc();
        player.Press("btnContinue");

        var button = Hud.listActiveSkillSlot[0].btnSkill;
        player.Press(button);
        // With the option at 1, the middle of the button has to lie in the left half of the
        // screen.
        Expect.Below(Screen.Width / 2, Visitor.MiddleOf(button).X);
        Assert.True(Hud.joystick.controller!.IsSkillReady);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Leaving_pays_the_won_stage_whatever_is_pressed_meanwhile(bool isStageReportUnderWay)
    {
        long gold = Game.data.inventory.Gold;
        player.WinStage();
        // One case leaves while the won stage is still being reported, the other after the hero
        // has gone through the gate. The gold must arrive in both.
        if (!isStageReportUnderWay) player.EnterGate();
        long earned = Run.earningGold;

        Hud.OnClickPause();
        var pause = Pause!;
        pause.OnLeaveGame();
        // A second request and an Esc come while the first is under way. Neither may close the
        // popup or start another departure.
        pause.OnLeaveGame();
        pause.OnESC();
        Assert.Same(pause, Pause);

        // Goals that the hero has reached are paid too.
        Assert.Equal("For getting this far", player.ReadBox());
        player.Press("btnYes");
        player.Until(() => player.IsInLobby);
        player.Wait(0.5f);
        Assert.Null(Pause);
        Assert.Null(Velmora_HUD.Instance);
        Assert.Equal(1, Clock.TimeFactor);
        // The rewards for goals come on top, so the gold is a lower limit.
        Expect.AtLeast(gold + earned, Game.data.inventory.Gold);
        Assert.False(Run.IsValid());
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_question_before_leaving_tells_what_that_costs()
    {
        AssertQuestion("UI_GAME_LEAVE_Fight");
        player.WinStage();
        AssertQuestion("UI_GAME_LEAVE");

        // Begin replaces the run in progress, so each kind of dungeon starts with a fight that is
        // not yet won.
        player.Begin(endless: true);
        AssertQuestion("UI_GAME_LEAVE_Fight", "UI_GAME_LEAVE_Ticket");
        foreach (var dungeon in new[] { DungeonType.ELITE, DungeonType.SURVIVAL })
        {
            player.Begin(dungeon, chapter: 0);
            AssertQuestion("UI_GAME_LEAVE_Fight", "UI_GAME_LEAVE_Ticket");
            player.WinStage();
            AssertQuestion("UI_GAME_LEAVE", "UI_GAME_LEAVE_Ticket");
        }
        player.Begin(DungeonType.RANKGAME);
        AssertQuestion("UI_GAME_LEAVE_Rank");
    }

    /// <summary>
    /// Takes table keys in the order in which their lines must appear, one per line. It declines
    /// the question and closes the pause, so the fight goes on and the method can be called again.
    /// </summary>
    void AssertQuestion(params string[] lines)
    {
        player.Press("Pause");
        player.Press("btnHome");
        Assert.Equal(string.Join('\n', lines.Select(key => key.FromTable())), player.ReadBox());
        player.Press("btnNo");
        player.Press("btnContinue");
    }

    [Fact]
    public void When_leaving_is_refused_the_fight_can_go_on()
    {
        player.ExpectedErrors.Add("");
        player.Press("Pause");
        player.Press("btnHome");
        // A stage number that is off by five makes the request to leave fail. It is put back
        // before the fight goes on, so that winning the stage works with the right number.
        Run.stage += 5;
        player.Press("btnYes");
        player.Press("btnOK");
        Run.stage -= 5;
        player.Press("btnContinue");
        player.WinStage();
    }
}
