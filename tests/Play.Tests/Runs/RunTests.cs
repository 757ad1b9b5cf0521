/*
 * Plays runs through deaths, server stops, refusals and restarts, and checks that the run and the
 * account still agree. The constructor begins a run at its first stage; JumpToBoss shortens the
 * way to the end, Continue restarts the game and takes the run up again, and AssertLeadsToLobby
 * checks the way out. Run keeps the current stage in stageData and the finished ones in
 * historyData, so many checks follow values from one to the other. Stopping the server before a
 * win is reported is what creates the gaps that the tests are about.
 */
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

/// <summary>A run through thick and thin: whatever goes wrong, there is a way on, and all is paid once.</summary>
public sealed class RunTests : IDisposable
{
    const long Gold = ItemInfoManager.ITEMID_GOLD;

    readonly Runner player = new();

    public RunTests()
    {
        player.OpenAll();
        player.Begin();
    }

    public void Dispose() => player.Dispose();

    static BattleState State => Runner.Scene.battleState;

    [Fact]
    public void A_chapter_pays_the_gold_of_its_rows_and_the_very_items_that_were_seen_to_drop()
    {
        // The first run also pays the missions of the chapters that were opened.
        JumpToBoss();
        player.WinRun();
        player.LeaveResult();
        player.Begin();

        List<DB_Item> seen = [];
        // Taken after the second run has begun, so that the payments of the first one stay out of
        // the gains.
        var before = Sums(Game.data.inventory.items).ToDictionary();
        while (true)
        {
            // The stage and its row are fetched before the win, because winning moves Run on to
            // the next stage.
            var stage = Run.stageData;
            var row = BattleMap.stageInfo!;
            player.WinStage();

            // The first run may have brought a relic that finds gold.
            float bonus = Hero.statManager.finalStat.dungeonGoldRatio;
            // The product is cut to a whole number: a row with 100 gold and a bonus of 0.25 pays
            // 125.
            Assert.Equal((long)((1 + bonus) * row.Gold), stage.earningGold);
            seen.AddRange([.. stage.dropItems, new() { ItemID = Gold, ItemCount = stage.earningGold }]);
            if (State == BattleState.eWorldClear) break;
            player.EnterGate();
        }

        var arenas = Velmora_SceneManager.Instance.PlayedArenas;
        // An arena may not return within the next two stages: A, B, C, A is allowed, A, B, A is
        // not.
        Assert.All(arenas, (arena, i) => Assert.DoesNotContain(arena, arenas.Skip(i + 1).Take(2)));

        player.UntilAnswered();
        var gains = Sums(Game.data.inventory.items)
            .Select(sum => sum with { Count = sum.Count - before.GetValueOrDefault(sum.ID) });
        // Both sides are ordered by item ID. Items that did not change are left out, while a loss
        // would stay in as a negative count and fail the test.
        Assert.Equal(Sums(seen), gains.Where(gain => gain.Count != 0));

        static List<(long ID, long Count)> Sums(List<DB_Item> items) =>
        [
            .. from item in items
               group item.ItemCount by item.ItemID into same
               orderby same.Key
               select (same.Key, same.Sum()),
        ];
    }

    // ---- death at an awkward moment ----

    [Fact]
    public void A_won_stage_cannot_be_lost_any_more()
    {
        // The field must be cleared first: from then on neither deadly damage nor a direct call of
        // ProcessFail may turn the win into a defeat.
        player.ClearField();
        Hero.ChangeHP(-1e9f, null);
        Runner.Scene.ProcessFail();
        player.WinStage();
        Assert.Equal(BattleState.eGateOpen, State);
        Assert.True(Runner.Scene.IsPlayerAlive);
    }

    [Theory]
    [InlineData(true, BattleState.eWorldClear)]
    [InlineData(false, BattleState.eFail)]
    public void When_hero_and_boss_fall_together_the_revival_decides(bool revives, BattleState outcome)
    {
        player.Cheat("Velmora_AddExp", new { exp = 1 });
        JumpToBoss();
        // FellFollowers works through its side effects and returns false, so the wait ends only
        // when everything has spawned. Until then each check fells the followers, to bring on the
        // next ones, and heals the hero so that he survives.
        player.Until(() => StageSpawnManager.Instance!.IsSpawnComplete() || FellFollowers());
        player.Until(() => Foes.Count > 1);
        // No frame passes between these two lines, so the foes and the hero fall at the same
        // moment.
        Foes.ForEach(Fell);
        FellHero();

        player.Until(() => Scenes.Find<Velmora_RevivalPopup>() is not null);
        var popup = Scenes.Find<Velmora_RevivalPopup>()!;
        player.Press(revives ? popup.revivalTicket : popup.exit);
        // The outcome is read only when the run is over. A revived hero has no foe left to fight
        // and wins; otherwise the run is lost although the boss is dead.
        player.Until(() => !Run.IsValid());
        Assert.Equal(outcome, State);
        AssertLeadsToLobby();

        static bool FellFollowers()
        {
            Foes.FindAll(foe => foe.monsterGrade != MonsterGrade.eBoss).ForEach(Fell);
            Hero.statManager.SetHP(Hero.statManager.MaxHP);
            return false;
        }
    }

    [Fact]
    public void Health_that_an_ability_adds_is_shown_when_it_is_taken_but_not_again_in_each_stage()
    {
        long health = Practice.BattleRange.FindAbility("max_health").ID;
        Runner.Scene.GiveAbility(health, showSystemMsg: false, recordToPlayData: true);
        // Taking the ability shows a number for the added health. The next stage applies it again,
        // but must do so without a number.
        Assert.NotEmpty(Runner.Scene.Numbers!.Active);
        player.PlayTo(2);
        Assert.Empty(Runner.Scene.Numbers!.Active);
    }

    // ---- a server that is lost or refuses ----

    [Fact]
    public void An_arena_that_cannot_be_loaded_leads_back_to_the_lobby()
    {
        player.ExpectedErrors.Add("Nowhere");
        Velmora_SceneManager.Instance.LoadNextSceneAsync("world_corvane/Stage/Nowhere");
        Velmora_SceneManager.Instance.GotoNextScene();
        player.Dismiss();
        player.Until(() => player.IsInLobby);
    }

    [Fact]
    public void The_server_may_restart_at_the_gate_and_a_bargain_struck_meanwhile_is_kept()
    {
        const long Bargain = 201;
        player.ClearField();
        player.Server.Stop();
        player.WinStage();
        // Given after the win but before the server is back, so the ability must neither get lost
        // nor be entered twice when the report finally arrives.
        Runner.Scene.GiveAbility(Bargain, showSystemMsg: false, recordToPlayData: true);
        var abilities = Run.GetAbilityID(includeItemAbility: false).Order().ToList();
        Runner.Scene.OnGotoNextStage();
        player.Wait(3);
        // After three seconds without an answer the client has to show that it is waiting.
        Assert.True(ClientSession.IsWaiting, "The player sees only a dark screen");

        player.Server.Start();
        player.UntilNextStage();
        Assert.False(ClientSession.IsWaiting);
        Assert.Equal(2, Run.stage);
        Assert.Equal(abilities, Run.GetAbilityID(includeItemAbility: false).Order());
        player.PlayTo(3);
        Assert.Single(Run.historyData.abilityIDs, Bargain);
    }

    [Fact]
    public void The_server_may_restart_before_the_end_is_answered_and_again_before_the_card_is_bought()
    {
        JumpToBoss();
        player.ClearField();
        player.Server.Stop();
        player.WinStage();
        long dropped = Run.stageData.dropItems.Where(item => item.ItemID == Gold).Sum(item => item.ItemCount);
        // Worked out while the server is down, before anything is paid: gold can come from the
        // run's earnings and as dropped items, and both must reach the account exactly once.
        long gold = Owned(Gold) + Run.earningGold + dropped;
        player.Wait(1);
        player.Server.Start();
        player.Until(() => Scenes.Find<UIPopup_BattleResultCardSelect>() is not null);
        Assert.Equal(gold, Owned(Gold));

        var pick = Scenes.Find<UIPopup_BattleResultCardSelect>()!;
        // The restart breaks the connection while the cards are open, so the purchase has to get
        // through on a new one.
        player.Server.Stop();
        player.Server.Start();
        long tickets = Game.data.inventory.Ticket;
        player.Press(pick.normalCards[0].myBtn);
        player.Press(pick.specialCards[0].myBtn);
        player.UntilAnswered();
        // Two cards were pressed, but the price is taken only once.
        Assert.Equal(tickets - ItemInfoManager.CARD_SELECT_TICKET_COUNT, Game.data.inventory.Ticket);
        AssertLeadsToLobby();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_refused_report_can_be_tried_again_or_given_up(bool isEnd)
    {
        if (isEnd) JumpToBoss();
        // Deletes the run on the server while the client plays on, so the report of the win is
        // refused.
        player.AskBehindItsBack(new DELETE_GAME_PLAYDATA_REQ());
        player.ClearField();
        // OK closes the first refusal and Yes tries again; the run is still gone, so a second
        // refusal follows, and OK and No give up.
        foreach (string button in new[] { "btnOK", "btnYes", "btnOK", "btnNo" }) player.Press(button);

        // The lobby offers to go on with the run; the player has had enough.
        player.Until(() => player.IsInLobby);
        player.Press("btnNo");
        player.UntilAnswered();
        Assert.False(Run.IsValid());
        Assert.Equal(1, Clock.TimeFactor);
    }

    [Fact]
    public void Neither_the_back_key_nor_a_reconnect_that_finds_the_run_gone_traps_the_player()
    {
        JumpToBoss();
        player.AskBehindItsBack(new DELETE_GAME_PLAYDATA_REQ());
        player.ClearField();
        player.Press("btnOK");
        player.Until(() => player.Find("btnNo") is not null);
        // The login comes while the question whether to try again is open, and its answer says
        // that the run no longer exists.
        ClientSession.Instance.Send_LOGIN_REQ(ClientSession.Instance.LoginID!);
        player.UntilAnswered();
        player.Dismiss();

        // These are pressed whenever they appear during the wait, as the test does not fix which
        // windows come or in what order.
        player.Presses = ["btnOK", "btnNo"];
        player.Until(() => player.IsInLobby && Clock.TimeFactor == 1);
    }

    [Fact]
    public void A_reconnect_in_the_fight_loses_nothing_of_the_stage()
    {
        player.Until(() => Foes.Count > 1);
        Fell(Foes[0]);
        player.Until(() => Run.stageData.killCount == 1);
        ClientSession.Instance.Send_LOGIN_REQ(ClientSession.Instance.LoginID!);
        player.UntilAnswered();
        long gold = BattleMap.stageInfo!.Gold;
        // Fetched after the reconnect, so that the kills are compared with the stage data the
        // client goes on with.
        var stage = Run.stageData;
        Assert.NotEqual(0, stage.killCount);    // the hero may have felled more while the server was busy

        player.PlayTo(2);
        Assert.Equal(gold, Run.historyData.earningGold);
        Assert.Equal(stage.killCount, Run.historyData.killCount);
    }

    // ---- a program that is killed ----

    [Theory]
    [InlineData("in the fight", 2)]
    [InlineData("over the cards", 3)]
    [InlineData("at the open gate", 3)]
    public void A_run_goes_on_at_the_next_start_with_all_that_its_finished_stages_gave(string moment, int stage)
    {
        // The expected stage shows when a stage counts as finished: in the fight it is still 2,
        // but once the field of stage 2 is cleared it is 3, even if no card was chosen yet.
        player.WinStage();
        Hero.statManager.SetHP(Hero.statManager.MaxHP);
        player.EnterGate();
        if (moment != "in the fight") player.ClearField();
        if (moment == "over the cards") player.Until(() => Runner.Scene.abilitySelect.IsOpen);
        if (moment == "at the open gate")
        {
            player.WinStage();
            player.Until(() => Run.stage == stage);
        }
        // With nothing left to send, the values noted below are also what the server knows; noted
        // earlier, they could differ from what the restart brings back.
        player.Until(() => ClientSession.Instance.IsAtRest);
        var history = Run.historyData;
        float health = Run.stageData.charHP;
        var abilities = Run.GetAbilityID(includeItemAbility: false);

        Continue();
        Assert.Equal(stage, Run.stage);
        Assert.Equal(history.earningGold, Run.earningGold);
        Assert.Equal(history.rogueLikeExp, Run.rogueLikeExp);
        Assert.Equal(abilities, Run.GetAbilityID(includeItemAbility: false));
        // Health may be off by two percent: 10 points at a health of 500.
        Assert.Equal(health, Hero.statManager.hp, tolerance: 0.02 * health);
        player.PlayTo(stage + 1);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void Closing_the_game_does_not_undo_a_death()
    {
        player.Cheat("Velmora_AddExp", new { exp = 1 });
        var secondWind = Practice.BattleRange.FindAbility("second_wind");
        Runner.Scene.GiveAbility(secondWind.ID, showSystemMsg: false, recordToPlayData: true);
        player.PlayTo(2);
        FellHero();
        player.Until(() => Scenes.Find<Velmora_RevivalPopup>() is not null);
        player.AssertAccountEqualsFreshSignIn();

        Continue();
        // The same death must be waiting after the restart: the offer opens again and the hero is
        // not alive.
        player.Until(() => Scenes.Find<Velmora_RevivalPopup>() is not null);
        Assert.False(Runner.Scene.IsPlayerAlive);
    }

    void Continue()
    {
        player.Restart();
        player.Press("btnYes");
        player.UntilNextStage();
    }

    /// <summary>Jumps to the boss, since the nine stages before would only take time.</summary>
    void JumpToBoss()
    {
        player.BeginAtBoss();
        // Waits for foes and for the end of the boss's camera scene, so callers can fight at once.
        player.Until(() => Foes.Count > 0 && !BattleScene.IsBossCamTime);
    }

    void AssertLeadsToLobby()
    {
        player.LeaveResult();
        // Being in the lobby is not enough: the clock must also run at normal speed again after
        // the result window.
        player.Until(() => player.IsInLobby && Clock.TimeFactor == 1);
        player.AssertAccountEqualsFreshSignIn();
    }
}
