using static Velmora.Battle.ESkillType;
using static Velmora.Data.TargetTeam;

namespace Velmora.Battle.Tests;

public class TriggerTests
{
    /// <summary>A passive that counts how often its trigger fires.</summary>
    sealed class Tally : PassiveSkillAsset
    {
        public int fired;

        public override bool Apply(in PassiveSkillEventData data, int level) => ++fired > 0;
    }

    /// <summary>A hero with 1000 health and a foe; each does 100 with a blow.</summary>
    sealed record Duel(Arena Arena, Unit Hero, Unit Foe)
    {
        public Unit Other(float z = 3) => Arena.Foe(z: z).Passive().With(stat => { stat.hp = 100; stat.def_p = 0; });

        public void Cast(bool isBase)
        {
            var skill = UnitSetUp.Skill(new());
            skill.skill.baseAttack = isBase;
            Hero.Use(skill, Foe);
        }
    }

    /// <summary>The events of a story, each by its letter.</summary>
    static readonly Dictionary<char, Action<Duel>> events = new()
    {
        ['b'] = d => d.Hero.Strike(d.Foe),
        ['s'] = d => d.Hero.Strike(d.Foe, kind: eActive),
        ['c'] = d =>
        {
            d.Hero.With(stat => stat.critical_ratio = 1).Strike(d.Foe);
            d.Hero.Plain();
        },
        ['X'] = d => d.Hero.Strike(d.Foe, atk: 4),
        ['h'] = d => d.Foe.Strike(d.Hero),
        ['H'] = d => d.Foe.Strike(d.Hero, atk: 4, eActive),
        ['m'] = d => d.Hero.ChangeHP(500, d.Hero),
        ['u'] = d => d.Cast(isBase: true),
        ['U'] = d => d.Cast(isBase: false),
        ['k'] = d => d.Hero.Strike(d.Other(), atk: 5),
        ['K'] = d => d.Hero.Strike(d.Other(), atk: 5, eActive),
        ['f'] = d => d.Hero.Strike(d.Other(z: 6), atk: 5),
        ['o'] = d => d.Other().Suicide(DestoryReason.LifeTime),
        ['i'] = d =>
        {
            var helper = d.Other();
            helper.listIgnoreEvent.Add(PassiveSkillEventData.EventType.Die);
            d.Hero.Strike(helper, atk: 5);
        },
        ['_'] = d => d.Arena.Play(1),
    };

    /// <summary>The cases: a trigger, a story, and a "!" below each event at which it must fire.</summary>
    static readonly (PassiveCheckAsset Trigger, string Story, string Fires)[] cases =
    [
        (new PassiveCheckAsset_OnSkillUse { listSkillType = [eBase], Count = 2 }, "uUuUuu", "..!..!"),
        (new PassiveCheckAsset_OnAttack { BaseAttack = true }, "bsch", "!.!."),
        (new PassiveCheckAsset_OnAttack { BaseAttack = true, Critical = true }, "bsc", "..!"),
        (Finisher(), "bXbb", "...!"),
        (Finisher(except: MonsterGrade.eNormal), "bXbb", "...."),
        (new PassiveCheckAsset_OnDamage { SkillAttack = true }, "hHs", ".!."),
        (new PassiveCheckAsset_OnDamageByCount { BaseAttack = true, Count = 2 }, "hHhhh", "..!.!"),
        (new PassiveCheckAsset_OnDamageByTime { BaseAttack = true, fTimeGap = 1.5f, fDamagePercent = 0.3f },
            "h_hh_h__h", "...!.!..."),
        (new PassiveCheckAsset_OnHPChange { eOperator = EOperator.Lower, hpRatio = 0.3f }, "HHhmm", ".!.!."),
        (new PassiveCheckAsset_OnDie { targetTeam = eEnemy, range = 4 }, "kfoi", "!.!."),
        (new PassiveCheckAsset_OnDie { targetTeam = eEnemy, killer = eSelf, Count = 2 }, "koK", "..!"),
        (new PassiveCheckAsset_OnDie { targetTeam = eEnemy, IsCheckSkillType = true, eSkillType = eActive },
            "kKo", ".!."),
        (new PassiveCheckAsset_OnDie { targetTeam = eEnemy, CheckDieReason = true, reason = DestoryReason.HP },
            "ko", "!."),
        (new PassiveCheckAsset_OnDie { targetTeam = eSelf }, "kHHH", "...!"),
        (new PassiveCheckAsset_OnSpawnEntity { targetTeam = eEnemy }, "bk", ".!"),
        (new PassiveCheckAsset_OnSpawnEntity { targetTeam = eAlly }, "k", "."),
        (new PassiveCheckAsset_OnTime { tickTime = 1, haveTarget = true }, "__", ".."),
    ];

    static PassiveCheckAsset_OnAttack Finisher(params MonsterGrade[] except) =>
        new() { BaseAttack = true, eOperator = EOperator.Lower, hpRatio = 0.45f, listExceptGrade = [.. except] };

    static Duel Begin(Arena arena)
    {
        arena.Range.Begin("forest_small", 1);
        var hero = arena.Hero().Passive().Plain();
        var foe = arena.Dummy(z: 7).Plain();
        foreach (var unit in new[] { hero, foe }) unit.With(stat => { stat.hp = 1000; stat.def_p = 0; });
        hero.statManager.forceAggroDistance = 1;
        return new(arena, hero, foe);
    }

    static Tally Listen(Unit unit, PassiveCheckAsset trigger)
    {
        var tally = new Tally { passiveCheckAsset = trigger };
        unit.skillManager.SetPassiveSkill(tally, 1);
        return tally;
    }

    [Fact]
    public void Each_trigger_fires_at_its_events_and_at_no_others()
    {
        using var arena = new Arena();
        Assert.All(cases, row =>
        {
            var duel = Begin(arena);
            var tally = Listen(duel.Hero, row.Trigger);
            var fired = row.Story.Select(letter =>
            {
                int before = tally.fired;
                events[letter](duel);
                return tally.fired > before ? '!' : '.';
            });
            Assert.Equal($"{row.Story} {row.Fires}", $"{row.Story} {string.Concat(fired)}");
        });
    }

    [Theory]
    [InlineData(30), InlineData(60), InlineData(144)]
    public void Timed_triggers_fire_equally_often_at_every_frame_rate(int framesASecond)
    {
        using var arena = new Arena(framesASecond: framesASecond);
        var hero = arena.Hero().Passive();
        var byTime = Listen(hero, new PassiveCheckAsset_OnTime { tickTime = 1 });
        var byMove = Listen(hero, new PassiveCheckAsset_OnMove { tickTime = 0.11f });

        for (int frame = 0; frame < 20.5f * framesASecond; frame++)
        {
            hero.WalkTo(-hero.Position + Vector3.UnitX, 0, 1f / framesASecond, sliding: false);
            arena.Play(1f / framesASecond);
        }
        Assert.Equal(20, byTime.fired);
        Assert.Equal(186, byMove.fired);
    }
}
