/*
 * Checks the special cards that are sold after a won boss fight: what they cost, and that haste,
 * refusals and a lost server neither charge twice nor trap the player. ReachSpecialCards notes
 * what the account owns, wins the run, turns a free card and returns the open table. The tests
 * then buy from that table, and AssertResultShowsAllThatWasPaid compares the result screen with
 * the gain since that note. It therefore needs ReachSpecialCards to have run first.
 */
using static Velmora.Play.Tests.RunEnds;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

public sealed class CardPickTests : IDisposable
{
    const long Tickets = ItemInfoManager.ITEMID_TICKET, AdTickets = ItemInfoManager.CARD_SELECT_AD_TICKET_ITEMID;

    readonly Runner player = new();
    Dictionary<long, long> owned = [];

    public void Dispose() => player.Dispose();

    static long Count(long item) => Game.data.inventory.GetItemCount(item);

    /// <summary>Beats a boss, turns a free card and waits for the special ones.</summary>
    UIPopup_BattleResultCardSelect ReachSpecialCards()
    {
        player.OpenAll();
        player.BeginAtBoss();
        // Noted before the win, so that the rewards of the run and of the cards both count as
        // gained.
        owned = Owned();
        player.WinRun();
        var table = player.UntilOpen<UIPopup_BattleResultCardSelect>();
        player.Press(table.normalCards[2].myBtn);
        player.Press(Key.Digit1);
        player.Press(Key.Escape);
        player.Until(() => table.goSpecial.Active);
        player.Wait(0.5f);
        // The third card was turned by pointer. Had the keys 1 or Esc still worked on the free
        // cards, another front would show or the table would be gone.
        Assert.Equal([false, false, true], table.normalCards.Select(card => card.goFront.Active));
        return table;
    }

    void AssertResultShowsAllThatWasPaid()
    {
        player.Presses = ["closeArea"];
        var result = player.UntilOpen<UIPopup_BattleResult>();
        player.Presses = ["clickArea"];
        player.Until(() => result.IsCompleteRewardSequence);
        Assert.Equal(GainedSince(owned), Shown(result));
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void Hasty_presses_buy_one_card()
    {
        var table = ReachSpecialCards();
        long tickets = Count(Tickets);
        // Four clicks and an attempt to close come without a frame between them, so they all meet
        // the first purchase before its answer.
        foreach (int card in (int[])[0, 0, 1, 2]) table.specialCards[card].OnClick();
        table.OnESC();
        player.UntilAnswered();
        // Even after the answer, neither a second purchase nor closing may get through at once.
        player.Press(Key.Digit2);
        player.Press(Key.Escape);
        player.UntilAnswered();

        Assert.False(table.nowClose);
        Assert.Equal(tickets - ItemInfoManager.CARD_SELECT_TICKET_COUNT, Count(Tickets));
        AssertResultShowsAllThatWasPaid();
    }

    [Fact]
    public void A_break_pays_for_the_middle_card_and_nothing_else_is_bought_meanwhile()
    {
        UIScene_RewardAds.PreLoad();
        var table = ReachSpecialCards();
        long tickets = Count(Tickets);
        long adTickets = Count(AdTickets);
        player.Press(Key.Digit2);
        // The condition itself keeps clicking the first card and closing the table on each check,
        // until the middle card is turned.
        player.Until(() =>
        {
            table.specialCards[0].OnClick();
            table.OnESC();
            return table.specialCards[1].goFront.Active;
        });

        Assert.Equal(tickets, Count(Tickets));
        Assert.Equal(adTickets - 1, Count(AdTickets));
        AssertResultShowsAllThatWasPaid();
    }

    [Fact]
    public void After_a_refusal_the_way_leads_on()
    {
        var table = ReachSpecialCards();
        var gems = Game.data.inventory.items.Find(item => item.ItemID == ItemInfoManager.ITEMID_CASH)!;
        long count = gems.ItemCount;
        // One gem too few, in the client's copy only: the key must not even send a request. The
        // true count is put back so that the next press reaches the server.
        gems.ItemCount = ItemInfoManager.CARD_SELECT_GEM_COUNT - 1;
        player.Press(Key.Digit3);
        Assert.False(ClientSession.IsWaiting);
        gems.ItemCount = count;

        // The card is bought behind the table's back, so the server has none left.
        player.AskBehindItsBack(new BATTLE_END_CARD_SELECT_REQ());
        player.Press(Key.Digit3);
        player.ReadBox();
        player.Press(Key.Digit1);
        Assert.False(ClientSession.IsWaiting);

        player.Wait(0.5f);
        player.Press(Key.Enter);
        player.LeaveResult();
        // The refused purchase has cost no gems.
        Assert.Equal(count, Count(ItemInfoManager.ITEMID_CASH));
    }

    [Fact]
    public void A_server_that_is_lost_during_the_purchase_does_not_trap_the_player()
    {
        var table = ReachSpecialCards();
        player.Press(table.specialCards[0].myBtn);
        // Signing in again replaces Game.data, so a different object shows that the account was
        // really read anew.
        var account = Game.data;
        player.Server.Stop();
        player.Wait(1);
        player.Server.Start();

        // The server may have gone before or after it sold the card: the account is read again on reconnecting.
        player.Presses = ["btnOK", "closeArea", "exitButton"];
        player.Until(() => player.IsInLobby && Game.data != account);
        player.AssertAccountEqualsFreshSignIn();
    }
}
