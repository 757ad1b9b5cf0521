namespace Velmora.Ui.Tests;

public class WindowTests
{
    [Theory]
    // Opening: popups lie above each other, scene windows and boxes hide their like, and a scene window starts with a clean screen.
    [InlineData("P1 P2", "lobby P1 P2")]
    [InlineData("P1 P2 P1", "lobby P2 P1")]
    [InlineData("P1 Full", "lobby (P1) Full")]
    [InlineData("P1 tip S1", "S1")]
    [InlineData("S1 S2", "(S1) S2")]
    [InlineData("M M", "lobby (M) M")]
    [InlineData("Nobody", "lobby")]
    // Closing shows what lies below.
    [InlineData("P1 Full -Full", "lobby P1")]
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
    public void Windows_stand_above_each_other(string commands, string expected)
    {
        using var windows = new Windows();
        Assert.Equal(expected, windows.Do(commands).ToString());
        Assert.Empty(windows.World.Errors);
    }
}
