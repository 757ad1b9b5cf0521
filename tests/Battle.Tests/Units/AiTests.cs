/*
 * Checks whom a unit picks as its target, when it lets go, and from where it strikes. The tests
 * set units and walls at chosen distances along z, let some time pass and read the target, the
 * state or the lost health. A passive hero still picks targets, as these tests read them from him;
 * he only stays where he was put.
 */
namespace Velmora.Battle.Tests;

public class AiTests
{
    static void BuildWall(float z, Vector3 size)
    {
        var wall = new SceneObject("Wall") { Layer = NameToLayer.Wall };
        wall.Placement.Position = new(0, 0, z);
        wall.Add<BoxCollider>().Size = size;
    }

    [Fact]
    public void The_sniper_passes_over_a_foe_behind_a_wall_unless_he_is_the_only_one()
    {
        using var arena = new Arena();
        // The wall fills z from 1.25 to 1.75, between the hero and the hidden foe at 3. That foe
        // is nearer than the seen one at distance 4, so distance alone would choose it.
        BuildWall(z: 1.5f, new(1, 2, 0.5f));
        var hero = arena.Hero(EHeroType.eQuessa).Passive();
        var hidden = arena.Dummy(z: 3);
        var seen = arena.Dummy(z: -4);

        arena.Play(0.2f);
        Assert.Same(seen, hero.target);

        seen.LeaveScene();
        arena.Play(0.2f);
        Assert.Same(hidden, hero.target);
    }

    [Theory]
    [InlineData(EHeroType.eIronveil, "monster_biter")]
    [InlineData(EHeroType.eIronveil, "monster_heavy")]
    [InlineData(EHeroType.eQuessa, "boss_treeking")]
    public void A_hero_who_has_noticed_a_foe_of_any_size_keeps_it_in_view(EHeroType type, string name)
    {
        using var arena = new Arena();
        var hero = arena.Hero(type, z: -4).Passive();
        // 11 apart at first, which is too far to be noticed.
        var foe = arena.Foe(name, z: 7).Passive();
        arena.Play(0.2f);
        Assert.Null(hero.target);

        // Creeps nearer by 0.1 a step and stops at the step that is noticed, so the foe stands
        // right at the edge of sight. There a target would flicker first if noticing and losing
        // shared one limit.
        for (; hero.target is null; arena.Play(0.2f)) foe.Position -= 0.1f * Vector3.UnitZ;
        for (int frame = 0; frame < 30; frame++)
        {
            arena.Play(1 / 60f);
            Assert.Same(foe, hero.target);
        }

        // One unit back is enough to lose it, so the hold on a target has an end too.
        foe.Position += Vector3.UnitZ;
        arena.Play(0.2f);
        Assert.Null(hero.target);
    }

    [Fact]
    public void A_foe_with_roots_sways_while_the_hero_is_out_of_its_reach_and_spits_once_he_is_near()
    {
        using var arena = new Arena(stage: "forest_big");
        var hero = arena.Hero(z: -7).Passive();
        var plant = arena.Foe("monster_turret", z: 7);
        for (float time = 0; time < 5; time += 0.1f)
        {
            arena.Play(0.1f);
            Assert.True(plant.currentState.IsName("Idle"), $"It has left its idling after {time} s");
        }

        // Halves the distance from 14 to 7, which brings the hero within reach of a foe that has
        // not moved.
        hero.Position = Vector3.Zero;
        arena.PlayUntil(() => hero.Lost() > 0, atMost: 4);
    }

    [Fact]
    public void A_foe_that_moves_under_ground_passes_below_a_wall_and_strikes_only_from_free_ground()
    {
        using var arena = new Arena();
        // The wall covers z from 0.5 to 3.5 and x from -15 to 15, so the straight way from the foe
        // at 5 to the hero at -0.5 leads below it.
        BuildWall(z: 2, new(30, 2, 3));
        var hero = arena.Hero(z: -0.5f).Passive();
        var mole = arena.Foe(z: 5);
        mole.physicsFactor.entityMoveType = EntityMoveType.eUnderGround;

        // Stops as soon as a skill is in use, so that the place is judged where the blow begins
        // and not where it lands.
        arena.PlayUntil(() => mole.currentState.runner.skillUseData is not null);

        Assert.True(BattleMap.MayStandAt(mole.Position), $"It stands at {mole.Position}");
        arena.PlayUntil(() => hero.Lost() > 0);
    }
}
