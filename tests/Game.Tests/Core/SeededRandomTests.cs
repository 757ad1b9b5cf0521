/*
 * Checks that seeded streams give fixed numbers and use a fixed count of draws. The draw count
 * matters as much as the values, since one draw more or less shifts all later rolls away from the
 * server's.
 */
namespace Velmora.Core.Tests;

public class SeededRandomTests
{
    const int AnyNumber = int.MaxValue - 1;

    // The server repeats every roll: these numbers may never change.
    [Theory]
    [InlineData(0, 1559595546, 1755192844, 1649316166, 1198642031, 442452829)]
    [InlineData(1, 534011718, 237820880, 1002897798, 1657007234, 1412011072)]
    [InlineData(12345, 143337951, 150666398, 1663795458, 1097663221, 1712597933)]
    [InlineData(-7, 822959691, 1871007331, 1419354884, 112231158, 786909589)]
    [InlineData(int.MinValue, 1559595546, 1755192844, 1649316172, 1198642031, 442452829)]
    public void A_seed_gives_the_same_numbers_for_ever(int seed, params int[] expected)
    {
        var stream = new ZManagedRandom(seed);
        Assert.Equal(expected, expected.Select(_ => stream.Range(0, AnyNumber)));
    }

    [Fact]
    public void Equal_bounds_draw_nothing_and_scopes_fall_back_to_the_threads_own_stream()
    {
        var a = new ZManagedRandom(5);
        var b = new ZManagedRandom(5);
        Assert.Equal(3, a.Range(3, 3));
        Assert.Equal(2, a.Range(2f, 2f));
        // Still in step with b, so the two calls above drew nothing. Bounds in reverse order give
        // the same number.
        Assert.Equal(b.Range(0, 1000), a.Range(1000, 0));

        var own = ZManagedRandom.currentRandom;
        using (a.Use())
        {
            using (b.Use()) Assert.Same(b, ZManagedRandom.currentRandom);
            // Leaving the inner scope does not bring back a: scopes do not stack.
            Assert.Same(own, ZManagedRandom.currentRandom);
        }
    }

    [Fact]
    public void A_shuffle_takes_five_draws_for_each_element()
    {
        var used = new ZManagedRandom(9);
        var counted = new ZManagedRandom(9);
        using (used.Use()) new List<int> { 1, 2, 3 }.Shuffle();
        // Three elements take 15 draws. The bounds may differ from those of the shuffle, since a
        // call with unequal bounds uses one draw whatever they are.
        for (int i = 0; i < 15; i++) counted.Range(0, 2);
        Assert.Equal(counted.Range(0, AnyNumber), used.Range(0, AnyNumber));
    }
}
