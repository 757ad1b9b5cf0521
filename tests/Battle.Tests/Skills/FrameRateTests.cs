/*
 * Plays the same skill or move at 30, 60 and 144 frames a second, with and without one frame of
 * delay, and compares the damage done. Both tests hand AssertAlike a query that yields a name and
 * a sum of lost health for each use. AssertAlike opens an arena for each pair of rate and delay
 * and runs the query in it. UseSkill and UseMove begin the range again with the same seed before
 * each use, so that the runs are meant to differ by frame rate and delay alone.
 */
using Velmora.Practice;

namespace Velmora.Battle.Tests;

/// <summary>All that heroes and foes can do, among figures that stand still: it hits alike at any frame rate.</summary>
public class FrameRateTests
{
    const int Crowd = 24;

    static readonly float[] rates = [30, 60, 144];

    /// <summary>Frames that pass before the skill is used, so that they fall otherwise among physics steps.</summary>
    static readonly int[] delays = [0, 1];

    /// <summary>
    /// Run is text such as "30/1", rate and delay, and serves only the failure message. Trials are
    /// matched by Name and judged by Dealt.
    /// </summary>
    readonly record struct Trial(string Name, string Run, int Dealt);

    [Theory]
    [InlineData(EHeroType.eIronveil)]
    [InlineData(EHeroType.eQuessa)]
    [InlineData(EHeroType.eOluma)]
    [InlineData(EHeroType.eTavor)]
    public void A_heros_skills_hit_a_crowd_equally_often(EHeroType type) =>
        AssertAlike(within: 0, (arena, wait) =>
            from slot in Enumerable.Range(0, 5)
            select UseSkill(arena, type, slot, wait));

    // Foes aim some of their moves by chance, so a single blow more or less is no fault.
    [Fact]
    public void The_moves_of_all_foes_hurt_standing_heroes_alike() =>
        AssertAlike(within: 0.25f, (arena, wait) =>
            from foe in RangeContent.Foes()
            from move in Enumerable.Range(0, RangeContent.SkillsOf(arena.Foe(foe)).Count())
            select UseMove(arena, foe, move, wait));

    /// <summary>
    /// A name passes while its smallest sum is at least its greatest times 1 - within. With 0.25, a
    /// greatest sum of 400 allows 300 but not 299; with 0, all its sums must be equal. Results that
    /// share a name are judged together.
    /// </summary>
    static void AssertAlike(float within, Func<Arena, Action, IEnumerable<(string Name, int Dealt)>> play)
    {
        List<Trial> trials = [];
        foreach (float rate in rates)
            foreach (int delay in delays)
            {
                using var arena = new Arena(framesASecond: rate);
                void Wait() => arena.Play(delay / rate);
                // The query is lazy and runs here, inside AddRange, while the arena is still open.
                // Kept and read after the loop body, it would play in a disposed arena.
                trials.AddRange(play(arena, Wait).Select(row => new Trial(row.Name, $"{rate}/{delay}", row.Dealt)));
            }

        string[] differing =
        [
            .. from runs in trials.GroupBy(trial => trial.Name)
               where runs.Max(run => run.Dealt) * (1 - within) > runs.Min(run => run.Dealt)
               select $"{runs.Key}: {string.Join(", ", runs.Select(run => $"{run.Dealt} at {run.Run}"))}",
        ];
        Assert.True(differing.Length == 0, string.Join("\n", differing));
    }

    static (string Name, int Dealt) UseSkill(Arena arena, EHeroType type, int slot, Action wait)
    {
        arena.Range.Begin("forest_small", seed: 1);
        var hero = arena.Hero(type).Passive().Plain();
        List<Unit> crowd = [.. Enumerable.Range(1, Crowd).Select(i => Place(i, (x, z) => arena.Dummy(x, z)))];
        // The delay lies between set-up and use, so one frame shifts the use by 1/30 s in one run
        // and by 1/144 s in another.
        wait();

        var skill = hero.skillManager.GetSkill(slot)!;
        // A refused use fails here; otherwise it would count as 0 in every run and pass as equal.
        Assert.True(hero.skillManager.ExcuteSkill(skill, crowd[0], new(1.7f, 0, 3.1f)).ToBoolean());
        arena.Play(7);
        return (skill.Name, crowd.Sum(dummy => dummy.Lost()));
    }

    static (string Name, int Dealt) UseMove(Arena arena, string name, int index, Action wait)
    {
        arena.Range.Begin("forest_small", seed: 1);
        List<Unit> heroes = [.. Enumerable.Range(1, 6).Select(i => Place(i, (x, z) => ToughHero(arena, x, z)))];
        var foe = arena.Foe(name, z: 2.6f).Passive().Plain();
        arena.Play(0.1f);
        wait();

        var move = RangeContent.SkillsOf(foe).ElementAt(index);
        foe.target = heroes[0];
        foe.Use(move, heroes[0]);
        // Seven seconds, cut into tenths so that units which join during the move are made passive
        // soon after they appear. Left alone, they could add blows of their own to the sum.
        for (int tick = 0; tick < 70; tick++)
        {
            arena.Play(0.1f);
            foreach (var helper in Entity.activeEntities.OfType<Unit>()) helper.Passive();
        }
        return ($"{name} {move.skill.animationName}", heroes.Sum(hero => hero.Lost()));
    }

    /// <summary>
    /// Health of a million keeps a hero from dying halfway, zero evasion takes chance out of the
    /// hits, and the great mass is there to hold him in place under pushes.
    /// </summary>
    static Unit ToughHero(Arena arena, float x, float z)
    {
        var hero = arena.Hero(x: x, z: z).Passive().With(stat => { stat.hp = 1_000_000; stat.evasion = 0; });
        hero.physicsFactor.Mass = 1e6f;
        return hero;
    }

    /// <summary>Places a unit like a seed in a sunflower: evenly spread, and none in line with another.</summary>
    static Unit Place(int i, Func<float, float, Unit> create)
    {
        // The angle is in radians, about 137.5 degrees from one unit to the next. The root keeps
        // the density even: unit 1 stands 1.85 from the centre, unit 24 about 5.16.
        const float GoldenAngle = 2.39996f, Spread = 0.85f;
        float distance = 1 + Spread * MathF.Sqrt(i);
        return create(distance * MathF.Sin(GoldenAngle * i), distance * MathF.Cos(GoldenAngle * i));
    }
}
