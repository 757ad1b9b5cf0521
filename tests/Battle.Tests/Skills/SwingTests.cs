/*
 * Measures the base attacks that a hero makes under his own AI, by counting them in his battle
 * record. SwingsOf reads the count and Await plays until it has grown by a given number, so the
 * tests speak of swings and not of seconds. None of the heroes is made passive, since their own
 * striking is what is tested.
 */
namespace Velmora.Battle.Tests;

/// <summary>The swings with which a hero strikes by himself, one after the other.</summary>
public class SwingTests
{
    /// <summary>
    /// The record has no entry before the first swing, which therefore reads as 0.
    /// </summary>
    static int SwingsOf(Unit hero) => hero.battleRecord.Find(hero.skillManager.baseAttack!)?.count ?? 0;

    /// <summary>Plays until the hero has begun so many more swings, and tells the seconds that it took.</summary>
    static float Await(Arena arena, Unit hero, int swings = 1)
    {
        // The goal counts from the present swings, so calls can follow one another. The limit
        // allows one second a swing.
        int goal = SwingsOf(hero) + swings;
        return arena.PlayUntil(() => SwingsOf(hero) >= goal, atMost: swings);
    }

    [Theory]
    [InlineData(EHeroType.eIronveil)]
    [InlineData(EHeroType.eQuessa)]
    [InlineData(EHeroType.eOluma)]
    [InlineData(EHeroType.eTavor)]
    public void A_hero_swings_equally_often_at_any_frame_rate(EHeroType type)
    {
        const int Swings = 20;
        float usual = SecondsAt(60);
        Assert.All([12, 20, 30, 45, 100, 144], rate => Assert.InRange(SecondsAt(rate) / usual, 0.95f, 1.045f));

        float SecondsAt(float rate)
        {
            using var arena = new Arena(framesASecond: rate);
            var hero = arena.Hero(type);
            arena.Dummy(z: 1.5f);
            // The first swing is awaited but not timed, so that finding the target does not count
            // towards the twenty.
            Await(arena, hero);
            return Await(arena, hero, Swings);
        }
    }

    [Fact]
    public void A_swing_after_a_break_begins_at_its_beginning()
    {
        const float FrameRate = 20;
        using var arena = new Arena(framesASecond: FrameRate);
        var hero = arena.Hero(EHeroType.eTavor);
        var foe = arena.Dummy(z: 1.5f);
        var stun = new BuffAsset_CC { guid = "stun", lifetime = 0.3f };
        // The lambdas share the variable foe, so after the first break the stun is given by the
        // new dummy and not by the one that left.
        Action[] breaks =
        [
            () => { foe.LeaveScene(); arena.Play(1); foe = arena.Dummy(z: 1.5f); },
            () => hero.AddNewBuff(stun, 1, foe),
            () => hero.moveBehaviour.MoveTo(EMoveType.eForceMove, hero.Position + 0.5f * Vector3.UnitX),
        ];
        Assert.All(breaks, pause =>
        {
            Await(arena, hero, swings: 5);
            pause();
            Await(arena, hero);
            // The swing was noticed in the frame in which it began, so its state may be just one
            // frame old, 1/20 s. A swing that went on where the break cut it off would show more.
            Assert.Equal(1 / FrameRate, hero.currentState.accTime, 0.001f);
        });
    }

    [Fact]
    public void No_frame_has_two_swings()
    {
        using var arena = new Arena(framesASecond: 10);
        // These stats ask for far more than ten swings a second, so the frame rate is what limits
        // them.
        var hero = arena.Hero(EHeroType.eTavor).With(stat => { stat.attackSpeed = 30; stat.cooltimeReduceRatio = 1; });
        arena.Dummy(z: 1.5f);
        Await(arena, hero);
        for (int frame = 0; frame < 30; frame++)
        {
            int before = SwingsOf(hero);
            arena.Play(0.1f);
            Assert.InRange(SwingsOf(hero) - before, 0, 1);
        }
        // The lower bound makes sure that the hero really was striking; without it, a hero who
        // stood idle would pass the loop above.
        Assert.InRange(SwingsOf(hero), 10, 40);
    }
}
