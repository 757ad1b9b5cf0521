/*
 * Follows projectiles along their curves at chosen moments, and checks when they refuse to fly or
 * start over. `Launch` builds one projectile without a scene file and `Play` steps the game in
 * exact frames; the last test uses the sample scene and its repeater instead.
 */
namespace Velmora.DevTools.Tests;

public class FlightTests
{
    // From the origin to (4, height, 0), which takes 2 s.
    [Theory]
    [InlineData(0, 0, 1, 2, 9.8f)]
    [InlineData(0, 0, 2, 4, 0)]
    [InlineData(0, 0, 3, 6, -29.4f)]
    [InlineData(0, 3, 2, 4, 3)]
    [InlineData(10, 0, 0.5f, 1.17625f, 5.625f)]
    [InlineData(10, 3, 3, 4, 3)]
    [InlineData(-4, 0, 1, 2, -3)]
    public void A_flight_passes_its_places(float maxHeight, float targetHeight, float seconds, float x, float y)
    {
        using var world = new World();
        var flight = Launch(new(4, targetHeight, 0), maxHeight, speed: 2);
        Play(seconds);
        Expect.Near(new(x, y, 0), flight.Position, 0.001f);
    }

    /// <summary>
    /// The target is 3 up in all of these, so an x of 0 shows that height alone does not count as
    /// distance.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 0, "distance")]
    [InlineData(0, 2, 10, "distance")]
    [InlineData(4, 0, 0, "speedX")]
    public void Without_distance_or_speed_it_stays_and_says_why(float x, float speed, float maxHeight, string why)
    {
        using var world = new World();
        List<LogEntry> log = [];
        // Listening covers the launch alone, so the single message must come from the start of the
        // flight, not from a later frame.
        Log.Written += log.Add;
        var flight = Launch(new(x, 3, 0), maxHeight, speed);
        Log.Written -= log.Add;
        Play(1);
        Assert.Equal(Vector3.Zero, flight.Position);
        Assert.Contains(why, Assert.Single(log).Message);
    }

    [Fact]
    public void The_space_bar_repeats_both_flights_from_their_starts()
    {
        using var developer = new Developer("BattleProjectileTest");
        var flights = Developer.The<FlightRepeater>().flights;
        Play(3);
        developer.Press(Key.Space);
        Assert.All(flights, flight =>
            Assert.InRange(Vector3.Distance(flight.Position, flight.targetPosition.Placement.Position), 3.7f, 4.1f));
    }

    static BattleProjectileTest Launch(Vector3 target, float maxHeight, float speed)
    {
        // Inactive until its fields are set, because the flight reads them as soon as it is
        // activated.
        var flight = new SceneObject("Shot") { Active = false }.Add<BattleProjectileTest>();
        flight.targetPosition = new("Target") { Placement = { Position = target } };
        flight.maxHeight = maxHeight;
        flight.speedX = speed;
        flight.Object.Active = true;
        return flight;
    }

    /// <summary>Plays some seconds, in frames that add up without rounding.</summary>
    static void Play(float seconds)
    {
        // 1/16 is exact in binary, so half a second is 8 frames and their times add up to exactly
        // 0.5.
        for (int frame = 0; frame < seconds * 16; frame++) Runtime.Step(1 / 16f);
    }
}
