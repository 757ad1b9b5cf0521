using Velmora.Practice;

namespace Velmora.Battle.Tests;

public class GarbageTests
{
    /// <summary>
    /// A pool may still grow at a new peak, so the quietest round counts. Each round has all of the hero's skills:
    /// garbage that comes with every use shows in all of them.
    /// </summary>
    [Fact]
    public void A_steady_mixed_fight_makes_no_garbage()
    {
        const int Round = 6 * 60, MostRounds = 20;
        using var arena = new Arena();
        foreach (var hero in RangeContent.Heroes())
        {
            var fight = new SteadyFight(arena.Range, hero, units: 14, projectiles: 10);
            double least = double.MaxValue;
            for (int i = 0; i < MostRounds && least > 0; i++) least = Math.Min(least, fight.MeasureGarbage(Round));
            Expect.Equal(0, least, $"{hero}, bytes a frame");
        }
    }
}
