/*
 * Presses random controls in the bag and its windows to find states that fail or trap the player.
 * One Random, made from the seed, drives both the filling of the bag and the press loop. Each
 * round makes sure there is something to press, presses it or Escape, sometimes restarts the
 * server, and waits for open answers. At the end Escape must close everything, and the account
 * must equal a fresh sign-in.
 */
using Velmora.Data;
using Velmora.Engine;
using Velmora.Screens;
using Velmora.Ui;

namespace Velmora.Play.Tests;

/// <summary>
/// A rich player presses whatever the bag and its windows offer, while the server is lost now and then.
/// RUMMAGE_SEEDS=1-50 plays more than a normal test run.
/// </summary>
public class RummageTests
{
    const int Presses = 400;

    static UISystem Windows => UISystem.Instance;
    static bool IsAnyOpen => Windows.GetChildCount(UISystem.UIDef.EType.Popup) > 0 || MessageBoxes.IsAnyOpen;

    public static TheoryData<int> Seeds() => SeedRange.From("RUMMAGE_SEEDS", "1");

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Nothing_fails_Esc_leads_out_and_the_account_is_the_servers(int seed)
    {
        // Every draw comes from this one sequence, so adding or removing a draw anywhere changes
        // what a known seed plays.
        var dice = new Random(seed);
        using var player = new Runner();
        player.SkipGuide();
        player.OpenAll();
        Fill(player, dice);

        for (int press = 0; press < Presses; press++)
        {
            // An earlier press may have led away from the bag, and PressAnything needs the
            // inventory in the scene.
            if (!IsAnyOpen) Velmora_Lobby.Instance!.GotoInventory();
            player.Wait(0.4f);
            if (IsAnyOpen && dice.Next(12) == 0) player.Press(Key.Escape);
            else PressAnything(player, dice);
            // Comes before the wait for answers, so a restart can hit a request still under way.
            // With 400 rounds this makes about 13 restarts per seed.
            if (dice.Next(30) == 0) RestartServer(player);
            player.UntilAnswered();
        }

        player.Until(() =>
        {
            if (IsAnyOpen) player.Press(Key.Escape);
            return !IsAnyOpen;
        });
        player.AssertAccountEqualsFreshSignIn();
    }

    static void Fill(Runner player, Random dice)
    {
        player.Give(ItemInfoManager.ITEMID_GOLD, 5_000_000);
        player.Give(ItemInfoManager.ITEMID_CASH, 20_000);
        foreach (var item in GameInfoManager.Instance.item.table.GetCurrent().Values.ToList())
        {
            // Drawn for every row, used or not. The draw is raised to the item's lowest grade:
            // with a minimum of 2, a draw of 0 gives 2 and a draw of 4 stays 4.
            var grade = (EItemGrade)Math.Max((int)item.ItemMinGrade, dice.Next(5));
            // In the last branch "or" belongs to the type pattern, so the one-in-four draw applies
            // to equipment and runes alike. Other types are not given.
            if (item.ItemType is EItemType.eMaterial or EItemType.eRelic) player.Give(item.ID, 500, item.ItemMinGrade);
            else if (item.ItemType is EItemType.eComsumption or EItemType.eSelectBox) player.Give(item.ID, 2, item.ItemMinGrade);
            else if (item.ItemType is EItemType.eEquip or EItemType.eRune && dice.Next(4) == 0)
                player.Give(item.ID, 3, item.ItemType == EItemType.eEquip ? grade : item.ItemMinGrade);
        }
    }

    /// <summary>Captioned buttons are few among the slots, and get half of the presses.</summary>
    static void PressAnything(Runner player, Random dice)
    {
        var bag = Scenes.Find<Velmora_Inventory>()!.Object;
        // Keeps only widgets that a click at their middle would really hit, which leaves out those
        // covered by something else.
        var reachable = (IsAnyOpen ? Windows.Object : bag).GetAllBelow<Widget>().FindAll(widget =>
            widget.Interactable && Gestures.ElementAt(Visitor.MiddleOf(widget))?.IsBelow(widget.Object) == true);
        var captioned = reachable.FindAll(widget => widget.Object.GetAbove<UIComponent_ItemSlot>() is null);
        // Captioned buttons are in both lists, so with 5 of them among 50 they get about 55
        // percent of the presses.
        var choice = captioned.Count > 0 && dice.Next(2) == 0 ? captioned : reachable;
        if (choice.Count > 0) player.Click(Visitor.MiddleOf(choice[dice.Next(choice.Count)]));
    }

    static void RestartServer(Runner player)
    {
        player.Server.Stop();
        player.Wait(0.2f);
        player.Server.Start();
        player.Until(() => Net.ClientSession.Instance.IsAtRest);
    }
}
