/*
 * Checks how shots fly, hit, bounce, chain, fall and meet shields, and that they allocate nothing
 * once the pools are warm. A test shapes a shot with the helpers of Shots, fires it and compares
 * losses, which add up over a unit's life, or the place where the shot ended, which Fly returns.
 * Most tests run at each of the Rates, because a fast shot covers more than a body's width in a
 * frame and must not skip anything on its way.
 */
using static Velmora.Battle.ProjectileMoveType;

namespace Velmora.Battle.Tests;

public sealed class ProjectileTests
{
    public static TheoryData<float> Rates => [30, 60, 144];

    [Theory, MemberData(nameof(Rates))]
    public void Aimed_shots_of_every_kind_hit_a_standing_body(float rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter(z: -3);
        var dummy = arena.Dummy();

        // None is left out because it does not move towards a target.
        foreach (var kind in Enum.GetValues<ProjectileMoveType>().Except([None]))
            foreach (float speed in (float[])[5, 13, 24, 40])
                foreach (float distance in (float[])[1.3f, 3.1f, 4.45f, 6])
                {
                    // The hero stands at -3, so this puts the dummy at exactly the given distance
                    // from him.
                    dummy.Placement.Position = new(0, 0, distance - 3);
                    var shot = Shots.Shot(kind, speed);
                    shot.destroyMoveEnd = kind is Parabola or FreeFall;
                    shot.parabolaMaxHeight = 3;
                    // The flight takes distance / speed seconds, and half of 9.8 times that time
                    // brings the shot back to its starting height on arrival. For 6 units at speed
                    // 5 that is 1.2 s and an upward speed of 5.88.
                    if (kind == FreeFall) shot.initialSpeedY = 4.9f * distance / speed;
                    // These two start well off the line to the target, so they hit only if their
                    // homing works.
                    if (kind is HoverMissile or HomingArrow) shot.yRotation = 300;
                    if (kind == SinWave)
                    {
                        shot.yRotation = 5;
                        shot.rotationForce = 20;
                    }
                    if (kind == GuideMissile) shot.lookWaitTime = 0.1f;

                    int before = dummy.Lost();
                    arena.FireAndWait(hero, Shots.At(shot), dummy);
                    Expect.Equal(100, dummy.Lost() - before, $"{kind} at {speed} over {distance}");
                }
    }

    [Theory, MemberData(nameof(Rates))]
    public void Piercing_shots_hit_the_nearest_first_and_end_where_they_touch_the_last(float rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter(z: -3);
        // The row is listed from far to near, so hits in list order would be noticed. At 30 frames
        // a second a shot of speed 40 moves 1.33 in a frame and can meet two of them at once; it
        // must still take those at 0.1 and 1 and spare the one at 1.9.
        Unit[] row = [arena.Dummy(z: 1.9f), arena.Dummy(z: 1), arena.Dummy(z: 0.1f)];

        var end = Fly(arena, hero, Shots.Toward(0, Shots.Shot(Move, 40, hitCount: 2)));

        Assert.Equal([0, 100, 100], row.Select(unit => unit.Lost()));
        // The shot's centre stops short of the second body by that body's radius and its own 0.2.
        Assert.Equal(1 - row[1].radius - 0.2f, end.Z, 0.1f);
    }

    [Theory, MemberData(nameof(Rates))]
    public void Walls_stop_shots_and_each_bounce_weakens_them(float rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter(z: 3);
        var dummy = arena.Dummy(x: -2, z: 3);
        var shot = Shots.Shot(Move, 40, hitCount: 0);

        // The shot flies towards positive X while the dummy stands behind the hero, so it is
        // untouched until a bounce sends the shot back.
        Assert.Equal(5.6f, Fly(arena, hero, Shots.Toward(90, shot)).X, 0.02f);
        Assert.Equal(0, dummy.Lost());

        shot.wallReflectionCount = 1;
        shot.wallReflectionDamgeRatio = 0.5f;
        // One bounce is allowed, so the shot returns through the dummy at half damage and ends at
        // the opposite wall.
        Assert.Equal(-5.6f, Fly(arena, hero, Shots.Toward(90, shot)).X, 0.02f);
        Assert.Equal(50, dummy.Lost());

        shot.wallReflectionCount = -1;
        shot.wallCollisionDestory = false;
        shot.lifeTime = 1;
        shot.lifeDistance = 9;
        // At speed 40 a lifetime of 1 would allow 40 units, so it is the distance of 9 that ends
        // the shot, beyond the wall that stopped it before.
        Assert.Equal(9, Fly(arena, hero, Shots.Toward(90, shot)).X, 0.02f);
    }

    [Theory, MemberData(nameof(Rates))]
    public void Chains_hop_to_the_nearest_and_never_return(float rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter(z: -3);
        // From the third foe the first is 2.12 away, within the radius of 2.6, but it has been hit
        // already. The fourth is 3 from the first and farther from the others, so the chain ends
        // after three.
        Unit[] foes = [arena.Dummy(0, 0), arena.Dummy(1.5f, 0), arena.Dummy(1.5f, 1.5f), arena.Dummy(-3, 0)];
        var shot = Shots.Shot(TargetChainMove, 40, lifeTime: 0.1f, hitCount: 0);
        shot.chainTargetRadius = 2.6f;

        arena.FireAndWait(hero, Shots.At(shot), foes[0]);

        Assert.Equal([100, 100, 100, 0], foes.Select(unit => unit.Lost()));
    }

    [Theory, MemberData(nameof(Rates))]
    public void Falling_shots_end_on_the_ground(float rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter();
        foreach (var (kind, pitch, width, expected) in (ValueTuple<ProjectileMoveType, float, float, Vector3>[])
                 [(Move, 45, 0.4f, new(0, 0.2f, 4.9f)), (FreeFall, 0, 0.1f, new(0, 0.2f, 3))])
        {
            // Both shots start at 5.1 and end at a height of 0.2, a drop of 4.9. At a pitch of 45
            // degrees that takes the first 4.9 forward; free fall needs one second for it, in
            // which speed 3 gives 3.
            var step = Shots.Toward(0, Shots.Shot(kind, kind == Move ? 40 : 3));
            step.createTransform.up = 5.1f;
            step.createTransform.xRotation = pitch;
            step.projectile.groundCollisionDestory = true;
            step.projectile.colliderInfo!.scaleX = width;

            Expect.Near(expected, Fly(arena, hero, step), 0.02f);
        }
    }

    [Theory, MemberData(nameof(Rates))]
    public void Repeated_damage_and_hit_scripts_go_by_time(float rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter();
        var dummy = arena.Dummy(z: 0.5f);
        var beside = arena.Dummy(x: 1.2f, z: 0);
        var shot = Shots.Shot(None, 0, lifeTime: 2, hitCount: 0);
        shot.colliderInfo!.hitResetTime = 0.25f;
        shot.eventTimeScript = [new() { timing = EventTimeScript.Event.Hit, timeScript = Shots.Blast(1.5f) }];

        arena.FireAndWait(hero, Shots.Toward(0, shot), dummy);

        // A hit every 0.25 s for 2 s makes eight, at 100 each. The neighbour's equal loss shows
        // that the hit script ran just as often.
        Assert.Equal(800, dummy.Lost());
        Assert.Equal(800, beside.Lost());
    }

    [Theory]
    [InlineData(false, 0, 25)]
    [InlineData(true, 0, 50)]
    [InlineData(false, 2, 100)]
    public void Shields_stop_or_weaken_shots(bool pierces, int neededLevel, int lost)
    {
        using var arena = new Arena();
        var hero = arena.Shooter(z: -3);
        var dummy = arena.Dummy(z: 0);
        var holder = new SceneObject("Shield", dummy.Object);
        var bubble = holder.Add<SphereCollider>();
        // The bubble is only 0.02 wider than the body, so a shot must be found to meet the shield
        // before the body, at slow and fast speeds alike.
        bubble.Radius = dummy.radius + 0.02f;
        bubble.Centre = new(0, 0.7f, 0);
        var shield = holder.Add<BattleShield>();
        shield.shieldCollider = bubble;
        shield.entityOwner = dummy;
        // This is the share of the damage that gets through, not the share taken away: 100 becomes
        // 25. A piercing shot uses its own ratio of 0.5 instead.
        shield.fDamageReduceRatio = 0.25f;
        shield.entityParam = "guard";
        // The dummy is never given any level of the parameter here, so a needed level of 2 leaves
        // the shield without effect and the full 100 arrives.
        shield.paramLevel = neededLevel;

        foreach (float speed in (float[])[7, 13, 19, 40])
        {
            var shot = Shots.Shot(Move, speed);
            shot.pierceShield = pierces;
            shot.pierceShieldDamageRatio = 0.5f;
            int before = dummy.Lost();
            arena.FireAndWait(hero, Shots.Toward(0, shot), dummy);
            Assert.Equal(lost, dummy.Lost() - before);
        }
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0, 8)]
    [InlineData(0.05f, 8)]
    public void A_shot_that_spawns_itself_is_cut_short_with_one_error(float lifeTime, int copies)
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        var shot = Shots.Shot(Move, 3, lifeTime);
        // The shot's end script fires the same shot again, eightfold in two of the cases. With no
        // lifetime this could go on endlessly within a single frame.
        shot.onDestoryTimeScript = new() { projectile = [.. Enumerable.Repeat(Shots.Toward(0, shot), copies)] };

        arena.FireAndWait(hero, Shots.Toward(0, shot), hero);

        Assert.Contains("starts itself again and again", Assert.Single(arena.Errors));
        arena.Errors.Clear();
    }

    [Fact]
    public void Shots_and_their_warnings_make_no_garbage()
    {
        using var arena = new Arena();
        var hero = arena.Shooter(z: -3);
        var dummy = arena.Dummy();
        var script = new TimeScriptList { projectile = [Shots.Line(80, 0.4f, bounces: 2), Shots.Circle(2)] };
        foreach (var kind in Enum.GetValues<ProjectileMoveType>())
            script.projectile.Add(Shots.At(Shots.Shot(kind, 12, lifeTime: 1)));
        foreach (var step in script.projectile)
            step.projectile.model = new() { objFX = Assets.Load<SceneObject>("effect/FoeShot")! };
        // Built once, outside the measured stretch, so that only playing the script is counted.
        var skill = UnitSetUp.Skill(script);

        // Pooled shots trade roles, so it takes some volleys until each has had every shape.
        Volleys(30);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Volleys(3);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Volleys(int count)
        {
            for (int i = 0; i < count; i++)
            {
                hero.Play(script, dummy, skill);
                // The shots made above live for 1 s, so they are over before the next volley needs
                // them from the pool.
                arena.Play(2.5f);
            }
        }
    }

    /// <summary>Fires a shot, and tells where it has ended.</summary>
    static Vector3 Fly(Arena arena, Unit user, TimeScript_SpawnProjectile step)
    {
        // The user stands in as the target, since the step itself sets the direction.
        user.Play(new() { projectile = [step] }, user);
        return arena.FollowShot();
    }
}
