/*
 * Checks that a player who keeps pressing does not close, take or pay for something that has just
 * come up, and that his press counts again once he has paused. Where a test uses PressOn, it
 * brings the thing up and hands over a way to press and a condition that holds as long as nothing
 * has happened. PressOn checks the condition after each hasty press and expects the press after
 * the pause to break it. Other tests check that quick clicks in the menus are heard, or that a
 * fixed series of presses has the right outcome. All act through the player field, and xUnit
 * creates a new instance of the class for each case.
 */
using static Velmora.Data.ItemInfoManager;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>
/// A player who presses on, as in the fight, while something new comes up. It must still be there when he pauses, and
/// then his next press counts.
/// </summary>
public sealed class HastyPressTests : IDisposable
{
    const long Bow = 20101, RoyalBox = 29014;

    /// <summary>Seconds between presses that follow one another without haste, and until something new is noticed.</summary>
    const float SteadyPace = 0.45f, BeforeHeNotices = 1.2f;

    /// <summary>
    /// Not readonly, because the test of the guide replaces it with a player who follows guides.
    /// </summary>
    Runner player = new();

    public void Dispose() => player.Dispose();

    void Tap(Key key) => player.Tap(key);
    /// <summary>
    /// The button is looked up at each click, so it must be on the screen every time. PressOn
    /// checks its condition between presses, so a window that closed too early is normally reported
    /// there and not as a missing button.
    /// </summary>
    void Click(string button) => player.Click(Visitor.MiddleOf(player.Find(button)!));

    /// <summary>Presses on, then pauses, and presses once more.</summary>
    /// <param name="isUntouched">Whether what has come up is still there, and nothing has been taken or paid.</param>
    /// <param name="seconds">How long he presses on; it is longer than any countdown unless given.</param>
    void PressOn(
        string what, Action press, Func<bool> isUntouched, float pace = 0.3f, float pause = 0.5f, float seconds = 10)
    {
        // With a pace of 0.45 and 1.2 seconds there are three presses, at 0, 0.45 and 0.9 s. The
        // usual 10 seconds at a pace of 0.3 give 34.
        for (float passed = 0; passed < seconds; passed += pace)
        {
            double began = Clock.RealTime;
            press();
            // The time that the press itself took is subtracted, so that the presses begin one
            // pace apart.
            player.Wait(pace - (float)(Clock.RealTime - began));
            Assert.True(isUntouched(), $"{what} ended after {passed:0.00} s under a press every {pace} s");
        }
        // Waits for answers that are still due before checking once more, so a purchase that is
        // completed late is noticed too.
        player.UntilAnswered();
        Assert.True(isUntouched(), $"{what} was paid under a press every {pace} s");
        player.Wait(pause);
        press();
        player.Wait(0.5f);
        player.UntilAnswered();
        // Without this check, a window that ignores every press would pass as well.
        Assert.False(isUntouched(), $"{what} took no press after a pause");
    }

    [Theory]
    [InlineData(0.15f)]
    [InlineData(0.3f)]
    public void Windows_wait_for_a_pause(float pace)
    {
        player.SkipGuide();
        foreach (var press in (Action[])[() => Tap(Key.Escape), () => Tap(Key.Enter), () => Click("btnOK")])
        {
            player.Click(default);      // the notice comes by itself, also right after a click
            ClientSession.Screen!.Say(new("Server:NotTrusted"), null);
            PressOn("A notice", press, () => MessageBoxes.IsAnyOpen, pace);
        }

        player.Click(default);
        UISystem.Instance.Show<UIPopup_NewWorld>()!
            .SetData(GameInfoManager.Instance.stage.mainDungeonDef!, EDifficulty.eNormal, EWorld.eWorld2);
        PressOn("A new world", () => Click("btnClose"), IsOpen<UIPopup_NewWorld>, pace);

        var bow = player.Give(Bow, 1);
        player.Click(default);
        Rewards.Reveal([bow]);
        PressOn("A reveal", () => Tap(Key.Escape), IsOpen<UIScene_GachaRewards>, pace);

        player.Click(default);
        Rewards.Announce([bow], "");
        PressOn("Items that nobody expects", () => Tap(Key.Escape), () => MessageBoxes.IsAnyOpen, pace);

        UISystem.Instance.Show<UIPopup_DecomposeItem>()!.SetConfirmData(bow, null);
        // Has to be the last step, because its final press takes the bow apart, which the steps
        // above still need.
        PressOn("The last question", () => Tap(Key.Enter), () => Game.data.inventory.items.Contains(bow), pace);
    }

    /// <summary>
    /// A window that is already closing counts as closed, and so does one that is not there.
    /// </summary>
    static bool IsOpen<T>() where T : UIBase => RunEnds.Open<T>() is { nowClose: false };

    [Fact]
    public void Who_knows_the_menus_is_heard_at_every_click()
    {
        player.SkipGuide();
        player.Wait(1);
        var lobby = UISystem.Instance.defaultScene!;
        // The clicks are only 0.2 s apart, and each must already have changed the scene when the
        // next one comes. The lobby is active after "back" and inactive after "play".
        foreach (string button in (string[])["play", "back", "play", "back"])
        {
            Click(button);
            player.Wait(0.2f);
            Assert.Equal(button == "back", lobby.IsActive);
        }

        Click("play");
        player.Wait(0.2f);
        Tap(Key.Escape);
        player.Wait(0.2f);
        Assert.True(lobby.IsActive);
    }

    [Theory]
    [InlineData("key")]
    [InlineData("click")]
    public void A_run_begins_by_Enter_only_after_a_pause(string opener)
    {
        player.SkipGuide();
        player.Wait(1);
        if (opener == "key") Tap(Key.Enter); else Click("play");
        var lobby = UISystem.Instance.defaultScene!;
        // The selection is up while the lobby's own scene is inactive but no run has begun. Going
        // back would break the condition as well as starting.
        PressOn("The selection of a chapter", () => Tap(Key.Enter), () => !lobby.IsActive && player.IsInLobby);
    }

    [Theory]
    [InlineData(EItemGrade.eMagic, 0.3f)]
    [InlineData(EItemGrade.eMagic, 0.5f)]
    [InlineData(EItemGrade.eRare, 0.5f)]
    public void Clicking_on_at_one_place_takes_nothing_apart(EItemGrade grade, float pace)
    {
        player.SkipGuide();
        var bow = player.Give(Bow, 1, grade);
        player.Press("Inventory tab");
        player.Wait(1);
        player.Press(Scenes.Find<Velmora_Inventory>()!.equipGrid.SlotOf(bow)!);
        player.Wait(1);
        var button = player.Find("decompose")!.Placement;
        foreach (float height in (float[])[0.15f, 0.5f, 0.85f])
        {
            // Worked out once, before the first click, so later clicks hit the same spot whatever
            // has opened there. Three heights with six clicks each make 18 clicks, 30% in from the
            // button's low edge.
            var place = button.PointToWorld(new(button.Rect.Low + button.Rect.Size * new Vector2(0.3f, height), 0));
            for (int i = 0; i < 6; i++)
            {
                player.Click(place.AsVector2());
                player.Wait(pace);
            }
        }
        player.UntilAnswered();
        Assert.Contains(bow, Game.data.inventory.items);
    }

    [Fact]
    public void A_guide_waits_for_a_pause()
    {
        // The player made by the field is given back first, since Dispose will reach only the new
        // one.
        player.Dispose();
        player = new(followsGuides: true);
        player.Until(() => UIGuideFocus.Running is not null);
        PressOn("A guide", () => Tap(Key.Escape), () => UIGuideFocus.Running is not null);
    }

    [Fact]
    public void What_comes_up_in_a_fight_waits_for_a_pause()
    {
        player.OpenAll();
        player.Give(ITEMID_CASH, 1000);
        player.Begin();
        var hud = Velmora_HUD.Instance!;
        Runner.Scene.ShowMerchantUI();
        PressOn("The merchant's visit", () => Tap(Key.Escape), () => hud.merchnat.IsOpen);

        (AbilitySelectType, float, float)[] offers =
            [(AbilitySelectType.eLevelUp, 0.3f, 10), (AbilitySelectType.eNextCharSpawn, SteadyPace, BeforeHeNotices)];
        foreach (var (type, pace, seconds) in offers)
        {
            // Read before the offer, so that any choice made from it changes the count.
            int choices = Run.choicesMade;
            hud.abilitySelect.Offer(type, null);
            PressOn("A choice", () => Tap(Key.Digit2), () => Run.choicesMade == choices, pace, seconds: seconds);
            player.Wait(1);
        }

        // Read only now, just before the hero falls, so that nothing earlier in the fight counts
        // as payment for rising.
        long gems = Owned(ITEMID_CASH);
        FellHero();
        player.Until(IsOpen<Velmora_RevivalPopup>);
        PressOn(
            "The offer to rise", () => Click("revivalCash"), () => Owned(ITEMID_CASH) == gems, SteadyPace,
            seconds: BeforeHeNotices);
    }

    [Fact]
    public void An_endless_fight_begins_no_more_before_a_pause()
    {
        player.OpenAll();
        player.Begin(endless: true);
        player.WinRun();
        player.UntilOpen<UIPopup_BattleResult>();
        PressOn("The result", () => Tap(Key.Escape), IsOpen<UIPopup_BattleResult>);
    }

    [Fact]
    public void Who_clicks_on_after_a_rank_game_notices_its_window_before_he_begins_another()
    {
        player.OpenAll();
        player.Begin(DungeonType.RANKGAME);
        player.WinRun();
        var result = player.UntilOpen<UIPopup_BattleResult_RankGame>();
        // The click below is made only once, so it has to wait until the rewards have been shown.
        player.Until(() => result.IsCompleteRewardSequence);
        var place = Visitor.MiddleOf(result.exitLabel) / Screen.Size;      // the lobby's picture has other pixels
        player.Click(place * Screen.Size);
        player.Until(IsOpen<UIPopup_RankScoreQuest>);
        PressOnAtPlay(() => player.Click(place * Screen.Size));
    }

    [Theory]
    [InlineData("key")]
    [InlineData("click")]
    public void Who_presses_on_through_a_reveal_notices_PLAY_below_it(string how)
    {
        player.SkipGuide();
        player.OpenAll();
        player.Give(ITEMID_CASH, 1000);
        player.Give(RoyalBox, 1);
        var window = UISystem.Instance.Show<UIPopup_RankScoreQuest>()!;
        player.Press(window.compTimeBox.listBoxSlot[0]);
        player.Press(window.compTimeBox.popupUI.btnOpenByCash);
        player.UntilOpen<UIScene_GachaRewards>();
        // The button belongs to the window below, so the click lands where PLAY lies even while
        // the reveal covers it.
        Action press = how == "key" ? () => Tap(Key.Enter) : () => Click("btnPlay");
        // Presses on at a steady pace until the reveal is gone, and goes straight over to PLAY
        // without a pause.
        for (; IsOpen<UIScene_GachaRewards>(); player.Wait(SteadyPace)) press();
        PressOnAtPlay(press);
    }

    /// <summary>
    /// The button stays interactable as long as no game has been started, which makes it the sign
    /// that nothing has happened. At a steady pace, three presses have to go unheeded.
    /// </summary>
    void PressOnAtPlay(Action press)
    {
        var window = player.UntilOpen<UIPopup_RankScoreQuest>();
        PressOn("The next game", press, () => window.btnPlay.Interactable, SteadyPace, seconds: BeforeHeNotices);
    }

    /// <summary>
    /// Gives the gems before the fight, so callers must read their count after this returns.
    /// </summary>
    UIPopup_BattleResultCardSelect BeatBoss()
    {
        player.OpenAll();
        player.Give(ITEMID_CASH, 1000);
        player.BeginAtBoss();
        player.WinRun();
        return player.UntilOpen<UIPopup_BattleResultCardSelect>();
    }

    [Fact]
    public void Cards_with_a_price_wait_for_a_pause()
    {
        var table = BeatBoss();
        long gems = Owned(ITEMID_CASH);
        Tap(Key.Digit3);
        // The first press takes a free card; the priced ones can be tested only when they have
        // come up.
        player.Until(() => table.goSpecial.Active);
        PressOn("The priced card", () => Tap(Key.Digit3), () => Owned(ITEMID_CASH) == gems, pause: 1.3f);
    }

    /// <param name="first">The height at which he clicks first, beside the free cards or on one; 0 is for a key.</param>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.5f)]
    [InlineData(0)]
    public void Pressing_on_after_a_boss_buys_nothing(float first)
    {
        BeatBoss();
        long gems = Owned(ITEMID_CASH);
        for (int i = 0; i < 10 && !IsOpen<UIPopup_BattleResult>(); i++)
        {
            // A height of 0.5 applies to the first click alone; those after it are made at 0.3.
            // The loop ends early once the result is open.
            if (first == 0) Tap(Key.Digit3); else player.Click(Screen.Size * new Vector2(0.8f, i == 0 ? first : 0.3f));
            player.Wait(0.5f);
        }
        // Shows that the presses got past the cards, as the gems would also be unchanged if he
        // were stuck there.
        Assert.True(IsOpen<UIPopup_BattleResult>());
        Assert.Equal(gems, Owned(ITEMID_CASH));
    }

    [Fact]
    public void Who_moves_the_focus_to_a_card_buys_it()
    {
        var table = BeatBoss();
        long gems = Owned(ITEMID_CASH);
        player.Wait(1);
        Tap(Key.Digit1);
        player.Wait(1);
        // Tab moves the focus until it is on the third priced card, ten times at most.
        for (int i = 0; i < 10 && Selection.Current != table.specialCards[2].myBtn.Object; i++)
        {
            Tap(Key.Tab);
            player.Wait(0.4f);
        }
        Tap(Key.Enter);
        player.UntilAnswered();
        // Exactly one price is gone, so Enter has bought one card and no more.
        Assert.Equal(gems - CARD_SELECT_GEM_COUNT, Owned(ITEMID_CASH));
    }
}
