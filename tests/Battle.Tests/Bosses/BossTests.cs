using Velmora.Practice;
using Xunit.Abstractions;

namespace Velmora.Battle.Tests;

/// <summary>Every boss that has a stat row and a template is found by itself, and played from entrance to death.</summary>
public sealed class BossTests(ITestOutputHelper output)
{
    static readonly Lazy<List<string>> bosses = new(() =>
    {
        using var arena = new Arena();
        return RangeContent.Foes().FindAll(name => arena.Foe(name).monsterGrade == MonsterGrade.eBoss);
    });

    public static TheoryData<string> Bosses => [.. bosses.Value];

    public static IEnumerable<object[]> Fights =>
        from name in bosses.Value
        from stage in new[] { "forest_small", "ruins_big" }
        select new object[] { name, stage };

    [Theory, MemberData(nameof(Fights))]
    public void A_boss_learns_twice_and_shows_every_move(string name, string stage)
    {
        using var fight = new BossFight(name, stage, framesASecond: stage.EndsWith("small") ? 60 : 30);
        fight.Enter();

        var first = fight.Play(health: 1, seconds: 20);
        var second = fight.Play(health: 0.6f, seconds: 36);
        var third = fight.Play(health: 0.3f, seconds: 180, isDone: () => !fight.Unseen.Any());
        output.WriteLine(string.Join(" ", fight.Seen));

        Assert.Empty(fight.Unseen);
        Assert.Equal("BasicStart", first[0]);
        foreach (var (phase, roar) in new[] { (second, "Angry"), (third, "Furious") })
        {
            Assert.Contains(roar, phase);
            Assert.Single(fight.Seen, roar);
            Assert.Contains(phase, state => !state.StartsWith(roar));
        }
        Assert.True(fight.Hero.Lost() > 0);
        KillAndSeeAllEnd(fight);
    }

    [Theory, MemberData(nameof(Bosses))]
    public void A_boss_may_be_killed_in_its_entrance(string name)
    {
        using var fight = new BossFight(name, "forest_small", framesASecond: 30);
        fight.Enter();
        fight.Play(health: 1, seconds: 0.5f);

        KillAndSeeAllEnd(fight);
        Assert.Equal(0, fight.Hero.Lost());
    }

    [Theory, MemberData(nameof(Bosses))]
    public void Every_move_is_a_danger_to_a_hero_who_stands_still_or_calls_help(string name)
    {
        using var fight = new BossFight(name, "forest_small", framesASecond: 30);
        var moves = RangeContent.SkillsOf(fight.Boss).Where(move => move.skill.input.range > 0).ToList();

        Assert.All(moves, move => Assert.True(IsDanger(fight.Arena, name, move), move.skill.animationName));
    }

    /// <summary>Some moves leave safe ground on purpose, so the hero tries a few places.</summary>
    static bool IsDanger(Arena arena, string name, BattleSkillAsset move)
    {
        foreach (var (x, z) in new[] { (0, 0), (1.5f, 0.5f), (-3.6f, -1.8f), (3.6f, -1.8f) })
        {
            arena.Range.Begin("forest_small", seed: 1);
            var hero = arena.Hero(x: x, z: z).Passive().With(stat => stat.hp = 1_000_000);
            var boss = arena.Foe(name, 0, 2.5f).Passive();
            arena.Play(0.1f);
            boss.target = hero;
            boss.Use(move, hero);
            arena.Play(6);
            if (hero.Lost() > 0 || Entity.activeEntities.Count(unit => unit.IsMonster) > 1) return true;
        }
        return false;
    }

    static void KillAndSeeAllEnd(BossFight fight)
    {
        foreach (var foe in Entity.activeEntities.FindAll(unit => unit.IsMonster)) fight.Hero.Strike(foe, atk: 1e5f);
        Assert.True(fight.Boss.IsDead);
        fight.Arena.PlayUntil(() => !fight.Boss && BattleObject.activeObject.Count == 0, atMost: 15);
    }
}
