/*
 * Checks the revival offer that opens when the hero falls: each way to pay, refusal, a count that
 * runs out, a lost answer and a restart. Fall plays up to the open offer, the test makes its
 * choice, and AssertHeIsBack checks the hero after a successful revival. The tests share no state,
 * since xUnit creates the class, and with it the Runner, anew for each test and disposes it
 * afterwards.
 */
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

public sealed class RevivalTests : IDisposable
{
    readonly Runner player = new();

    /// <summary>
    /// Null also for a popup that is already closing, so the value can change with any frame; a
    /// test that needs the popup beyond that keeps its own reference.
    /// </summary>
    static Velmora_RevivalPopup? Offer => Scenes.Find<Velmora_RevivalPopup>() is { nowClose: false } open ? open : null;

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Gems are added before the run begins, and none at 0. It returns only with an open offer,
    /// which is why callers may write Offer! straight away.
    /// </summary>
    void Fall(int gems, int stage = 1)
    {
        player.OpenAll();
        if (gems > 0) player.Cheat("Velmora_AddItem", new { itemid = ItemInfoManager.ITEMID_CASH, amount = gems });
        player.Begin();
        player.PlayTo(stage);
        FellHero();
        player.Until(() => Offer is not null);
    }

    void AssertHeIsBack()
    {
        player.Until(() => Offer is null);
        // The hero must still be invincible after this time, so shortening that protection below
        // 1.5 seconds breaks the tests that end here.
        player.Wait(1.5f);
        Assert.False(Hero.IsDead);
        Assert.Equal(1, Hero.statManager.hpRate);
        Assert.Equal(1, Clock.TimeFactor);
        Assert.True(Hero.HasProperty(EntityProperty.Invincible));
        Assert.True(UI_Battle_Canvas.Instance!.BarOf(Hero)!.alphaGroup.IsOn);
    }

    [Theory]
    [InlineData("revivalCash", ItemInfoManager.ITEMID_CASH, 50)]
    [InlineData("revivalTicket", ItemInfoManager.ITEMID_TICKET, 5)]
    public void Hasty_presses_at_the_last_moment_pay_once_and_bring_him_back_once(string button, long item, int price)
    {
        // 200 gems would cover four revivals at 50, so a second payment would not be turned down
        // for lack of gems but would show as 100 left instead of 150.
        Fall(gems: 200);
        long before = Owned(item);
        player.Until(() => Offer!.countDown.Content == "0");
        var offer = Offer!;
        player.Find(button)!.Click.Raise();
        // Raised directly with no frame in between, so the presses arrive before the popup can
        // close. The chosen button is hit a second time here.
        foreach (var other in (Button[])[offer.revivalCash, offer.revivalTicket, offer.exit]) other.Click.Raise();
        AssertHeIsBack();
        Assert.Equal(before - price, Owned(item));

        // A second death in the same run must lead to defeat without another offer.
        FellHero();
        player.Until(() => Runner.Scene.battleState == BattleState.eFail || Offer is not null);
        Assert.Null(Offer);
    }

    [Fact]
    public void Without_a_choice_it_counts_from_five_to_zero_whatever_the_back_key_says_and_the_run_is_lost()
    {
        Fall(gems: 0);
        List<string> shown = [];
        // Offer is read anew on each turn, and the press is the only thing here that lets time
        // pass, so the loop ends when the count closes the popup.
        while (Offer is { } offer)
        {
            shown.Add(offer.countDown.Content);
            player.Press(Key.Escape);
        }
        Assert.Equal(["5", "4", "3", "2", "1", "0"], shown.Distinct());
        Assert.Equal(BattleState.eFail, Runner.Scene.battleState);
        player.LeaveResult();
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void After_a_refusal_the_count_waits_for_the_reader_and_another_way_is_open()
    {
        Fall(gems: 0);
        player.ExpectedErrors.Add("");

        // As if the client believed in gems that the server knows nothing of.
        Offer!.OnRevival(useTicket: false, null);
        player.ReadBox();
        // Twice as long as the whole count from five, yet the ticket button must still be there
        // afterwards.
        player.Wait(10);
        player.Press("btnOK");
        player.Press("revivalTicket");
        AssertHeIsBack();
    }

    [Fact]
    public void A_revival_that_was_paid_counts_although_its_answer_was_lost()
    {
        Fall(gems: 50);
        var session = ClientSession.Instance;
        // The server takes the payment without the client hearing of it. The new login then brings
        // the news, and the popup has to revive the hero with no button pressed.
        player.AskBehindItsBack(new REVIVAL_REQ());
        session.Send_LOGIN_REQ(session.LoginID!);
        AssertHeIsBack();
    }

    [Fact]
    public void After_a_restart_he_still_has_all_the_health_and_mana_that_the_revival_gave_him()
    {
        Fall(gems: 0, stage: 2);
        player.Press("revivalTicket");
        AssertHeIsBack();
        player.Restart();
        player.Press("btnYes");
        player.UntilNextStage();
        var stats = Hero.statManager;
        // Health and mana must equal their maxima exactly, with the maximum health cut to a whole
        // number.
        Assert.Equal((2, (int)stats.MaxHP, stats.MaxMP), (Run.stage, stats.hp, stats.mp));
    }

    [Fact]
    public void A_break_holds_the_count_and_costs_nothing()
    {
        Fall(gems: 0);
        RemoteConfigInit.Instance.SetABComplete(new() { ["ads"] = true });
        // Ads were switched on after the offer had opened, so it is shown again to take that in.
        // The wait for an ad that follows must not use up the count.
        Offer!.Show(Runner.Scene.ProcessFail);
        player.Until(UIScene_RewardAds.IsReady);
        long tickets = Owned(ItemInfoManager.ITEMID_TICKET);
        player.Press("revivalAds");
        AssertHeIsBack();
        Assert.Equal(tickets, Owned(ItemInfoManager.ITEMID_TICKET));
    }
}
