/*
 * Checks how heroes and foes move around obstacles, from single steps at a wall to whole
 * approaches on real stages. BuildWall supplies the obstacle for the first two tests, while the
 * others load a stage and use fixed places in it. Most approaches are judged by their outcome
 * within a time limit, such as a lost hit point or a skill in use. The last test follows a whole
 * group frame by frame through a WalkWatch.
 */
namespace Velmora.Battle.Tests;

public class WalkTests
{
    [Theory]
    [InlineData(0, false)]
    [InlineData(30, true)]
    [InlineData(-45, true)]
    [InlineData(60, true)]
    public void A_hero_stops_at_a_square_wall_and_gets_past_a_slanted_one(float degrees, bool getsPast)
    {
        using var arena = new Arena();
        BuildWall(degrees, thickness: 0.6f);
        var hero = arena.Hero();

        for (int frame = 0; frame < 150; frame++)
        {
            // The goal is set anew in each frame, one unit ahead of where the hero is now, so he
            // never arrives, and a slide to the side does not pull him back to his first line. The
            // 150 frames make 2.5 seconds.
            hero.moveBehaviour.MoveTo(EMoveType.eForceMove, hero.Position + Vector3.UnitZ);
            hero.moveBehaviour.joystickType = true;
            arena.Play(1 / 60f);
            Assert.True(BattleMap.MayStandAt(hero.Position));
        }

        // The wall's centre is at z = 2, so 3.5 lies well behind it. At the square wall, x must
        // stay at 0: he may not drift along it.
        if (getsPast) Expect.Above(3.5f, hero.Position.Z);
        else Assert.Equal(0, hero.Position.X, 0.01f);
    }

    [Fact]
    public void No_step_leads_into_a_thin_slanted_wall_where_a_foe_would_be_caught()
    {
        using var arena = new Arena();
        BuildWall(degrees: 40, thickness: 0.3f);
        var foe = arena.Dummy();
        // Random starts around the wall and random directions try many angles of contact. Starts
        // where nobody may stand are skipped, since the rule is only that a step from valid ground
        // ends on valid ground. The message gives start and step, so that a failure can be
        // repeated.
        for (int i = 0; i < 5000; i++)
        {
            var from = new Vector3(Chance.Between(-2f, 2f), 0, Chance.Between(0f, 4f));
            if (!BattleMap.MayStandAt(from)) continue;
            foe.Position = from;
            var step = 0.1f * Vector3.Transform(Vector3.UnitZ, Angles.FromYaw(Chance.Between(0f, 360f)));
            foe.MoveTo(from + step, sliding: true, step.Length(), skipWallCheck: false);
            Assert.True(BattleMap.MayStandAt(foe.Position), $"{from} + {step}");
        }
    }

    // Past a pond that lies less than a shoulder's width off the straight way, round a
    // log, round a stone, and round a pond that leaves too narrow a gap at the fence.
    [Theory]
    [InlineData("forest_big_c", "monster_heavy", -5.0840693f, -7.469987f, -4.977988f, 12.07852f)]
    [InlineData("forest_middle_c", "monster_goblin", -4.42f, -6.53f, -2.45f, 1.28f)]
    [InlineData("ruins_middle", "monster_heavy", -5.18f, -1.32f, -2.27f, -10.75f)]
    [InlineData("marsh_middle_b", "monster_heavy", 4.68f, -3.03f, 5.08f, -6.78f)]
    public void A_foe_finds_its_way_to_a_hero_who_waits(
        string stage, string name, float x, float z, float heroX, float heroZ)
    {
        using var arena = new Arena(stage: stage);
        arena.Hero(x: heroX, z: heroZ).AddProperty(EntityProperty.CC);
        var foe = arena.Foe(name, x, z);
        // This wait is the test's only check: the foe must get from walking or idling to some
        // other state within 20 seconds.
        arena.PlayUntil(() => !foe.currentState.IsWalkOrIdle(), atMost: 20);
    }

    // A charge would end at the fence between them, and so would a shot.
    [Theory]
    [InlineData("monster_boar")]
    [InlineData("monster_archer")]
    [InlineData("monster_moth")]
    public void A_foe_comes_round_the_fence_behind_which_a_hero_hides(string name)
    {
        using var arena = new Arena(stage: "forest_middle_b");
        var hero = arena.Hero(x: -2.9f, z: -6.2f).Passive();
        // Foe and hero share the same x and are 2.45 units apart, so the straight way is the one
        // the fence blocks.
        arena.Foe(name, -2.9f, -3.75f);
        arena.PlayUntil(() => hero.Lost() > 0, atMost: 8);
    }

    // At the side fence, and in a nook between log and fence, where a boar is too wide to follow him.
    [Theory]
    [InlineData("forest_small", 5.1f, 0, 4.95f, 5)]
    [InlineData("forest_middle_c", -4.5f, -5, 0.5f, -9)]
    public void A_charge_gets_at_a_hero_who_stands_at_a_wall(string stage, float heroX, float heroZ, float x, float z)
    {
        using var arena = new Arena(stage: stage);
        var hero = arena.Hero(x: heroX, z: heroZ).Passive();
        arena.Foe("monster_boar", x, z);
        arena.PlayUntil(() => hero.Lost() > 0, atMost: 8);
    }

    [Fact]
    public void A_plant_that_can_not_walk_shoots_at_the_fence()
    {
        using var arena = new Arena(stage: "forest_middle_b");
        arena.Hero(x: -2.9f, z: -6.2f).Passive();
        var plant = arena.Foe("monster_turret", -2.9f, -3.75f);
        // Only the use of a skill is asked for, not a hit, because the fence stands between the
        // plant and the hero.
        arena.PlayUntil(() => plant.currentState.runner.skillUseData is not null, atMost: 8);
    }

    // Foes come in rows at a hero who stands at the near edge, which leaves them half a circle around him.
    [Theory]
    [InlineData("forest_small", "monster_goblin", 6)]
    [InlineData("ruins_big_b", "monster_boar", 5)]
    [InlineData("marsh_middle_b", "monster_slime", 5)]
    [InlineData("forest_big_b", "monster_archer", 5)]
    [InlineData("ruins_small", "monster_heavy", 4)]
    public void All_foes_get_at_a_hero_who_stands_still(string stage, string name, int count)
    {
        using var arena = new Arena(stage: stage);
        var start = BattleMap.instance!.startPosition;
        var hero = arena.Hero(x: start.X, z: start.Z).Passive();
        SteadyFight.MakeEndless(hero);
        // Rows hold four foes at x = -3, -1, 1 and 3, and are 2 units apart. The sixth foe, i = 5,
        // stands at x = -1 and 8 units beyond the start.
        var watch = new WalkWatch(hero,
            [.. Enumerable.Range(0, count).Select(i => arena.Foe(name, i % 4 * 2 - 3, start.Z + 6 + i / 4 * 2))]);

        // Play and Note take the same frame time in turn, so the watch sees each frame once and
        // its times agree with the arena's.
        for (float passed = 0; passed < 12; passed += SteadyFight.FrameTime)
        {
            arena.Play(SteadyFight.FrameTime);
            watch.Note(SteadyFight.FrameTime);
        }
        Expect.Below(12, watch.LastFirstBlow, "One of them never strikes");
        Expect.Below(1, watch.LongestHalt, "One of them stands out of reach");
    }

    /// <summary>
    /// The wall is centred 2 units ahead of the origin and turned about the vertical axis. At 0
    /// degrees it lies square across a walk along +Z.
    /// </summary>
    static void BuildWall(float degrees, float thickness)
    {
        var wall = new SceneObject("Wall") { Layer = Layers.Number("Wall") };
        wall.Placement.Position = new(0, 0, 2);
        wall.Placement.LocalScale = new(3, 2, thickness);
        wall.Placement.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees));
        wall.Add<BoxCollider>();
    }
}
