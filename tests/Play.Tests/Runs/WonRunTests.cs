/*
 * Wins stages against the built-in server, breaks off at awkward moments and checks that gold,
 * points, cards and health are neither lost nor given twice. The constructor opens everything, and
 * a test reads what the account owns before it begins a run, so that the gain can be compared
 * later. Leave ends a run that is over, Continue restarts the game and takes up a run that goes
 * on, and WinWithBrokenStore and GoToOtherServer keep a win from reaching its server. Many tests
 * finish by comparing the account with a fresh sign-in, which shows that client and server agree.
 */
using static Velmora.Data.DungeonType;
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

/// <summary>From the moment in which the last foe falls, the stage is won, however the player leaves it.</summary>
public sealed class WonRunTests : IDisposable
{
    const long Gold = ItemInfoManager.ITEMID_GOLD;

    readonly Runner player = new();

    public WonRunTests() => player.OpenAll();

    public void Dispose() => player.Dispose();

    static BattleState State => Runner.Scene.battleState;

    // ---- where the run ends with the stage ----

    [Theory]
    [InlineData("chapter", "falling", "closed")]
    [InlineData("chapter", "coins", "closed")]
    [InlineData("chapter", "coins", "home")]
    [InlineData("chapter", "coins", "server lost")]
    [InlineData("Champions' Yard", "falling", "closed")]
    [InlineData("rank game", "falling", "closed")]
    [InlineData("rank game", "coins", "home")]
    [InlineData("rank game", "coins", "server lost")]
    [InlineData("rematch", "falling", "closed")]
    [InlineData("rematch", "coins", "home")]
    [InlineData("rematch", "coins", "server lost")]
    public void A_won_run_is_paid(string kind, string moment, string way)
    {
        // Both are read before the run begins, as everything it brings has to show up as a
        // difference.
        long before = Owned(Gold);
        int points = Points;
        long earned = BeginAtTheEnd(kind);

        // Stopped before the last foe falls, so the server can't have heard of the win when the
        // game is closed.
        if (way == "server lost") player.Server.Stop();
        player.ClearField();
        if (moment == "coins") player.Wait(2);
        Leave(way);

        Assert.False(Run.IsValid());
        // A rank game is measured by its 100 points, the others by gold. The "- 1" turns "above"
        // into "at least": with 1000 before and 50 earned, 1050 passes and 1049 does not. More is
        // allowed, as the last stage need not be the only source.
        if (kind == "rank game") Assert.Equal(points + 100, Points);
        else Expect.Above(before + earned - 1, Owned(Gold));
        player.AssertAccountEqualsFreshSignIn();
    }

    static int Points => Game.data.account.rankGameData.rankgame.RankGamePoint;

    /// <returns>The gold that the run's last stage brings.</returns>
    long BeginAtTheEnd(string kind)
    {
        if (kind == "chapter") player.BeginAtBoss();
        if (kind == "rank game") player.Begin(RANKGAME, chapter: 0);
        if (kind == "rematch") player.Begin(endless: true);
        if (kind == "Champions' Yard")
        {
            // The one kind that is played up to its last stage here, the fifth.
            player.Begin(ELITE, chapter: 0);
            player.PlayTo(5);
        }
        // Holds the premise of the callers: after any other stage the run would go on instead of
        // being paid.
        Assert.True(Run.IsLastStage);
        return BattleMap.stageInfo!.Gold;
    }

    void Leave(string way)
    {
        // A lost server is also followed by a restart, and only then can the kept win be delivered
        // and the message appear.
        if (way != "home") player.Restart();
        if (way == "server lost") Assert.Contains("is saved now", player.Dismiss());
        if (way == "home")
        {
            // There is no way home but the result, which is on its way.
            player.Press(Key.Escape);
            player.Wait(0.5f);
            Assert.Null(player.Find("btnHome"));
            player.LeaveResult();
        }
        // The lobby alone is not enough, since an answer still on its way could change the account
        // that is compared next.
        player.Until(() => player.IsInLobby && !ClientSession.IsWaiting);
    }

    // ---- where another stage follows ----

    [Theory]
    [InlineData(WORLD, "falling", "closed")]
    [InlineData(WORLD, "coins", "closed")]
    [InlineData(WORLD, "cards", "closed")]
    [InlineData(WORLD, "cards", "server lost")]
    [InlineData(SURVIVAL, "falling", "closed")]
    [InlineData(ELITE, "cards", "closed")]
    public void A_won_stage_counts_and_its_cards_come_along(DungeonType dungeon, string moment, string way)
    {
        player.Begin(dungeon, chapter: dungeon == WORLD ? 1 : 0);
        long gold = BattleMap.stageInfo!.Gold;
        if (way == "server lost") player.Server.Stop();
        player.ClearField();
        if (moment == "coins") player.Wait(2);
        if (moment == "cards") player.Until(() => Runner.Scene.abilitySelect.IsOpen);
        // Read before the restart, after which Runner.Scene belongs to the new game. The same
        // number has to be owed there and then really be taken.
        int cards = Runner.Scene.levelupCount;

        player.Restart();
        player.Press("btnYes");
        player.UntilNextStage();
        Assert.Equal(2, Run.stage);
        // Exactly the gold of one stage: a win counted again after the restart would double it.
        Assert.Equal(gold, Run.historyData.earningGold);
        Assert.Equal(cards, Runner.Scene.levelupCount);
        Assert.Equal(cards, TakeCards());
        player.AssertAccountEqualsFreshSignIn();
    }

    [Theory]
    [InlineData("closed")]
    [InlineData("server lost")]
    public void Who_closes_the_game_over_his_second_cards_finds_just_them_again(string way)
    {
        player.Begin();
        // Two cards are owed, so one is left after the first pick. The restart must bring back
        // that second offer, neither the first one nor a new draw.
        Runner.Scene.levelupCount = 2;
        if (way == "server lost") player.Server.Stop();
        player.ClearField();
        var first = ReadCards();
        PickFirstCard();
        var second = ReadCards();
        // Without a difference between the offers, the comparison at the end could not tell which
        // of them came back.
        Assert.NotEqual(first, second);

        Continue();
        Assert.Equal(second, ReadCards());
    }

    /// <summary>Waits until a card can be taken, and returns the abilities on offer.</summary>
    List<long> ReadCards()
    {
        player.Until(() => MayPickCard);
        // Builds a list of its own, so that the first offer stays as it was read when the second
        // one comes.
        return [.. Runner.Scene.abilitySelect.selectionsID];
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_goes_home_while_coins_fly_keeps_the_stage(bool isServerSlow)
    {
        long before = Owned(Gold);
        player.Begin();
        long gold = BattleMap.stageInfo!.Gold;
        player.ClearField();
        if (isServerSlow) player.WhileServerIsSlow(HealAndGoHome); else GoHome();
        Assert.Equal("For getting this far", player.ReadBox());
        player.Press("btnYes");
        player.Until(() => player.IsInLobby);
        // Leaves time for a late answer or message box to arrive before gold, account and boxes
        // are checked.
        player.Wait(1);
        Expect.Above(before + gold - 1, Owned(Gold));
        player.AssertAccountEqualsFreshSignIn();
        Assert.False(MessageBoxes.IsAnyOpen);
    }

    void GoHome()
    {
        player.Press(Key.Escape);
        player.Press("btnHome");
        player.Press("btnYes");
    }

    /// <summary>The server has not heard of all the health yet when the player leaves.</summary>
    void HealAndGoHome()
    {
        // Two changes shortly after each other, to 50 and then 90 percent, so that the later one
        // can still be on its way when the player leaves.
        foreach (float part in (float[])[0.5f, 0.9f])
        {
            Hero.statManager.SetHP(part * Hero.statManager.MaxHP);
            player.Wait(0.1f);
        }
        GoHome();
    }

    [Fact]
    public void The_developers_way_to_the_next_stage_skips_no_result()
    {
        player.BeginAtBoss();
        player.ClearField();
        // The last stage is won, so even this shortcut has to lead to the result, which
        // LeaveResult then needs.
        Runner.Scene.OnGotoNextStage();
        player.LeaveResult();
        player.Until(() => player.IsInLobby);
    }

    /// <summary>Takes all cards that are offered before the fight.</summary>
    int TakeCards()
    {
        int before = Run.GetAbilityID(includeItemAbility: false).Count;
        // The condition acts as well: it picks a card at every check. Both parts of the result are
        // needed, because the last card can still be open when the count is already 0.
        player.Until(() =>
        {
            PickFirstCard();
            return Runner.Scene.levelupCount == 0 && !Runner.Scene.abilitySelect.IsOpen;
        });
        return Run.GetAbilityID(includeItemAbility: false).Count - before;
    }

    [Fact]
    public void An_angel_who_was_not_visited_comes_along_and_so_does_the_health_that_she_gives()
    {
        player.Begin();
        player.Visit("world_corvane/Stage/Angel_Clearing");
        player.ClearField();
        // Takes the cards on offer until the win is settled, but doesn't visit the angel, whose
        // offer has to open after the restart.
        player.Until(() => Runner.Scene.IsWinSettled || TakesCard());
        Continue();
        player.Until(() => Runner.Scene.abilitySelect.IsOpen);
        Assert.Equal(AbilitySelectType.eAngel, Runner.Scene.abilitySelect.abilitySelectType);
        player.Until(() => !Runner.Scene.abilitySelect.IsOpen || TakesCard());
        // Once her card is taken, the offer must not open a second time.
        player.Wait(2);
        Assert.False(Runner.Scene.abilitySelect.IsOpen);

        // In the next stage she is visited, and heals.
        player.Visit("world_corvane/Stage/Angel_Clearing");
        player.ClearField();
        Hero.statManager.SetHP(100);
        player.Until(() => Runner.Scene.IsWinSettled || TakesCard());
        player.WinStage();
        // Sets a health that differs from what the angel's healing left, and UntilAnswered makes
        // sure that the server knows it before the game is closed.
        Hero.statManager.SetHP(0.8f * Hero.statManager.MaxHP);
        player.Wait(0.1f);
        player.UntilAnswered();
        int health = Hero.statManager.hp;
        Continue();
        player.Wait(2);
        Assert.False(Runner.Scene.abilitySelect.IsOpen);
        // The health has to come back within 5 percent, so 1000 may become 950 to 1050. Healing
        // again after the restart would exceed that.
        Assert.InRange(Hero.statManager.hp, 0.95f * health, 1.05f * health);
    }

    /// <summary>
    /// Always returns false, so that it can stand behind an || in a wait: it picks cards at each
    /// check without ever ending the wait itself.
    /// </summary>
    static bool TakesCard()
    {
        PickFirstCard();
        return false;
    }

    /// <summary>
    /// Closes and reopens the game, accepts the offer to go on and returns when the next stage is
    /// there.
    /// </summary>
    void Continue()
    {
        player.Restart();
        player.Press("btnYes");
        player.UntilNextStage();
    }

    // ---- what can't be saved ----

    [Theory]
    [InlineData("chapter")]
    [InlineData("rematch")]
    public void A_win_that_can_not_be_saved_is_reported_again_before_anything_is_asked(string kind)
    {
        long before = Owned(Gold);
        long earned = BeginAtTheEnd(kind);
        WinWithBrokenStore();
        if (kind == "rematch")
        {
            // The win of a rematch is not kept for later, and the player is told so; there is
            // nothing left to mend.
            Assert.Contains("is lost", player.ReadBox());
            return;
        }

        Assert.Contains("still waits in", player.Dismiss());
        // The store has to work before the restart, because the kept win is reported again when
        // the game starts.
        MendStore();
        player.Restart();
        Assert.Contains("is saved now", player.Dismiss());
        Expect.Above(before + earned - 1, Owned(Gold));
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void A_win_for_which_the_disk_has_no_room_is_saved_when_there_is_some()
    {
        long before = Owned(Gold);
        long earned = BeginAtTheEnd("chapter");
        var account = Game.data.account.dbAccount;
        // A directory that already has the name of the win's file keeps that file from being
        // written, as a full disk would. It has to exist before the win.
        Directory.CreateDirectory($"{player.Folder}/unrecorded-win-{account.AccountUID}-{account.RegDate.Ticks}.json");
        WinWithBrokenStore();
        Assert.Contains("still waits in", player.Dismiss());

        MendStore();
        player.Restart();
        Assert.Contains("is saved now", player.Dismiss());
        Expect.Above(before + earned - 1, Owned(Gold));
    }

    [Theory]
    [InlineData("chapter", false)]
    [InlineData("stage", false)]
    [InlineData("chapter", true)]       // in a file of an earlier version
    public void A_win_waits_for_its_server_while_the_player_is_at_another(string kind, bool isOldFile)
    {
        // "stage" wins the first stage, after which the run goes on; "chapter" wins the last one,
        // after which it is over. The two therefore end in different messages.
        if (kind == "stage") player.Begin(); else BeginAtTheEnd(kind);
        player.Server.Stop();
        player.ClearField();
        var account = Game.data.account.dbAccount;
        GoToOtherServer();
        // Both servers give the account the same UID, and only the registration date tells the two
        // apart. The win must not be credited to the wrong one.
        Assert.Equal(account.AccountUID, Game.data.AccountUID);
        Assert.NotEqual(account.RegDate, Game.data.account.dbAccount.RegDate);
        // The older name has no registration date in it. Single also checks that exactly one win
        // was kept.
        if (isOldFile) File.Move(KeptWins.Single(), $"{player.Folder}/unrecorded-win-{account.AccountUID}.json");
        // A run at the other server must neither use up the kept win nor remove it.
        player.Begin();

        GoToOtherServer();
        // Back at the first server, the run is offered from stage 2, or the finished chapter is
        // reported as saved. Either way the file has to be gone afterwards.
        if (kind == "stage") Assert.Contains("stage 2", player.ReadBox());
        else Assert.Contains("is saved now", player.Dismiss());
        Assert.Empty(KeptWins);
    }

    string[] KeptWins => Directory.GetFiles(player.Folder, "unrecorded-win-*");

    /// <summary>Starts the game anew with the store of another server; the second time with the first one's.</summary>
    void GoToOtherServer()
    {
        player.Server.Stop();
        // Swaps the two stores by way of a third name. The first call finds no other store, so it
        // only puts the current one aside and the server starts with none. The second call brings
        // that one back and puts the newer one aside.
        string store = BuiltInServer.Store, other = $"{store}.other", left = $"{store}.left";
        File.Move(store, left);
        if (File.Exists(other)) File.Move(other, store);
        File.Move(left, other);
        player.Restart(signsIn: false);
        // These presses sign in as a guest. They are emptied in the lobby so that they don't
        // answer the boxes that a test wants to read.
        player.Presses = ["btnNo", "btnAgree", "btnGuest"];
        player.Until(() => player.IsInLobby);
        player.Presses = [];
        player.UntilAnswered();
    }

    /// <summary>Wins a stage that the server can't save, and gives up.</summary>
    void WinWithBrokenStore()
    {
        const string Fault = "out of order";
        player.ExpectedErrors.Add(Fault);
        // The trigger aborts every update of this table, while reading still works. It stays in
        // the store, even over a restart, until MendStore drops it.
        player.ChangeStore(
            $"CREATE TRIGGER Fault BEFORE UPDATE ON GdPlayDataJSON BEGIN SELECT RAISE(ABORT, '{Fault}'); END");
        player.ClearField();
        player.Press("btnOK");
        player.Press("btnNo");
        player.Until(() => player.IsInLobby);
    }

    void MendStore() => player.ChangeStore("DROP TRIGGER Fault");

    [Fact]
    public void Whoever_goes_on_when_the_server_has_recovered_keeps_the_win()
    {
        player.Begin();
        WinWithBrokenStore();
        Assert.Contains("stage 1", player.ReadBox());
        // Mended while the question is still open. The box speaks of stage 1, since the win is not
        // saved, yet going on has to deliver it and lead to stage 2.
        MendStore();
        player.Press("btnYes");
        player.UntilNextStage();
        Assert.Equal(2, Run.stage);
    }

    // ---- a fall ----

    [Theory]
    [InlineData(WORLD, 1)]
    [InlineData(WORLD, 2)]
    [InlineData(SURVIVAL, 1)]
    public void Closing_the_game_while_the_hero_falls_does_not_help_him_up(DungeonType dungeon, int stage)
    {
        player.ReachLevel(2);      // an account without experience would get up again by itself
        // The second hero matters in SURVIVAL only, where he has to take over after the restart.
        // In a chapter the fallen hero comes back with 0 health and the revival popup.
        player.Begin(dungeon, chapter: dungeon == WORLD ? 1 : 0, party: [EHeroType.eQuessa, EHeroType.eIronveil]);
        player.PlayTo(stage);
        FellHero();
        player.Cheat("Velmora_AddGold", new { amount = 1 });        // answered once the server has heard of the fall

        Continue();
        // Either outcome shows that the fall was remembered; a hero standing up with health would
        // mean that closing the game had helped.
        if (dungeon == SURVIVAL) player.Until(() => Game.currentHeroType == EHeroType.eIronveil);
        else
        {
            player.Until(() => Scenes.Find<Velmora_RevivalPopup>() is not null);
            Assert.Equal(0, Hero.statManager.hp);
        }
    }
}
