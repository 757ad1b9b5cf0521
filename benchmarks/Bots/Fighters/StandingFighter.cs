namespace Velmora.Bots;

/// <summary>A bot that moves only to get a target in reach, and uses no skill.</summary>
public sealed class StandingFighter(int seed) : Fighter(seed)
{
    protected override void Act(Unit hero) => Controls.Steer(WayToTarget(hero));
}
