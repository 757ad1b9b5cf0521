/*
 * Plays elite, survival and rank game runs from the lobby and back, with most of the weight on how
 * one survival hero replaces another. When a hero falls, the client moves on to the next at once,
 * as Game.currentHeroType shows, while Run.uidChar follows when the server has answered. The tests
 * strike in that gap with slow or lost answers, restarts and further falls. LetTheNextOneTakeOver
 * plays a whole change and counts its cards, AssertFights checks that client, run and field agree
 * on the hero, and BackInTheLobby ends a run and compares the account with a fresh sign-in.
 */
using static Velmora.Data.DungeonType;
using static Velmora.Data.EHeroType;
using static Velmora.Play.Tests.DungeonGuest;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>Elite, survival and rank game, from their doors to the lobby.</summary>
public sealed class DungeonRunTests : IDisposable
{
    readonly Runner player = new();

    /// <summary>
    /// Runs before each test, as xunit makes a new instance for each; the parties need heroes whom
    /// a new account does not have open.
    /// </summary>
    public DungeonRunTests() => player.Cheat("AllOpen");

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Abilities that come from items are left out, so that the counts are of picks alone.
    /// </summary>
    static List<long> Abilities => Run.GetAbilityID(includeItemAbility: false);

    [Fact]
    public void A_double_click_in_the_yard_costs_one_ticket_and_five_champions_fall()
    {
        player.OpenEventsPage();
        player.OpenPanel(ELITE);
        player.Choose(eIronveil);
        // The place is worked out once, before the first click, because the button may be gone by
        // the second. The second click then hits whatever is there.
        var play = Visitor.MiddleOf(player.Find("play")!);
        player.Click(play);
        player.Click(play);
        player.Press(Key.Escape);
        player.Presses = ["btnNo"];     // once the stage is loading, Esc asks whether to quit
        player.UntilNextStage();
        player.Presses = [];
        Assert.Equal(ELITE, Run.DungeonType);
        Assert.Equal(Character(eIronveil).CharacterUID, Run.uidChar);
        Assert.Equal(1, Owned(Dungeon(ELITE).TicketID));

        player.PlayTo(5);

        // No card is offered after the last fight.
        Runner.Scene.levelupCount++;
        // With a level-up still pending, the run must nevertheless end; a card offered here would
        // keep it valid and the wait would fail.
        player.ClearField();
        player.Until(() => !Run.IsValid());
        BackInTheLobby();
        Expect.Above(0, Character(eIronveil).CharacterExp);
    }

    [Fact]
    public void Three_heroes_follow_each_other_and_replace_what_the_fallen_one_took_along()
    {
        EnterTheNight(eOluma, eTavor, eQuessa);
        AssertFights(eOluma);
        player.PlayTo(2);
        // Each pass sends in the next of the party, so the one who arrived in the first pass is
        // the one who falls in the second.
        foreach (var (fallen, next) in new[] { (eOluma, eTavor), (eTavor, eQuessa) })
        {
            LearnOwnAbilities(fallen, 2);
            var before = Abilities;
            int picks = LetTheNextOneTakeOver();

            AssertFights(next);
            // One pick for each ability that belonged to the fallen hero. If he held two of his
            // own among five, there are two picks, five abilities remain, and none of them is his.
            Assert.Equal(before.Count(id => OwnerOf(id) == fallen), picks);
            Assert.Equal(before.Count, Abilities.Count);
            Assert.DoesNotContain(fallen, Abilities.Select(OwnerOf));
            // The new hero must still be the one who fights after a change of stage.
            player.PlayTo(Run.stage + 1);
            AssertFights(next);
        }

        // Nobody is left in reserve, so this fall ends the run and brings the result.
        FellHero();
        player.Until(() => Scenes.Find<UIPopup_BattleResult>() is { IsCompleteRewardSequence: true });
        Assert.EndsWith(" per hero", Scenes.Find<UIPopup_BattleResult>()!.expCharacter.textGain!.Content);
        BackInTheLobby();
        // The night costs one ticket, however many heroes take part.
        Assert.Equal(1, Owned(Dungeon(SURVIVAL).TicketID));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_night_that_is_cut_off_after_a_fall_goes_on_with_the_next_hero_and_his_picks(int stage)
    {
        EnterTheNight(eQuessa, eIronveil);
        player.PlayTo(stage);
        LearnOwnAbilities(eQuessa, 1);
        LetTheNextOneTakeOver();
        var picks = Abilities;

        GoOnAfterRestart();
        AssertFights(eIronveil);
        Assert.Equal(stage, Run.stage);
        // Only the set of picks has to survive the restart, not its order, so both sides are
        // sorted.
        Assert.Equal(picks.Order(), Abilities.Order());
        // The maximum is cut to a whole number, so a fraction lost on the way is no failure.
        Assert.Equal((int)Hero.statManager.MaxHP, Hero.statManager.hp);
        Assert.Equal(Hero.statManager.MaxMP, Hero.statManager.mp);
        // The run's list and the hero's skills are separate: a pick can be on record and still do
        // nothing unless the hero has been given its passive.
        Assert.All(picks, id => Assert.True(HasPassive(id), $"The hero lacks ability {id}"));

        FellHero();
        BackInTheLobby();
    }

    [Fact]
    public void A_card_that_outlasts_the_program_and_its_hero_waits_for_the_next_one_and_comes_once()
    {
        EnterTheNight(eQuessa, eIronveil, eOluma);
        // The cleared field brings up a card, which is deliberately left unpicked over the
        // restart.
        player.ClearField();
        player.Until(() => Runner.Scene.abilitySelect.IsOpen);
        GoOnAfterRestart();
        // Quessa falls with her card still open, so it has to pass to Ironveil.
        FellHero();
        player.Until(() => Runner.Scene.abilitySelect.IsOpen);
        Assert.False(Runner.Scene.nextHeroBanner.IsOn);
        AssertFights(eIronveil);

        // Picks until no level-up is pending, so that a card shown after the next restart could
        // only be one that comes twice.
        player.Presses = ["Card1"];
        player.Until(() => Runner.Scene is { levelupCount: 0, abilitySelect.IsOpen: false });
        player.Presses = [];
        LetTheNextOneTakeOver();
        // Noted after the change of heroes. The restart must bring back the same picks with no
        // card pending.
        var (made, abilities) = (Run.choicesMade, Abilities);
        GoOnAfterRestart();
        Assert.Equal((0, made), (Runner.Scene.levelupCount, Run.choicesMade));
        Assert.Equal(abilities.Order(), Abilities.Order());
    }

    void GoOnAfterRestart()
    {
        // Starts the program again and accepts its offer to go on with the run.
        player.Restart();
        player.Press("btnYes");
        player.UntilNextStage();
    }

    [Fact]
    public void A_lost_answer_at_the_change_of_heroes_skips_nobody_and_doubles_no_pick()
    {
        EnterTheNight(eQuessa, eIronveil, eOluma);
        // One own ability means one card at the change, and its pick is what sends the request for
        // the next hero.
        LearnOwnAbilities(eQuessa, 1);
        FellHero();
        // Hooked in before the pick, or the answer could arrive unharmed.
        LoseAnswerTo(nameof(SPAWN_NEXT_CHAR_REQ));
        player.Press("Card1");
        player.Dismiss();
        player.Press("btnYes");
        player.Until(() => Run.uidChar == Character(eIronveil).CharacterUID);

        // The pick was made once on the server and asked for again after the error, yet only one
        // ability may stand.
        Assert.Single(Abilities);
        player.PlayTo(2);
        AssertFights(eIronveil);
        // Of the party of three, two are on this list while Ironveil is already fighting.
        Assert.Equal(2, Run.historyData.listReserveChar.Count);
        player.WinRun();
        BackInTheLobby();
    }

    [Fact]
    public void Nobody_is_sent_in_twice_when_two_fall_before_the_server_has_answered()
    {
        EnterTheNight(eQuessa, eIronveil, eOluma);
        player.WhileServerIsSlow(() =>
        {
            // Both falls happen before the first answer: the client has Ironveil on the field
            // while the server still knows only of Quessa.
            FellHero();
            player.Until(() => Game.currentHeroType == eIronveil);
            FellHero();
            player.Wait(3);
        });
        // Waits for the server's view to leave Quessa and for a living hero, since the client's
        // view alone runs ahead.
        player.Until(() => Run.uidChar != Character(eQuessa).CharacterUID && Runner.Scene.IsPlayerAlive);
        player.UntilAnswered();
        AssertFights(eOluma);

        // If somebody had been sent in twice, a further hero would take over here and the run
        // would not end.
        FellHero();
        BackInTheLobby();
    }

    [Fact]
    public void Who_falls_before_his_cards_are_chosen_leaves_them_to_the_next_whom_the_server_pays()
    {
        EnterTheNight(eQuessa, eIronveil, eOluma);
        // Two own abilities leave two cards. Ironveil falls before he can pick either, so both
        // must wait for Oluma.
        LearnOwnAbilities(eQuessa, 2);
        FellHero();
        player.Until(() => Game.currentHeroType == eIronveil);
        FellHero();
        player.Presses = ["Card1"];
        // The picks count only once both are on the list and the selection has closed.
        player.Until(() => Abilities.Count == 2 && !Runner.Scene.abilitySelect.IsOpen);
        player.Presses = [];
        player.UntilAnswered();
        AssertFights(eOluma);
        player.PlayTo(2);
        AssertFights(eOluma);
    }

    [Fact]
    public void Who_has_taken_the_first_card_of_the_next_hero_takes_another_with_each_press()
    {
        EnterTheNight(eQuessa, eIronveil);
        // Three own abilities give three cards in a row, one for each press below.
        LearnOwnAbilities(eQuessa, 3);
        FellHero();
        player.Until(() => Runner.Scene.abilitySelect.IsOpen);
        player.Wait(2);
        int before = Run.choicesMade;
        for (int card = 1; card <= 3; card++)
        {
            player.Press(Key.Digit1);
            player.Wait(1);
            // A press that was swallowed or counted twice would show at once: after the second
            // card the count must be exactly two higher than before.
            Assert.Equal(before + card, Run.choicesMade);
        }
    }

    [Fact]
    public void A_stage_counts_before_the_cards_of_the_hero_who_arrives_as_its_last_foe_falls()
    {
        EnterTheNight(eQuessa, eIronveil);
        LearnOwnAbilities(eQuessa, 2);
        // Repeated, because further waves may still come. It ends with one foe standing and none
        // left to spawn, so the next fall of a foe wins the stage.
        player.Until(() =>
        {
            // The foes are copied to a list first, as felling them may change Foes during the
            // loop.
            Foes.Skip(1).ToList().ForEach(Fell);
            return Foes.Count == 1 && StageSpawnManager.Instance!.IsSpawnComplete();
        });
        FellHero();
        player.Until(() => Runner.Scene.nextHeroBanner.IsOn);
        // The last foe falls while the next hero is only announced, so the win and the change of
        // heroes overlap.
        Foes.ForEach(Fell);
        player.Until(() => Runner.Scene.abilitySelect.IsOpen);
        int cards = Runner.Scene.levelupCount;
        Expect.Above(1, cards);

        GoOnAfterRestart();
        AssertFights(eIronveil);
        // Stage 2 after the restart shows that the win was on record before any card was picked,
        // and the number of cards is unchanged.
        Assert.Equal((2, cards), (Run.stage, Runner.Scene.levelupCount));
    }

    [Fact]
    public void The_night_can_be_left_before_the_server_has_heard_of_the_next_hero()
    {
        EnterTheNight(eQuessa, eIronveil);
        LearnOwnAbilities(eQuessa, 1);
        FellHero();
        // The banner marks the moment when the next hero is announced but his card is not yet
        // picked, so the server has not been asked for him.
        player.Until(() => Runner.Scene.nextHeroBanner.IsOn);
        player.Press(Key.Escape);
        player.Press("btnHome");
        player.Presses = ["btnYes", "closeArea", "exitButton"];
        player.Until(() => player.IsInLobby);

        Assert.False(Run.IsValid());
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void Rank_games_move_the_points_that_their_results_show()
    {
        player.ReachLevel(2);      // an account without experience would get up again by itself
        // Both games are played on one account, so the second builds on the first: the win leads
        // to 1100, and the defeat takes 50 from that.
        foreach (var (isWon, points) in new[] { (true, 1100), (false, 1050) })
        {
            player.Begin(RANKGAME, chapter: 0);
            if (isWon) player.WinRun(); else FellHero();
            player.Until(() => Scenes.Find<UIPopup_BattleResult_RankGame>() is not null);
            player.Wait(5);

            Assert.Equal(points, Game.data.account.rankGameData.rankgame.RankGamePoint);
            // The screen groups thousands, so the expected text is formatted in the same way.
            Assert.Equal($"{points:N0}", Scenes.Find<UIPopup_BattleResult_RankGame>()!.RP.Content);
            BackInTheLobby();
        }
    }

    [Fact]
    public void Leaving_a_rank_game_costs_points_and_the_question_says_so()
    {
        player.Begin(RANKGAME, chapter: 0);
        // Wins first, so that there are points to lose. Leaving the second game then costs the
        // same 50 as a defeat: 1100 becomes 1050.
        player.WinRun();
        BackInTheLobby();
        player.Begin(RANKGAME, chapter: 0);

        player.Press(Key.Escape);
        player.Press("btnHome");
        // Read before the answer, as btnYes closes the box.
        Assert.Contains("can cost you points", player.ReadBox());
        player.Press("btnYes");
        player.Until(() => player.IsInLobby);
        Assert.Equal(1050, Game.data.account.rankGameData.rankgame.RankGamePoint);
    }

    /// <summary>The server does its work, but the client gets an error in place of the next such answer.</summary>
    static void LoseAnswerTo(string request)
    {
        var transport = ClientSession.Instance.transport!;
        var deliver = transport.handlePacket!;
        // Wraps the transport's handler. At the first matching answer it puts the old handler back
        // before delivering a refusal, so later answers arrive as they are; other packets pass
        // through meanwhile.
        transport.handlePacket = (type, answer) =>
        {
            bool isLost = type == PacketTypes.AnswerTo(request);
            if (isLost) transport.handlePacket = deliver;
            deliver(type, isLost ? PacketTypes.Refuse(request) : answer);
        };
    }

    void EnterTheNight(params EHeroType[] party)
    {
        player.OpenEventsPage();
        player.OpenPanel(SURVIVAL);
        player.Choose(party);
        player.Press("play");
        player.UntilNextStage();
    }

    static EHeroType OwnerOf(long ability) => GameInfoManager.Instance.ability.Get(ability)!.HeroType;

    static bool HasPassive(long ability)
    {
        var passive = GameInfoManager.Instance.ability.Get(ability)!.LoadAsset<PassiveSkillAsset>()!;
        // Level 0 means that the hero does not have the skill.
        return Hero.skillManager.GetSkillLevel(passive) > 0;
    }

    static void LearnOwnAbilities(EHeroType hero, int count)
    {
        var own = GameInfoManager.Instance.ability.FindAllAbilities(hero)!;
        // Takes only abilities with a tier that the run does not hold yet.
        var open = own.Where(row => row is { IsAbility: true, Tier: > 0 } && !Abilities.Contains(row.ID));
        // The list is completed before the first ability is given, because the filter reads
        // Abilities, which giving changes. If fewer than count are open, fewer are given.
        foreach (var row in open.Take(count).ToList())
            Runner.Scene.GiveAbility(row.ID, showSystemMsg: false, recordToPlayData: true);
    }

    /// <returns>How many cards the player had to pick.</returns>
    int LetTheNextOneTakeOver()
    {
        // Noted before the fall, since a change of Run.uidChar is the sign that the next hero is
        // in.
        long fallen = Run.uidChar;
        FellHero();
        for (int picks = 0; ; picks++)
        {
            player.Until(() => Run.uidChar != fallen || MayPickCard);
            // Checked before a card is picked, so a change without cards returns 0 and one with
            // two cards returns 2.
            if (Run.uidChar != fallen) return picks;
            Assert.Equal(AbilitySelectType.eNextCharSpawn, Runner.Scene.abilitySelect.abilitySelectType);
            // Esc, pressed twice, must not get round the choice: the card has to be there for the
            // pick afterwards.
            player.Press(Key.Escape);
            player.Wait(0.5f);
            player.Press(Key.Escape);
            player.Press("Card1");
        }
    }

    static void AssertFights(EHeroType hero)
    {
        // The client's choice, the run's record and the hero on the field can differ during a
        // change, so all three are compared.
        Assert.Equal(hero, Game.currentHeroType);
        Assert.Equal(Character(hero).CharacterUID, Run.uidChar);
        Assert.Equal(hero.ToString(), Hero.statName);
        Assert.False(Hero.IsDead);
    }

    void BackInTheLobby()
    {
        // Leaves the result screen first; the run must then be over, and the client's account must
        // equal what the server tells at a new sign-in.
        player.LeaveResult();
        player.Until(() => player.IsInLobby);
        Assert.False(Run.IsValid());
        player.AssertAccountEqualsFreshSignIn();
    }
}
