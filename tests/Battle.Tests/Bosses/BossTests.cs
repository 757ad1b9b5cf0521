/*
 * Boss fights run on simulated time, whole fights through BossFight and single moves through
 * MoveTrial. One scan of the foes' grades supplies the boss names, so a boss added to the data
 * joins these tests without a change here, except the one that names captain_goblin. A fight is
 * played in stretches at a given share of health, and the states seen in them are compared with
 * what the boss should show. KillAndSeeAllEnd then ends the fights that go on to a death.
 */
using Velmora.Practice;
using Xunit.Abstractions;

namespace Velmora.Battle.Tests;

/// <summary>Finds every boss that has a stat row and a template, and plays it from its entrance to its death.</summary>
public sealed class BossTests(ITestOutputHelper output)
{
    /// <summary>
    /// Reading a grade means spawning the foe, so the scan needs an arena. Lazy runs it once, at
    /// the first read of Bosses, and both theories share the list.
    /// </summary>
    static readonly Lazy<List<string>> bosses = new(() =>
    {
        using var arena = new Arena();
        return BossesOf(arena);
    });

    public static TheoryData<string> Bosses => [.. bosses.Value];

    [Theory, MemberData(nameof(Bosses))]
    public void A_boss_learns_twice_and_shows_every_move(string name)
    {
        using var arena = new Arena(framesASecond: 30);
        foreach (var stage in (string[])["forest_small", "ruins_big"])
        {
            using var fight = new BossFight(arena, name, stage);
            fight.Enter();

            var first = fight.Play(health: 1, seconds: 20);
            var second = fight.Play(health: 0.6f, seconds: 36);
            var third = fight.Play(health: 0.3f, seconds: 180, isDone: () => !fight.Unseen.Any());
            output.WriteLine($"{stage}: {string.Join(" ", fight.Seen)}");

            Assert.Empty(fight.Unseen);
            Assert.Equal("BasicStart", first[0]);
            // Each roar must come in its own phase and only once in the whole fight. Some other
            // state must follow or precede it there, so a boss stuck in its roar fails.
            foreach (var (phase, roar) in new[] { (second, "Angry"), (third, "Furious") })
            {
                Assert.Contains(roar, phase);
                Assert.Single(fight.Seen, roar);
                Assert.Contains(phase, state => !state.StartsWith(roar));
            }
            KillAndSeeAllEnd(fight);
        }
    }

    [Fact]
    public void Every_move_is_a_danger_and_can_be_walked_away_from()
    {
        using var arena = new Arena();
        // The list is filled before the first trial runs, because IsHurt begins the range anew
        // each time.
        List<MoveTrial> trials =
        [
            .. from name in BossesOf(arena)
               from move in RangeContent.SkillsOf(arena.Foe(name))
               where move.skill.input.range > 0
               select new MoveTrial(arena, name, move),
        ];

        Assert.All(trials, trial =>
        {
            Assert.True(trial.IsDanger(), "It does nothing to a hero who stands still");
            Assert.True(trial.HasWayOut(), "No walk gets the hero away unhurt");
        });
    }

    [Fact]
    public void A_boss_may_be_killed_in_its_entrance()
    {
        using var arena = new Arena(framesASecond: 30);
        Assert.All(BossesOf(arena), name =>
        {
            using var fight = new BossFight(arena, name);
            fight.Enter();
            fight.Play(health: 1, seconds: 0.5f);

            KillAndSeeAllEnd(fight);
            Assert.Equal(0, fight.Hero.Lost());
        });
    }

    [Fact]
    public void In_the_yard_and_in_a_rematch_a_boss_knows_its_second_phase_from_the_start()
    {
        using var arena = new Arena(framesASecond: 30);
        // Health stays full throughout, so Grab cannot come from a loss of health: only the stage
        // number differs between the three fights.
        foreach (var (stageNo, knows) in new[] { (5, true), (10, false), (20, true) })
        {
            using var fight = new BossFight(arena, "captain_goblin", stageNo: stageNo);
            Assert.Equal(knows, fight.Play(health: 1, seconds: 20).Contains("Grab"));
        }
    }

    [Theory, MemberData(nameof(Bosses))]
    public void A_rematch_of_usual_length_shows_every_move_near_and_far(string name)
    {
        using var arena = new Arena(framesASecond: 30);
        foreach (float distance in new[] { 1.5f, 7 })
        {
            using var fight = new BossFight(arena, name, stageNo: 100) { Distance = distance };
            fight.Enter();
            fight.Play(health: 0.9f, seconds: 26);
            fight.Play(health: 0.3f, seconds: 14);
            output.WriteLine($"{distance}: {string.Join(" ", fight.Seen)}");

            // Health falls from 0.9 straight to 0.3, past the 0.6 at which the longer fight sees
            // "Angry", so that roar may be absent.
            Assert.Empty(fight.Unseen.Except(["Angry"]));
        }
    }

    static List<string> BossesOf(Arena arena) =>
        RangeContent.Foes().FindAll(name => arena.Foe(name).monsterGrade == MonsterGrade.eBoss);

    static void KillAndSeeAllEnd(BossFight fight)
    {
        // Helpers that the boss called are struck too. FindAll gives a list of its own, so a death
        // that changes activeEntities does not disturb the loop.
        foreach (var foe in Entity.activeEntities.FindAll(unit => unit.IsMonster)) fight.Hero.Strike(foe, atk: 1e5f);
        Assert.True(fight.Boss.IsDead);
        fight.Arena.PlayUntil(() => !fight.Boss && BattleObject.activeObject.Count == 0, atMost: 15);
    }
}
