/*
 * Plays endless runs through a Runner and checks their tickets, report, repeats and auto-play
 * settings. xUnit builds a new instance for each test, so the constructor and Dispose enclose one
 * player whose dungeons a cheat has opened. Report and Tickets read static client state, which is
 * why the tests compare with values noted earlier in the same run. WinFight carries a fight to the
 * end of its rewards; from there a test lets the next fight come, leaves, or waits for a refusal.
 */
using static Velmora.Play.Tests.RunEnds;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

public sealed class EndlessTests : IDisposable
{
    const long Ticket = ItemInfoManager.ITEMID_INFINITEBATTLE_TICKET;

    readonly Runner player = new();

    public EndlessTests() => player.Cheat("AllOpen");

    public void Dispose() => player.Dispose();

    static InfiniteBattleData Report => UIPopup_BattleResult.infiniteBattleData;
    static long Tickets => InfiniteBattleData.TicketsLeft;

    /// <summary>
    /// Begins run after run until no ticket is left, so the last one begun is still under way on
    /// return. If there is no ticket to start with, no run is begun at all.
    /// </summary>
    void BeginWithLastTicket()
    {
        while (Tickets > 0) player.Begin(endless: true);
    }

    UIPopup_BattleResult WinFight()
    {
        player.WinRun();
        var result = player.UntilOpen<UIPopup_BattleResult>();
        // The popup opens before its rewards have all been shown. Callers count the seconds to the
        // next fight from the end of that sequence.
        player.Until(() => result.IsCompleteRewardSequence);
        return result;
    }

    [Fact]
    public void Fights_repeat_at_their_difficulty_and_add_up_in_the_report()
    {
        player.OpenAll();
        player.Begin(difficulty: EDifficulty.eHard);
        player.WinRun();
        player.LeaveResult();
        player.Begin(difficulty: EDifficulty.eHard, endless: true);
        // These values are noted after the endless run has begun, so neither the earlier run nor
        // this fight's own ticket counts. Two wins start two more fights, hence tickets - 2 below.
        var owned = Owned();
        long tickets = Tickets;
        var exp = Game.data.account.dbAccount.AccountExp;
        player.Press("showReport");
        for (int fight = 0; fight < 2; fight++)
        {
            WinFight();
            player.UntilNextStage();
        }
        Assert.True(Run.bossInfiniteBattle);
        Assert.Equal(EDifficulty.eHard, Run.difficulty);
        Assert.Equal(tickets - 2, Tickets);

        var report = player.UntilOpen<UIPopup_InfiniteDungeonReport>();
        player.Wait(1);
        // The open report must not stop the clock, since the fights go on behind it.
        Assert.Equal(1, Clock.TimeFactor);
        Assert.Equal(GainedSince(owned), Shown(report));
        Assert.Equal(Game.data.account.dbAccount.AccountExp - exp, Report.accountExp);
        // Gold from both fights has to be summed in a single row.
        Assert.Single(Report.lstItemChangeData, row => row.ItemID == ItemInfoManager.ITEMID_GOLD);

        player.Press("clearHistory");
        player.Wait(0.2f);
        Assert.Empty(Shown(report));
        player.Press(Key.Escape);
        Assert.False(Report.showReport);
        Assert.Equal(0, Report.playCount);
        // Clearing the history resets playCount, while the total keeps both fights.
        Assert.Equal(2, Report.totalPlayCount);
    }

    [Fact]
    public void Leaving_in_the_last_second_starts_no_fight_and_forgets_the_report()
    {
        player.Begin(endless: true);
        long tickets = Tickets;
        var result = WinFight();
        player.Wait(result.repeatSeconds - 0.2f);
        player.Press(Key.Escape);
        player.Until(() => player.IsInLobby);
        // The repeat was due 0.2 seconds after Escape, so two more seconds would bring a fight
        // that was not called off.
        player.Wait(2);

        Assert.True(player.IsInLobby);
        Assert.Equal(tickets, Tickets);
        Assert.Equal(0, Report.totalPlayCount);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void A_repeat_that_was_asked_for_holds_the_player_until_it_is_refused()
    {
        BeginWithLastTicket();

        // The client believes in a ticket that the server does not know of.
        Game.data.inventory.UpsertItemData(new() { ItemUID = 9999, ItemID = Ticket, ItemCount = 1 });
        var result = WinFight();
        // Leaving is tried only once the request for the next fight is on its way, because before
        // that it would simply succeed.
        player.Until(() => ClientSession.IsWaitingFor(nameof(PacketDef.PLAY_GAME_ACK)));
        result.OnESC();
        player.ReadBox();
        player.Wait(0.5f);
        Assert.False(player.IsInLobby);

        player.Press(Key.Enter);
        player.LeaveResult();
    }

    [Fact]
    public void The_hero_wins_alone_and_stops_with_the_last_ticket()
    {
        player.Cheat("Velmora_AddExp", new { eHeroType = EHeroType.eQuessa, exp = 100_000 });
        BeginWithLastTicket();
        // The hero is healed at each check and gets no input from the test, so the auto-play has
        // to win by itself.
        player.Until(() =>
        {
            if (Runner.Scene.IsPlayerAlive) Hero.statManager.SetHP(Hero.statManager.MaxHP);
            return Open<UIPopup_BattleResult>() is { IsCompleteRewardSequence: true };
        });
        player.Wait(5);

        var result = Open<UIPopup_BattleResult>()!;
        Assert.True(result.container_Win.Active);
        Assert.False(result.infiniteNextStartTime.IsOn);
        Assert.False(ClientSession.IsWaiting);
    }

    [Fact]
    public void Settings_reach_the_auto_play_and_offer_only_learnt_skills()
    {
        player.Begin(endless: true);
        player.Until(() => Open<StageBanner>() is { title.Content: "Rematch 1-1" });
        player.Press("setting");
        var settings = player.UntilOpen<UIPopup_InfiniteDungeonSetting>();
        // Of three skills the first is learnt: its toggle is on, and the other two show the level
        // at which they are learnt.
        Assert.Equal([true, false, false], settings.autoSkillUse.Select(toggle => toggle.IsOn));
        Assert.Equal([false, true, true], settings.textLearnLevel.Select(text => text.IsOn));

        player.Press(settings.tgAutoMove);
        player.Press(settings.autoSkillUse[0]);
        Assert.False(AutoPlay.IsEnableAutoMove);
        Assert.False(UIPopup_InfiniteDungeonSetting.IsAutoUseSkill(Game.currentChar.GetCurrentActiveSkill()));
    }
}
