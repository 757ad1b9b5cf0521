/*
 * Checks the week and play-time arithmetic on fixed inputs, and the ticker against a clock that
 * the test itself moves.
 */
using Velmora.Account;

namespace Velmora.Core.Tests;

public class ClockTests
{
    /// <summary>
    /// The week's number is the date of its Monday written as yyyymmdd, except that the calendar's
    /// first week gives 0.
    /// </summary>
    [Theory]
    [InlineData("2024-03-17", 20240311, "2024-03-20")]     // a Sunday belongs to the week before
    [InlineData("2024-03-18", 20240318, "2024-03-20")]
    [InlineData("2024-03-20", 20240318, "2024-03-27")]     // the next Wednesday after a Wednesday
    [InlineData("0001-01-05", 0, "0001-01-10")]
    public void Weeks_begin_on_Monday(string date, int week, string nextWednesday)
    {
        var day = DateTime.Parse(date);
        Assert.Equal(week, day.GetWeekID());
        Assert.Equal(DateTime.Parse(nextWednesday), day.Next00_00(DayOfWeek.Wednesday));
    }

    /// <summary>
    /// Seconds are rounded before the minutes are split off, or 59.5 would read 0:60. Halves go to
    /// the even number: 58.5 to 58, 59.5 to 60.
    /// </summary>
    [Theory]
    [InlineData(0, "0:00")]
    [InlineData(58.5f, "0:58")]
    [InlineData(59.5f, "1:00")]
    [InlineData(3600, "60:00")]
    public void Play_time_has_no_hours(float seconds, string expected) =>
        Assert.Equal(expected, TimeUtil.TimeToGameText(seconds));

    [Fact]
    public void Ticks_follow_the_servers_clock_and_count_down()
    {
        using var world = new World();
        var now = new DateTime(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        // The lambda reads the variable itself, so moving now in the loop moves the ticker's time.
        using var clock = new ThreadContext { Clock = () => now }.Enter();
        var calls = "";
        TickUpdater.Instance.Register(
            10, () => throw new InvalidOperationException("fails alone"), true, TickUpdater.Unlimited);
        // Not called at the start, so its calls fall at 10, 20 and 30; the last step sees second
        // 34.
        TickUpdater.Instance.Register(10, () => calls += "a", false, TickUpdater.Unlimited);
        // Called at the start, which uses up its single call: hence one b, before the first a.
        TickUpdater.Instance.Register(10, () => calls += "b", true, 1);
        for (int second = 0; second < 35; second++)
        {
            world.Step();
            now = now.AddSeconds(1);
        }
        Assert.Equal("baaa", calls);
    }
}
