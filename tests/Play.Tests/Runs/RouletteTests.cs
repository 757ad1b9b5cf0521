/*
 * Spins the roulette window in the lobby with made-up prizes and checks what it reports as won.
 * The constructor brings the visitor to the lobby; Open then shows a window whose onComplete
 * writes to reports, and the test fills it, presses its buttons and compares. Each entry in
 * reports is one completion, so a single entry means that the prizes were handed out once.
 */
using SlotData = Velmora.Ui.UIComponent_ItemSlot.SlotData;

namespace Velmora.Play.Tests;

public sealed class RouletteTests : IDisposable
{
    readonly Visitor visitor = new();
    readonly List<List<SlotData>> reports = [];

    public RouletteTests()
    {
        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        visitor.SkipGuide();
    }

    public void Dispose() => visitor.Dispose();

    static long Tickets =>
        GameDataManager.Instance.data.inventory.GetItemCount(ItemInfoManager.ITEMID_ADS_ROULETTE_TICKET);

    Velmora_RoulettePopup Open()
    {
        reports.Clear();
        var window = UISystem.Instance.Show<Velmora_RoulettePopup>()!;
        // The prizes are copied, so later changes to the window's own list can't alter the report.
        window.onComplete = won => reports.Add([.. won]);
        return window;
    }

    /// <summary>
    /// The pointer stands at the top of the wheel, so the slot with the greatest height is the one
    /// it shows.
    /// </summary>
    static SlotData? UnderPointer(Velmora_RouletteBoard wheel) =>
        wheel.board.GetAllBelow<UIComponent_ItemSlot>().MaxBy(slot => slot.Position.Y)!.data;

    [Fact]
    public void The_wheel_stops_on_the_winner_at_any_frame_rate()
    {
        foreach (float frameTime in new[] { 0.02f, 0.05f, 0.1f, 0.2f, 0.3f, 1 })
        {
            var window = Open();
            var prizes = RouletteVisits.Prizes();
            var winner = prizes[0];
            window.InitStage0(prizes);
            visitor.Press("btnPlay");
            // Pressed right after the start, Escape must neither stop the wheel nor change its
            // winner.
            visitor.Press(Key.Escape);
            // The limit keeps a wheel that never stops from hanging the test; at 0.02 seconds a
            // frame it allows 20 seconds.
            for (int frame = 0; frame < 1000 && reports.Count == 0; frame++) Runtime.Step(frameTime);
            Assert.Equal([winner], Assert.Single(reports));
            Assert.Same(winner, UnderPointer(window.normalBoard));
            window.Destory();
        }
    }

    [Fact]
    public void The_second_wheel_costs_a_ticket_and_all_is_paid_once()
    {
        UIScene_RewardAds.PreLoad();
        visitor.Until(UIScene_RewardAds.IsReady);
        long tickets = Tickets;
        // The case without a second spin comes first because it costs nothing; in the other order
        // the ticket count taken above would be one too high for it.
        foreach (bool takesBreak in new[] { false, true })
        {
            var window = Open();
            var free = RouletteVisits.Prizes();
            var second = RouletteVisits.Prizes();
            List<SlotData> expected = takesBreak ? [free[7], second[7]] : [free[7]];
            // The 7 is the winning place on both wheels, hence free[7] and second[7] above.
            window.Init(7, free, second);
            visitor.Press(window.normalBoard.btnPlay);
            visitor.Until(() => window.adsBoard.IsOn);
            visitor.Wait(0.5f);
            if (takesBreak) visitor.Press(window.adsBoard.btnPlay);
            // Leaving during the second spin must not lose its prize: both wins arrive together in
            // one report.
            visitor.Press(window.btnCancel);
            Assert.Equal(expected, Assert.Single(reports));
            Assert.Equal(takesBreak ? tickets - 1 : tickets, Tickets);
            window.Destory();
        }
    }
}
