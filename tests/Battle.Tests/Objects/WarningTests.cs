namespace Velmora.Battle.Tests;

public sealed class WarningTests
{
    static List<GroundMark> Marks =>
        [.. TimeScriptIndicatorManager.Instance!.Object.GetAllBelow<GroundMark>().Where(mark => mark.IsOn)];

    /// <summary>The place where the danger's middle is at the end of a lane.</summary>
    static Vector3 EndOf(GroundMark lane) =>
        lane.Position + lane.Placement.Forward * (lane.halfLength - lane.halfWidth);

    [Theory, MemberData(nameof(ProjectileTests.Rates), MemberType = typeof(ProjectileTests))]
    public void A_shot_ends_where_its_line_does_through_all_bounces(float rate)
    {
        using var arena = new Arena(framesASecond: rate, stage: "ruins_middle");
        var foe = arena.Dummy(0, 0);
        int mostLegs = 0;
        for (int yaw = 5; yaw < 360; yaw += 23)
        {
            var step = Shots.Line(yaw, width: yaw % 2 == 0 ? 0.4f : 1.6f, bounces: yaw % 3);
            step.time = 0.1f;
            step.projectile.lifeDistance = 30;
            foe.Play(new() { projectile = [step] }, foe);
            var lanes = Marks;
            var end = EndOf(Marks[^1]);
            Assert.All(lanes, lane => Assert.Equal(step.projectile.Width, 2 * lane.halfWidth));
            mostLegs = Math.Max(mostLegs, lanes.Count);

            Expect.Near(end, arena.FollowShot().Flat, 0.15f, $"At {yaw} degrees");
            Assert.Empty(Marks);
        }
        Assert.Equal(3, mostLegs);
    }

    [Theory]
    [InlineData(1, 0.8f, true)]
    [InlineData(1, 1.2f, false)]
    [InlineData(2, 1.8f, true)]
    [InlineData(2, 2.2f, false)]
    public void A_circle_hurts_only_who_stands_in_it(float radius, float offset, bool isHurt)
    {
        using var arena = new Arena();
        var hero = arena.Shooter(z: -3);
        var aim = arena.Dummy(0, 1);
        var victim = arena.Dummy(offset, 1);
        hero.Play(new() { projectile = [Shots.Circle(radius)] }, aim);

        arena.Play(0.9f);
        Assert.Equal(aim.Position.Flat, Marks.Single().Position);
        Assert.Equal(radius, Marks.Single().halfWidth);
        Assert.Equal(0, aim.Lost());
        arena.Play(0.3f);
        Assert.Equal(100, aim.Lost());
        Assert.Equal(isHurt ? 100 : 0, victim.Lost());
        Assert.Empty(Marks);
    }

    [Theory]
    [InlineData(4, false, 1)]
    [InlineData(9, false, 1)]
    [InlineData(12, true, 2)]
    public void A_charge_ends_where_its_line_does(float length, bool bounces, int legs)
    {
        using var arena = new Arena();
        var foe = arena.Foe(x: 0, z: 3).Passive();
        var dash = new MoveAttackInfo
        {
            moveAttackType = MoveAttackType.ByLifeTime, lifeTime = 0.2f, IsCushion = bounces, showDestPosCircle = true,
        };
        var charge = new TimeScript_SpawnMoveAttack
        {
            time = 0.2f, ShowIndicator = true, moveAttackInfo = dash,
            createTransform = new() { useWorldFoward = true, right = length },
        };
        var skill = UnitSetUp.Skill(new() { moveAttack = [charge] });
        skill.skill.animationName = "Attack1";

        foe.Use(skill, foe);
        arena.Play(0.1f);
        var lanes = Marks;
        var end = EndOf(Marks[^1]);
        arena.Play(0.2f);
        Assert.Equal(MarkShape.Circle, Marks.Single().shape);
        arena.Play(0.3f);

        Assert.Equal(legs, lanes.Count);
        Expect.Near(end, foe.Position, foe.radius + 0.1f);
        Assert.Empty(Marks);
    }

    [Fact]
    public void A_warning_keeps_to_its_times_and_goes_with_its_script()
    {
        using var arena = new Arena();
        var foe = arena.Dummy();
        var step = Shots.Circle(1);
        step.indicatorShowTime = 0.2f;
        step.indicatorEndTime = 0.6f;
        using var use = SkillUseData.Borrow(foe, ESkillType.eSpecial, null, null);
        var script = BattleTimeScriptExcuter.Start(foe.Placement, use, new() { projectile = [step, Shots.Circle(2)] });

        foreach (int shown in (int[])[1, 2, 2, 2, 1])
        {
            script.UpdateTime(0.14f);
            Assert.Equal(shown, Marks.Count);
        }
        script.Release();
        Assert.Empty(Marks);
    }
}
