/*
 * Puts a boss on top of a hero and expects a second to part them to at least four fifths of their
 * summed radii, with only the hero moved.
 */
namespace Velmora.Battle.Tests;

public class RoomTests
{
    [Fact]
    public void A_hero_is_eased_out_of_a_boss_who_has_landed_on_him()
    {
        using var arena = new Arena();
        var hero = arena.Hero().Passive();
        var boss = arena.Foe("captain_slime", z: 0).Passive();
        arena.Play(1);

        float bothBodies = hero.radius + boss.radius;
        Assert.InRange(Vector3.Distance(hero.Position, boss.Position), 0.8f * bothBodies, bothBodies);
        Assert.Equal(Vector3.Zero, boss.Position);
    }
}
