/*
 * Checks that the smallest of overlapping time factors on a unit applies, and that requests end
 * separately.
 */
namespace Velmora.Battle.Tests;

public class TimeScaleTests
{
    [Fact]
    public void The_slowest_request_wins_and_each_ends_by_itself()
    {
        using var arena = new Arena();
        var dummy = arena.Dummy();
        var time = GameTimeManager.Instance;

        var endless = time.ChangeTimeScale([dummy], GameTimeManager.Endless, 0.5f);
        time.ChangeTimeScale([dummy], 1, 0.2f);
        var stop = dummy.Object.Add<GameTimeStop>();
        // While the stop holds the clock at 0, three seconds of play don't age the one-second
        // request; 1.1 seconds after it, only 0.5 is left.
        arena.Play(3);
        Assert.Equal(0.2f, dummy.timeScale);
        Assert.Equal(0, Clock.TimeFactor);

        stop.Enabled = false;
        arena.Play(1.1f);
        Assert.Equal(0.5f, dummy.timeScale);
        Assert.Equal(1, Clock.TimeFactor);

        time.RemoveTimeScale(endless);
        time.RemoveTimeScale(endless);
        Assert.Equal(1, dummy.timeScale);
        Assert.True(time.IsIdle);
    }
}
