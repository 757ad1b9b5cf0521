/*
 * Checks where dashes end, what can steer, stop or interrupt them, and what they leave behind.
 * Each test sets up its own Arena, builds a dash with the helpers of Dashes, plays frames and then
 * reads positions, losses or the active objects. Tests with a rate repeat the same dash at several
 * frame rates, since the result must not depend on the length of a frame.
 * BattleObject.activeObject is static, so several tests also look there for leftovers.
 */
using static Velmora.Battle.Tests.Dashes;

namespace Velmora.Battle.Tests;

public class DashTests
{
    static readonly Vector3 Ahead = Vector3.UnitZ;

    /// <summary>A speed curve that stands still for the first half, and is 1 on average.</summary>
    static readonly Curve LateTakeOff = new(new(0, 0, 0, 0), new(0.5f, 0, 0, 8), new(1, 4, 8, 8));

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void A_dash_ends_at_the_same_place_at_any_frame_rate(int rate)
    {
        // A dash by speed uses its aim only as a direction: 17 for 0.25 s ends at 4.25, far beyond
        // the aim at 1. A leap to 3 ends at 2.6 whatever its lifetime or curve. The bounce covers
        // 20 * 0.5 = 10 units: 7.59 to the wall, then 2.41 back, which gives 5.18. With a
        // cushionCount of 2, the last case turns round twice and stops at its third wall, on the
        // near side again at 7.59.
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter();
        (string Name, MoveAttackInfo Dash, float AimAt, float EndsAt, float Error)[] cases =
        [
            ("by speed", BySpeed(17, 0.25f), 1, 4.25f, 0.01f),
            ("without a type", new() { lifeTime = 0.05f }, 1, 3, 0.01f),
            ("without a lifetime", Leap(0), 3, 0, 0),
            ("leap, less the body", Leap(0.31f), 3, 2.6f, 0.01f),
            ("curve", Leap(0.83f).With(d => d.accelationSpeed = LateTakeOff), 3, 2.6f, 0.01f),
            ("stop range", BySpeed(20, 1).With(d => d.StopRangeByEntityTarget = 1.5f), 4, 2.55f, 0.06f),
            ("into the border", BySpeed(40, 1), 1, 7.55f, 0.06f),
            ("one bounce", BySpeed(20, 0.5f).With(d => d.IsCushion = true), 1, 5.18f, 0.03f),
            ("third wall", BySpeed(20, 9).With(d => { d.IsCushion = true; d.cushionCount = 2; }), 1, 7.59f, 0.03f),
        ];

        foreach (var (name, dash, aimAt, endsAt, error) in cases)
        {
            // Each case starts from the origin, because the expected places are measured from
            // there and the hero is shared.
            hero.Position = Vector3.Zero;
            arena.DashAndWait(hero, dash, aimAt * Ahead);
            Expect.Near(endsAt * Ahead, hero.Position, error, name);
        }
    }

    /// <summary>Gives an order where a controller would: in a frame, after the unit's own step.</summary>
    sealed class Finger : Component
    {
        /// <summary>
        /// It is cleared after the call, so one order is carried out in one frame only.
        /// </summary>
        public Action? Order;

        protected override void OnFrame()
        {
            Order?.Invoke();
            Order = null;
        }
    }

    [Fact]
    public void A_swipe_moves_in_the_frame_of_its_input_even_out_of_a_hit_stop()
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        var finger = hero.Object.Add<Finger>();
        arena.Play(0.1f);
        var blow = new DamageData(DamageType.eCollider).Set(new() { fHitStopSecond = 1 }, 1);
        // The hero is now held for a whole second, so the swipe below must break the stop itself
        // to move at all.
        Entity.StopFrame(hero, blow, bAttacker: false);

        finger.Order = () => hero.UseAt(Skill(BySpeed(12, 0.3f)), Ahead);
        arena.Play(1 / 60f);
        // One frame at speed 12 is 12 / 60 = 0.2. A dash that began a frame late would still be at
        // 0.
        Assert.Equal(0.2f, hero.Position.Z, 0.001f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void The_stick_steers_a_dash_round_the_same_bend(int rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter();
        var spin = Skill(BySpeed(6, 0.5f));
        spin.skill.ApplyInputDir = true;
        // Overrides what Dashes.Skill sets, so this skill does not force its pre-action to be
        // skipped.
        spin.skill.ForceSkipPreAction = false;
        hero.UseAt(spin, Ahead);
        // The stick is pushed only after the dash has set off ahead, so the path has to bend from
        // Z towards X. The dash is 6 * 0.5 = 3 units long; the quarter circle takes 1.57 of them,
        // and the other 1.43 bring X to 2.43 while Z stays at 1.
        hero.InputDir = Vector3.UnitX;
        arena.Play(0.6f);

        // A quarter circle of radius 1, and the rest of the 3 units straight on.
        Expect.Near(new(2.43f, 0, 1), hero.Position, 0.1f);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void An_enemy_holds_up_a_charge_and_its_end_script_plays_there(int rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter();
        var dummy = arena.Dummy(z: 3);
        // Unhindered, the charge would run 30 * 0.2 = 6 units, through the dummy at 3. The ball
        // has a radius of 1, so it reaches the dummy only if it is played where the charge was
        // held up, and not at the planned end.
        var charge = BySpeed(30, 0.2f).With(d => { d.IsStopByCollision = true; d.onDestoryTimeScript = Ball(1); });
        arena.DashAndWait(hero, charge, Ahead);
        arena.Play(0.2f);

        Assert.InRange(hero.Position.Z, 2.15f, 2.35f);
        Expect.Above(0, dummy.Lost());
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void A_volume_that_follows_a_dash_hits_from_its_first_to_its_last_stretch(int rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter();
        // The dash ends at 4 and the ball's radius is 0.5. The first two dummies stand beside the
        // start and the middle; the third is 0.8 past the end and is still touched, while the
        // last, 1.1 past it, is not. A loss of exactly 100 also shows that overlapping for several
        // frames counts as one hit.
        Unit[] dummies = [arena.Dummy(0.8f, 0), arena.Dummy(0.8f, 2), arena.Dummy(0, 4.8f), arena.Dummy(0, 5.1f)];
        arena.DashAndWait(hero, BySpeed(20, 0.2f).With(d => d.timeScript = Ball(0.5f, follows: true)), Ahead);
        arena.Play(0.1f);

        Assert.Equal([100, 100, 100, 0], dummies.Select(dummy => dummy.Lost()));
        // A following ball has a lifetime of 100 s, so it can be gone by now only because it ended
        // with its dash.
        Assert.Empty(BattleObject.activeObject);
    }

    [Theory]
    [InlineData("stunned")]
    [InlineData("killed")]
    [InlineData("gone")]
    [InlineData("stage left")]
    public void A_dash_that_is_cut_short_leaves_nothing_behind(string how)
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        // The dash lasts 2 s and is broken off after 0.2 s, while the figure is hidden and the
        // ball is still following.
        var blink = BySpeed(3, 2).With(d => { d.Invisible = true; d.timeScript = Ball(1, follows: true); });
        hero.UseAt(Skill(blink), Ahead);
        arena.Play(0.2f);
        var figure = hero.Object.GetBelow<ModelRenderer>()!;
        Assert.False(figure.Enabled);

        if (how == "stunned") hero.AddNewBuff(new BuffAsset_CC { guid = "ice", animation = "Freeze" }, 1, hero);
        else if (how == "killed") hero.ChangeHP(-1e6f, null);
        else if (how == "gone") hero.LeaveScene();
        else BattleObject.DestroyAll();
        // The place is noted right after the interruption. If the dash went on, the hero would
        // have moved by the next check.
        var place = hero.Position;
        arena.Play(0.1f);

        Assert.Empty(BattleObject.activeObject);
        // A unit that has left the scene has no place, figure or collision left to check.
        if (how == "gone") return;
        Assert.Equal(place, hero.Position);
        Assert.True(figure.Enabled);
        // Death alone switches the collision off, and the revival state must switch it on again.
        Assert.Equal(how != "killed", hero.boneTransform!.IsEnableCollision);

        if (how == "killed") hero.ChangeState<EntityStateRevival>("Revival");
        Assert.True(hero.boneTransform.IsEnableCollision);
    }

    [Fact]
    public void On_every_plan_units_stay_on_free_ground_and_pass_no_wall_unless_they_leap()
    {
        using var arena = new Arena(framesASecond: 30);
        foreach (var stage in arena.Range.stages)
        {
            arena.Range.Begin(stage.Name, seed: 1);
            var hero = arena.Shooter();
            // The origin may be blocked on some plans, and the checks below need a valid start.
            hero.Position = BattleMap.GetNearValidPosition(Vector3.Zero);
            for (int round = 0; round < 6; round++) TryEveryWayToMove(arena, hero, stage.Name);
        }
    }

    /// <summary>
    /// Makes one round of moves, each from where the last one ended, and checks after each that the
    /// hero may stand there. Only the plain dash is also tested for walls: its path is the straight
    /// line from start to end, whereas slides and bounces turn, and leaps may cross walls.
    /// </summary>
    static void TryEveryWayToMove(Arena arena, Unit hero, string plan)
    {
        var from = hero.Position;
        arena.DashAndWait(hero, BySpeed(120, 0.1f), Anywhere());
        var way = hero.Position - from;
        var track = new Ray(from + Vector3.UnitY, way.Normalised);
        // A dash that goes nowhere has no direction to cast a ray along, so it is left out.
        bool hasTunnelled =
            way != Vector3.Zero && Physics.RayHit(track, BattleMap.wall_water_mask, out _, way.Length());
        Assert.False(hasTunnelled, $"{plan}: through a wall from {from} to {hero.Position}");
        Check("dash");

        arena.DashAndWait(hero, BySpeed(60, 0.1f).With(d => d.sliding = true), Anywhere());
        Check("slide");
        arena.DashAndWait(hero, BySpeed(150, 0.2f).With(d => d.IsCushion = true), Anywhere());
        Check("bounce");
        arena.DashAndWait(hero, Leap(0.1f), Anywhere());
        Check("leap");

        // The leap takes 0.2 s and is broken off halfway, when the hero may be above a wall or
        // water. He must still come down on free ground.
        hero.UseAt(Skill(Leap(0.2f)), Anywhere());
        arena.Play(0.1f);
        hero.ChangeState<EntityStateBase>("Idle");
        arena.PlayUntil(() => !IsRunning);
        Check("leap that is cut short");

        BattleAnchor.CreateInstance(Anywhere(), "goal", 0, hero);
        hero.Apply(new TargetEffectorAsset_WarpToAlias { alias = "goal" }, hero);
        Check("warp");

        void Check(string move) =>
            Assert.True(BattleMap.MayStandAt(hero.Position), $"{plan}: {move} to {hero.Position}");
    }

    /// <summary>A random place on the stage, or up to a few units beyond it.</summary>
    static Vector3 Anywhere() => new(Chance.Between(-8f, 8f), 0, Chance.Between(-17f, 17f));

    [Fact]
    public void Dashes_emitters_anchors_and_time_fields_make_no_garbage()
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        arena.Dummy(x: 2, z: 0);
        var script = Ball(1, follows: true);
        script.emitter = [Emitters.Step(0.3f, 0.1f, Ball(3))];
        script.anchor = [Emitters.Anchor("drop", 0.2f)];
        script.timeField = [Emitters.Field(0.3f, 0.5f)];
        var dash = BySpeed(20, 0.4f);
        dash.IsCushion = true;
        dash.timeScript = script;
        dash.onDestoryTimeScript = Ball(1);
        var rush = Skill(dash);

        long garbage = 0;
        for (int round = 0; round < 12; round++)
        {
            hero.Position = Vector3.Zero;
            long before = GC.GetAllocatedBytesForCurrentThread();
            // Calls the skill manager directly, and not through UseAt, to keep the assertion out
            // of the measured stretch.
            hero.skillManager.ExcuteSkill(rush, null, Vector3.UnitX);
            arena.Play(0.6f);
            // The first nine rounds fill pools and caches and are not counted; only the last three
            // must allocate nothing.
            if (round >= 9) garbage += GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Assert.Equal(0, garbage);
    }
}
