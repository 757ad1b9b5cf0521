/*
 * Checks that a moving platform carries its rider, and that ground matters in the choice of a
 * target. Platform builds a box with two stops as children, and each test creates its arena before
 * calling it. One test lets the platform run, the other halts it to serve as raised ground.
 */
namespace Velmora.Battle.Tests;

public class PlatformTests
{
    /// <summary>
    /// A platform, half a unit high and two wide, that shuttles between the origin and 2 to the right.
    /// </summary>
    static BattleMap_Tile Platform()
    {
        BattleMap.needGroundHeightCheck = true;
        var platform = new SceneObject("Platform") { Layer = Layers.Number("Ground") };
        platform.Add<BoxCollider>().Size = new(2, 1, 2);
        foreach (float x in (float[])[0, 2]) new SceneObject("Stop", platform).Placement.Position = new(x, 0, 0);
        return platform.Add<BattleMap_Tile>();
    }

    [Fact]
    public void A_platform_carries_who_lands_on_it_there_and_back_until_he_leaves_the_battle()
    {
        using var arena = new Arena();
        var platform = Platform();
        var rider = arena.Dummy(z: 0);
        // The box is 1 high and centred at the origin, so its top is at 0.5 and the rider starts
        // just above it.
        rider.Position = new(0, 0.6f, 0);

        arena.PlayUntil(() => rider.Position.X > 1.7f, atMost: 2.5f);
        arena.PlayUntil(() => rider.Position.X < 0.5f, atMost: 2.5f);
        Assert.Equal(platform, rider.myAnimTile);
        Assert.Equal(0.5f, rider.Position.Y);

        rider.LeaveScene();
        arena.Play(0.1f);
        Assert.Null(rider.myAnimTile);
    }

    [Fact]
    public void A_foe_on_other_ground_is_taken_only_when_none_shares_the_searchers()
    {
        using var arena = new Arena();
        Platform().moveSpeed = 0;
        var hero = arena.Hero(EHeroType.eQuessa, z: -2).Passive();
        var above = arena.Dummy(z: 0);
        var beside = arena.Dummy(x: 3, z: -2);
        // The dummy on the platform is 2 units from the hero and the other 3, so taking the
        // farther one first shows that shared ground outweighs distance.
        above.Position = new(0, 0.5f, 0);
        hero.aggroComp!.findSameGroundCollider = true;
        arena.Play(0.1f);
        // Drops a target picked before the dummies and the setting were in place, to force a new
        // search.
        hero.target = null;

        arena.Play(0.2f);
        Assert.Same(beside, hero.target);

        beside.LeaveScene();
        arena.Play(0.2f);
        Assert.Same(above, hero.target);
    }
}
