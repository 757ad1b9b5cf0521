namespace Velmora.Ui.Tests;

public class WindowTests
{
    [Theory]
    // Opening: popups lie above each other, scene windows and boxes hide their like, and a scene window starts with a
    // clean screen.
    [InlineData("P1 P2", "lobby P1 P2")]
    [InlineData("P1 P2 P1", "lobby P2 P1")]
    [InlineData("P1 Full", "lobby (P1) Full")]
    [InlineData("P1 tip S1", "S1")]
    [InlineData("S1 S2", "(S1) S2")]
    [InlineData("M M", "lobby (M) M")]
    [InlineData("Nobody", "lobby")]
    // Closing shows what lies below.
    [InlineData("P1 P2 Full -Full", "lobby P1 P2")]
    [InlineData("S1 S2 -S2", "S1")]
    [InlineData("S1 -S1", "lobby")]
    [InlineData("S1 S2 -S2 P1", "S1 P1")]
    // By name, out and in again within one frame.
    [InlineData("P1 . -P1 P1", "lobby P1")]
    [InlineData("S1 . -S1 S1", "S1")]
    // The back key: one window at a time from the top, and a tooltip that a tap has hidden is no window.
    [InlineData("S1 P1 M M esc", "S1 P1 M")]
    [InlineData("S1 P1 M esc esc", "S1")]
    [InlineData("S1 P1 esc esc", "lobby")]
    [InlineData("P1 tip esc", "lobby P1")]
    [InlineData("P1 tip tap", "lobby P1 (eItem)")]
    [InlineData("P1 tip tap esc", "lobby (eItem)")]
    // Another scene: popups go, boxes stay, scene windows stay where they belong.
    [InlineData("Hud P1 M load:Stage_3", "Hud M")]
    [InlineData("Hud S1 load:Velmora_Lobby", "S1")]
    [InlineData("S1 Hud load:Velmora_Lobby", "S1")]
    [InlineData("Hud load:Velmora_Lobby P1", "lobby P1")]
    // The selection of stages goes with the run that it has begun; what a result has asked for is open in the lobby.
    [InlineData("S1 Hud back:P1", "lobby P1")]
    public void Windows_stand_above_each_other(string commands, string expected)
    {
        using var windows = new Windows();
        Assert.Equal(expected, windows.Do(commands).ToString());
        Assert.Empty(windows.World.Errors);
    }

    // Where a thing of 80 × 80 was touched, and the lower left corner of its tooltip of 464 × 100.
    [Theory]
    [InlineData(320, 600, 128, 500)]
    [InlineData(0, 600, 0, 500)]
    [InlineData(640, 600, 256, 500)]
    [InlineData(320, 30, 128, 0)]
    public void Tooltips_hang_below_what_was_touched(float x, float y, float left, float bottom)
    {
        using var windows = new Windows();
        var canvas = Windows.Ui.GetRootTransform(UISystem.UIDef.EType.Tooltip)!.Add<Canvas>();
        var thing = RectPlacement.Create("thing", RectPlacement.Create("page").Object.Add<Canvas>().Object);
        windows.Do(".");
        thing.PlaceAtEdge(Edge.Left, x, 80);
        thing.PlaceAtEdge(Edge.Bottom, y, 80);

        var tooltip = Windows.Ui.ShowTooltip<UITooltipBase>(UITooltipRoot.ETooltipType.eItem, null, thing)!;
        windows.Do(".");
        tooltip.Placement.SizeDelta = new(464, 100);
        tooltip.SetEdgePosition(thing, Edge.Bottom, 0);
        var place = tooltip.Placement;
        var corner = canvas.Placement.FromBelow(place, place.Rect.Low) - canvas.Placement.Rect.Low;
        Assert.Equal(left, MathF.Round(corner.X));
        Assert.Equal(bottom, MathF.Round(corner.Y));
    }
}
