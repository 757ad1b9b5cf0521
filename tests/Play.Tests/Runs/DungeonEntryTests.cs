/*
 * Checks how the Events page lets a player into the special dungeons: by level, ticket, gems,
 * party and skill, and what a refusal leaves behind. The tests go in by pointer through
 * DungeonGuest, whose Pretend alters only the client's copy of an item. That allows a price to be
 * missed by one while the server still has the true amount. Real balances must therefore be read
 * before Pretend, and they are compared again once the server has answered a purchase.
 */
using static Velmora.Data.DungeonType;
using static Velmora.Data.EHeroType;
using static Velmora.Play.Tests.DungeonGuest;
using static Velmora.Play.Tests.Runner;
using static Velmora.Screens.UIComponent_SpecialDungeon.ESpecialDungeonEnterState;

namespace Velmora.Play.Tests;

/// <summary>The Events page's cards, and the panels behind them.</summary>
public sealed class DungeonEntryTests : IDisposable
{
    const long Gems = ItemInfoManager.ITEMID_CASH;

    readonly Runner player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_gate_opens_with_the_level_sells_three_more_entries_and_opens_again_next_day()
    {
        // The gate needs level 5, so level 4 is the last at which it must stay shut.
        player.OpenEventsPage(level: 4);
        var card = Card(ELITE);
        var elite = Dungeon(ELITE);
        Assert.Equal(eNotEnoughCondition, card.eSpecialDungeonEnterState);
        Assert.Equal("From level 5", card.textState.Content);
        Assert.False(card.btnPlay.Interactable);

        player.ReachLevel(5);
        // Beginning a run and giving it up spends one of the two tickets and leaves the player in
        // the lobby.
        player.UseTicket(ELITE);
        Assert.Equal(eEnterOK, card.eSpecialDungeonEnterState);
        Assert.Equal("Tickets 1/2", card.textState.Content);

        // With the second ticket gone, the card offers entry for gems.
        player.UseTicket(ELITE);
        long price = GameInfoManager.Instance.shop.table.Find(elite.ShopInfoID)!.Price;
        player.Cheat("Velmora_AddItem", new { itemid = Gems, amount = 3 * price });
        // The true balance, read before Pretend changes the client's copy; the sums in the loop
        // start from it.
        long gems = Owned(Gems);
        // One gem below the price: the cost is shown in the colour of lack, and the button leads
        // to a message in place of a purchase.
        player.Pretend(Gems, price - 1);
        Assert.Equal(TextColours.LackOnNight, card.textCashCost.Colour);
        player.Press(card.btnCashPlay);
        player.Until(() => Scenes.Find<UIMessageBox_ProductOK>() is not null);
        player.Press("btnOK");

        // Exactly the price must be enough.
        player.Pretend(Gems, price);
        // Each pass buys a ticket, sees the panel open, goes back and spends that ticket. Without
        // the last step the card would not offer another purchase. After the third pass the day's
        // limit is reached.
        for (int bought = 1; bought <= 3; bought++)
        {
            player.Press(card.btnCashPlay);
            player.Press("btnYes");
            player.Until(() => Scenes.Find<Velmora_StageSelect_Elite>() is { IsOn: true });
            Assert.Equal(1, Owned(elite.TicketID));
            Assert.Equal(gems - bought * price, Owned(Gems));
            player.Press("back");
            player.UseTicket(ELITE);
        }
        Assert.Equal(eOverCashPlayCount, card.eSpecialDungeonEnterState);
        player.AssertAccountEqualsFreshSignIn();

        player.Wait(1.1f);
        // Moving the last recharge back by 24 hours stands for the next day, in the client only.
        // The card must notice within 1.1 seconds.
        Game.data.inventory.FindAutoRechargeItem_ByItemID(elite.TicketID)!.LastChargeDate -= TimeSpan.FromDays(1);
        player.Wait(1.1f);
        Assert.Equal(eEnterOK, card.eSpecialDungeonEnterState);
    }

    [Fact]
    public void The_camp_takes_each_open_hero_once_and_needs_one()
    {
        player.OpenEventsPage();
        player.OpenPanel(SURVIVAL);
        player.Press("play");
        Assert.Equal("캐릭터선택필요".FromTable(), player.Dismiss());
        // Called directly, past the portrait: a hero who is not open yet must be turned away here
        // too.
        Camp.InsertCharacter(Character(eTavor).CharacterUID);
        Assert.Equal([null, null, null, null], Party());

        player.Cheat("AllOpen");
        player.Wait(0.1f);
        // The second Oluma changes nothing, so the slots hold Oluma, Quessa, Tavor and nobody.
        // Pressing slot 1 then takes Quessa out and leaves a gap, as the others do not move up.
        // Ironveil fills that gap, and Quessa comes back into the last slot.
        player.Choose(eOluma, eOluma, eQuessa, eTavor);
        player.Press(Camp.listMultiCharSlot[1].btnChar);
        Assert.Equal([eOluma, null, eTavor, null], Party());
        player.Choose(eIronveil, eQuessa);
        Assert.Equal([eOluma, eIronveil, eTavor, eQuessa], Party());

        // The slots are read when the result is enumerated; an empty one yields null.
        static IEnumerable<EHeroType?> Party() => Camp.listMultiCharSlot.Select(slot => slot.dbChar?.characterType);
    }

    [Fact]
    public void A_skill_is_learnt_for_its_price_and_goes_into_the_run()
    {
        const long Gold = ItemInfoManager.ITEMID_GOLD;
        player.OpenEventsPage();
        // Level 5 puts the second skill within reach but not the third, which is used below as the
        // one that can only be read.
        long exp = GameInfoManager.Instance.characterExp.GetTotalExp(5);
        player.Cheat("Velmora_AddExp", new { eHeroType = eQuessa, exp });
        player.Cheat("Velmora_AddGold", new { amount = 5000 });
        long gold = Owned(Gold);
        // One coin below the price of 5000. The true balance is already in gold.
        player.Pretend(Gold, 4999);
        player.OpenPanel(SURVIVAL);
        player.Choose(eQuessa);
        var selector = Camp.skillSelector;

        // A skill that is out of reach can be read, but does not stay chosen. Esc closes only the selector.
        OpenSkills();
        // Kept to show that looking at a skill out of reach does not change the hero's choice.
        long first = Character(eQuessa).ActiveSkillID;
        player.Press(selector.skills[2].toggle);
        Assert.Null(player.Find("btnLearn"));
        player.Press(Key.Escape);
        player.Wait(0.2f);
        Assert.True(Camp.IsOn);
        Assert.False(selector.IsOn);
        Assert.Equal(first, Character(eQuessa).ActiveSkillID);

        OpenSkills();
        player.Press(selector.skills[1].toggle);
        player.Press("btnLearn");
        Assert.Equal("UI_MSG_골드부족".FromTable(), player.Dismiss());
        // The client now shows exactly the price, and the purchase goes through. The balance
        // checked below is the server's, so it falls by 5000 from the true amount.
        player.Pretend(Gold, 5000);
        player.Press("btnLearn");
        player.Press("btnYes");
        player.Press(selector.btnOK);
        Assert.Equal(gold - 5000, Owned(Gold));

        // Looks at the skill out of reach once more before play, since this must not displace the
        // one just learnt.
        OpenSkills();
        player.Press(selector.skills[2].toggle);
        player.Press(Key.Escape);
        player.Wait(0.2f);

        player.Press("play");
        player.UntilNextStage();
        player.AssertAccountEqualsFreshSignIn();
        Assert.Equal(selector.skills[1].abilityInfo!.ID, Character(eQuessa).ActiveSkillID);

        void OpenSkills()
        {
            player.Press(Portrait(eQuessa).Object.Get<PartyCandidate>()!.btnSkill);
            player.Wait(0.3f);
        }
    }

    [Fact]
    public void Without_a_ticket_or_an_open_hero_the_yard_stays_shut_and_a_refusal_locks_nothing()
    {
        player.OpenEventsPage();
        player.OpenPanel(ELITE);
        // Tavor is not open on this account, so choosing him must leave the panel without a play
        // button.
        player.Choose(eTavor);
        Assert.Null(player.Find("play"));
        player.Choose(eQuessa);

        long ticket = Dungeon(ELITE).TicketID;
        // Both tickets are spent, so the client itself has to answer the press with a message.
        player.UseTicket(ELITE);
        player.UseTicket(ELITE);
        player.Press("play");
        Assert.Contains("Champions' Yard", player.Dismiss());

        // Only the client believes in this ticket.
        Game.data.inventory.FindAutoRechargeItem_ByItemID(ticket)!.LastCount = 1;
        // This time the request goes out and the server refuses it. Esc must still close the panel
        // afterwards, and no run may have begun.
        player.Press("play");
        player.Dismiss();
        player.Press(Key.Escape);
        player.Wait(0.5f);
        Assert.Null(Velmora_StageSelect.Instance);
        Assert.False(Run.IsValid());
    }

    [Fact]
    public void A_new_world_lists_only_what_its_runs_offer_first()
    {
        player.SkipGuide();
        var notice = DungeonVisits.NewWorld();
        player.Wait(3);
        var shown = notice.grid.GetAllBelow<UIComponent_Ability_Simple>();
        Assert.NotEmpty(shown);
        // The icons must match the notice's own list in order as well as in content.
        Assert.Equal(notice.listNewAbility, shown.Select(icon => icon.resourceID));
        Assert.All(shown, icon => Assert.Equal(EWorld.eWorld2, icon.resourceID!.FirstWorld));

        player.Press(shown[^1]);
        Assert.Equal(shown[^1].asset!.GetDesc().ToString(), notice.tooltipText.Content);
        player.Press("btnClose");
        player.Until(() => notice.IsDestroyed);
    }
}
