/*
 * Checks how often emitters fire, whom they pick, whom they follow and how runaway ones are
 * stopped, and how long anchors count. Most tests play a script built with the helpers of Emitters
 * and wait until BattleObject.activeObject is empty. Where the targets matter, a Witness takes the
 * place of a real effect and records each application, so its list tells both the number and the
 * order of the firings.
 */
using static Velmora.Battle.Tests.Emitters;

namespace Velmora.Battle.Tests;

public class EmitterTests
{
    /// <summary>Notes each target that it is applied to.</summary>
    sealed class Witness : TargetEffectorAsset
    {
        public readonly List<TargetData> Seen = [];

        /// <summary>
        /// The time counts from each firing of the emitter, so a late command may fall after the
        /// emitter's end.
        /// </summary>
        public TimeScriptList At(float time) => new()
        {
            command = [new() { time = time, effector = this, eTarget = TimeScript_TargetCommand.ETarget.None }],
        };

        public override bool EffectToTarget(
            Placement generator, TargetData target, SkillUseData use, TimeScript_TargetCommand.Params? param)
        {
            Seen.Add(target);
            return true;
        }
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void An_emitter_fires_equally_often_at_any_frame_rate(int rate)
    {
        using var arena = new Arena(framesASecond: rate);
        var hero = arena.Shooter();
        (float LifeTime, float Period, float StepTime, int Fired)[] cases =
        [
            (0, 0, 0, 1), (2, 0.5f, 0, 4), (0.9f, 0.3f, 0, 3),
            (0.2f, 0.01f, 0, 20), (1, 0.25f, 0.5f, 3), (0.11f, 0, 0.12f, 0),
        ];

        // A life of 2 with a period of 0.5 fires at 0, 0.5, 1 and 1.5, but not at the very end.
        // With a period of 0.01, several firings must fit into one frame. When the command waits
        // 0.5 in a life of 1, the firings at 0, 0.25 and 0.5 still reach it, but the one at 0.75
        // would need 1.25 and is lost. A command at 0.12 in a life of 0.11 never runs.
        foreach (var (lifeTime, period, stepTime, fired) in cases)
        {
            var witness = new Witness();
            hero.Play(new() { emitter = [Step(lifeTime, period, witness.At(stepTime))] }, hero);
            arena.PlayUntil(() => BattleObject.activeObject.Count == 0);
            Expect.Equal(fired, witness.Seen.Count, $"{lifeTime} s, every {period}");
        }
    }

    [Fact]
    public void An_emitter_picks_by_distance_mark_or_alias_and_spares_whom_it_should()
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        Unit near = arena.Dummy(z: 1), middle = arena.Dummy(z: 2);
        Unit far = arena.Dummy(x: 3, z: 0), beyond = arena.Dummy(z: 5);
        far.AddNewBuff(new BuffAsset_Fx { guid = "burn", mark = "burn" }, 1, hero);
        var anchor = BattleAnchor.CreateInstance(new(-2, 0, 0), "spot", 9, hero);
        hero.target = near;

        // The search reaches 4 and takes two, nearest first. Sparing the hero's target drops near,
        // and sparing those already hit drops middle; each time far, at 3, moves up. Without a
        // target list the emitter takes the use's own target, beyond, even though it stands at 5.
        Assert.Equal([near.Placement, middle.Placement], Picked(info => { }));
        Assert.Equal([middle.Placement, far.Placement], Picked(info => info.ExceptAggroEntity = true));
        Assert.Equal([near.Placement, far.Placement], Picked(info => info.ExceptDamagedEntity = true));
        Assert.Equal([far.Placement], Picked(info => info.targetInfo.buffMark = "burn"));
        Assert.Equal([beyond.Placement], Picked(info => info.buildTargetList = false));
        Assert.Equal([anchor.Placement], Picked(info => info.targetInfo.alias = "spot"));
        // Only the side effect counts here: the anchor lies at -2 on X, so the hero must turn to
        // face that way.
        Picked(info => { info.targetInfo.alias = "spot"; info.LookEmitterTarget = true; });
        Assert.Equal(-1, hero.Placement.Forward.X, 0.01f);

        // No frame is played, so the emitter has to fire within CreateInstance. The use is set up
        // first, since two of the cases read its input target and its noted hit.
        IEnumerable<Placement?> Picked(Action<EmitterInfo> change)
        {
            var witness = new Witness();
            var search = new EmitterTargetingInfo { targetTeam = TargetTeam.eEnemy, radius = 4, count = 2 };
            var info = new EmitterInfo { targetInfo = search, timeScript = witness.At(0) };
            change(info);

            using var use = SkillUseData.Borrow(hero, ESkillType.eActive, null, null);
            use.inputTargets[0] = new(beyond);
            use.NoteHit(middle);
            BattleEmitter.CreateInstance(info, hero.Placement, new(), use, 1);
            return witness.Seen.Select(target => target.GetTransform());
        }
    }

    [Fact]
    public void An_emitter_follows_its_user_beyond_its_spawners_end_and_goes_on_when_he_is_gone()
    {
        using var arena = new Arena();
        var hero = arena.Shooter(x: 3).With(stat => stat.hp = 1e6f);
        var foe = arena.Dummy(x: -3, z: 0).Plain();
        var storm = Step(1, 0.5f, Dashes.Ball(1));
        storm.emitter.updateTransform = true;
        storm.createTransform.pivot = RelativeTransform.PivotType.SkillActivator;
        // The outer emitter has no lifetime and ends at once, so the storm has to outlive its
        // spawner.
        foe.Play(new() { emitter = [Step(0, 0, new() { emitter = [storm] })] }, foe);
        arena.Play(0.1f);
        foe.Position = new(2.5f, 0, 0);
        arena.Play(0.1f);
        foe.LeaveScene();
        // The first firing was at the foe's old place, 6 units from the hero. The second comes at
        // 0.5 s, when the foe has already left, and hits only if the storm followed him to 2.5 and
        // stayed there.
        Assert.Equal(0, hero.Lost());

        arena.PlayUntil(() => BattleObject.activeObject.Count == 0);
        Expect.Above(0, hero.Lost());
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(8, 0)]
    [InlineData(8, 0.05f)]
    public void An_emitter_that_spawns_itself_is_cut_short_with_one_error(int copies, float delay)
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        var step = Step(0.1f, 0, new());
        step.time = delay;
        // The step contains itself. With eight copies each generation is eight times as large, 8,
        // 64, 512 and so on, so the spawning must be cut off early, whether it happens within one
        // frame or over several.
        step.emitter.timeScript!.emitter = [.. Enumerable.Repeat(step, copies)];
        hero.Use(UnitSetUp.Skill(new() { emitter = [step] }), hero);
        arena.Play(0.2f);
        arena.PlayUntil(() => BattleObject.activeObject.Count == 0, atMost: 2);

        Assert.Contains("starts itself", Assert.Single(arena.Errors));
        arena.Errors.Clear();
    }

    [Fact]
    public void Anchors_are_counted_until_their_time_or_their_limit_ends_them()
    {
        using var arena = new Arena();
        var hero = arena.Shooter();
        // The anchors are made at 0, 0.2 and 0.4 s, and the third exceeds the limit of two.
        var drop = new TimeScriptList { anchor = [Anchor("blow", lifeTime: 1, atMost: 2)] };
        for (int i = 0; i < 3; i++)
        {
            hero.Play(drop, hero);
            Assert.Equal(Math.Min(i + 1, 2), hero.CountAlias("blow"));
            arena.Play(0.2f);
        }

        arena.Play(0.7f);
        // At 1.3 s the second anchor, made at 0.2, is over and the third, made at 0.4, is not. One
        // is left only because the limit dropped the oldest; had it refused the newest, none would
        // remain.
        Assert.Equal(1, hero.CountAlias("blow"));
        arena.Play(0.2f);
        Assert.Equal(0, hero.CountAlias("blow"));
    }
}
