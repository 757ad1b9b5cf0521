/*
 * Checks that a confirmed purchase is paid once, however long the player goes on clicking or
 * pressing Enter. Each test makes one real purchase, notes the Purse, repeats the same input
 * through GoOn and compares again. The constructor hands out plenty of gems first, so that a stray
 * purchase would not fail for want of money and go unnoticed.
 */
using static Velmora.Data.ItemInfoManager;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>
/// A player who has bought something, and clicks on at one place or goes on pressing Enter to get through the reveal.
/// </summary>
public sealed class HastyBuyerTests : IDisposable
{
    const long RoyalBox = 29014;
    const int Impatience = 15;

    readonly Runner player = new();

    public HastyBuyerTests()
    {
        player.SkipGuide();
        player.OpenAll();
        player.Give(ITEMID_CASH, 100_000);
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Reads the three balances anew at each use. Tuples compare by value, so one assertion covers
    /// them all.
    /// </summary>
    static (long, long, long) Purse => (Owned(ITEMID_CASH), Owned(ITEMID_GOLD), Owned(ITEMID_TICKET));

    /// <summary>Does the same once a second, wherever that leads.</summary>
    void GoOn(Action press)
    {
        for (int i = 0; i < Impatience; i++)
        {
            press();
            // The pause lets windows open or close, and UntilAnswered settles whatever the press
            // has sent before the next press or the caller's look at the Purse.
            player.Wait(1);
            player.UntilAnswered();
        }
    }

    void ClickOnAt(Vector2 place) => GoOn(() => player.Click(place));

    /// <summary>A point of a widget, from its lower left corner (0, 0) to the upper right one (1, 1).</summary>
    static Vector2 PointOf(UiComponent widget, float x, float y)
    {
        // Works in the widget's own space first: a rect with Low (-100, -50) and Size (200, 100)
        // turns (0.9, 0.1) into (80, -40), which is then taken to world space.
        var rect = widget.Placement.Rect;
        return widget.Placement.PointToWorld(new(rect.Low + rect.Size * new Vector2(x, y), 0)).AsVector2();
    }

    [Theory]
    [InlineData("UIPopup_PetBook")]
    [InlineData("UIPopup_Avatar")]
    [InlineData("UIPopup_BuyTicket")]
    [InlineData("UIScene_PackageShop")]
    public void Clicking_on_where_Yes_was_buys_nothing_more(string window)
    {
        foreach (var (x, y) in ((float, float)[])[(0.9f, 0.1f), (0.9f, 0.9f), (0.5f, 0.5f)])
        {
            UISystem.Instance.Show(window);
            player.Wait(1);
            var offer = PriceTag.ButtonsIn(UISystem.Instance.WindowBelowBoxes).Find(player.CanReach);
            Assert.NotNull(offer);
            var before = Purse;
            // Nothing has been confirmed yet, so clicks at the offer's own place must cost
            // nothing, even where they open the question.
            ClickOnAt(Visitor.MiddleOf(offer));
            Assert.Equal(before, Purse);

            // The clicks before may have left the question open or closed, so the offer is pressed
            // only if there is no Yes button.
            if (player.Find("btnYes") is null) player.Press(offer);
            player.Wait(0.5f);
            var place = PointOf(player.Find("btnYes")!, x, y);
            player.Click(place);
            player.Wait(1);
            player.UntilAnswered();
            // Without a purchase here, the comparison after the next clicks would prove nothing.
            Assert.NotEqual(before, Purse);
            var paid = Purse;
            ClickOnAt(place);
            Assert.Equal(paid, Purse);
            CloseAll();
        }
    }

    [Fact]
    public void Clicking_on_after_a_time_box_was_opened_for_gems_opens_no_other_one()
    {
        // One box is opened and two are left, so that a stray click would have another one to
        // open.
        for (int i = 0; i < 3; i++) player.Give(RoyalBox, 1);
        UISystem.Instance.Show("UIPopup_RankScoreQuest");
        var boxes = player.UntilOpen<UIPopup_RankScoreQuest>().compTimeBox;
        player.Press(boxes.listBoxSlot[0]);
        player.Wait(0.5f);
        var place = PointOf(boxes.popupUI.btnOpenByCash, 0.3f, 0.1f);
        var before = Purse;
        player.Click(place);
        player.UntilAnswered();
        Assert.NotEqual(before, Purse);
        var paid = Purse;
        ClickOnAt(place);
        Assert.Equal(paid, Purse);
    }

    [Fact]
    public void Enter_spends_gems_only_on_a_button_that_is_framed()
    {
        UIPopup_PetBook.Open();
        player.Press(player.UntilOpen<UIPopup_PetBook>().btnBuy);
        player.Press("btnYes");
        player.UntilAnswered();
        var paid = Purse;
        GoOn(() => player.Press(Key.Enter));
        Assert.Equal(paid, Purse);

        TabTo(player.UntilOpen<UIPopup_PetBook>().btnBuy.button);
        // The first Enter may open the question, but those that follow must not confirm it. The
        // question has to be open still for the next TabTo.
        GoOn(() => player.Press(Key.Enter));
        Assert.Equal(paid, Purse);

        TabTo(player.UntilOpen<UIMessageBox_YesNo>().btnYes);
        player.Press(Key.Enter);
        player.UntilAnswered();
        Assert.NotEqual(paid, Purse);
        paid = Purse;
        GoOn(() => player.Press(Key.Enter));
        Assert.Equal(paid, Purse);
    }

    /// <summary>
    /// Sends one Tab per poll until the selection rests on the button, so the number of widgets
    /// before it does not matter.
    /// </summary>
    void TabTo(Button button) => player.Until(() =>
    {
        player.Press(Key.Tab);
        return Selection.Current == button.Object;
    });

    void CloseAll()
    {
        // What closes may open the window below it again.
        for (int i = 0; i < 4; i++)
        {
            foreach (var kind in Enum.GetValues<UISystem.UIDef.EType>()) UISystem.Instance.CloseAll(kind);
            player.Wait(0.5f);
        }
    }
}
