/*
 * Oluma's orb and skills are measured as a table of cases, each of which plays a bout and yields
 * one number for damage, position, time scale or duration. The waits decide what a number
 * contains: the meteor's 5 seconds take in blast and burn, 500 + 90, while 1.2 seconds show the
 * blast alone.
 */
namespace Velmora.Battle.Tests;

public class OlumaSkills : SkillTable
{
    const string Blink = "command_oluma_blink", Frost = "command_oluma_frost_ring";
    const string Meteor = "skill_oluma_meteor", Bubble = "skill_oluma_time_bubble", Storm = "skill_oluma_storm";

    /// <summary>
    /// Six places, which with the dummy make seven foes, more than the five that a bolt may hit.
    /// </summary>
    static readonly (float X, float Z)[] crowd = [(3, 0), (-3, 0), (0, -3), (3, 3), (-3, 3), (0, 5)];

    protected override EHeroType Hero => EHeroType.eOluma;

    /// <summary>
    /// The storm's sum adds the dummy's share to the crowd's: 5 bolts on 5 foes give 25 * 110.
    /// DealtTo must stand first, since it plays the storm that b.Dealt then reads.
    /// </summary>
    protected override SkillCase[] Cases =>
    [
        new("orb: a splash", b => b.DealtTo([(1, 2), (-2.5f, 2)], b => b.Swing()), 30),
        new("orb: at no distance", b => b.Hugged().Swing().Dealt, 115),
        new("orb: over a rock", b => b.AcrossARock().Swing().Dealt, 115),
        new("blink: over a rock",
            b => b.AcrossARock().BeatDummy().Use(Blink, new(4.4f, 0, 3)).Wait(1).Hero.Position.Z, 2.4f),
        new("blink: through a foe", b => b.Use(Blink, aim: new(0, 0, 5)).Wait(1).Hero.Position.Z, 4.4f),
        new("blink: unhurt", b => b.Use(Blink, aim: new(0, 0, 5)).Wait(1).Taken, 0),
        new("frost ring: all round", b => b.DealtTo([(0, -3), (3, 0), (-4.5f, 0)], b => b.Use(Frost).Wait(1)), 2 * 120),
        new("frost ring: seconds frozen", SecondsFrozen, 1.6f) { Within = 0.05f },
        new("meteor: blast and burn", b => b.Use(Meteor).Wait(5).Dealt, 500 + 90),
        new("meteor: its area", b => b.DealtTo([(2.4f, 2), (-3.6f, 2)], b => b.Use(Meteor).Wait(1.2f)), 500),
        new("bubble: time inside", b => b.Use(Bubble).Wait(3).Dummy.timeScale, 0.4f),
        new("bubble: her own time", b => b.Use(Bubble).Wait(3).Hero.timeScale, 1),
        new("bubble: time afterwards", b => b.Use(Bubble).Wait(5).Dummy.timeScale, 1),
        new("bubble: eight hits, softer after the first", b => b.Use(Bubble).Wait(5).Dealt, 30 + 7 * 40),
        new("storm: five bolts for five foes", b => b.DealtTo(crowd, b => b.Use(Storm).Wait(5)) + b.Dealt, 25 * 110),
    ];

    static float SecondsFrozen(Bout bout)
    {
        // Waits for the freeze to begin, so that the second wait measures only its length.
        bout.Use(Frost).Arena.PlayUntil(IsFrozen);
        return bout.Arena.PlayUntil(() => !IsFrozen());

        bool IsFrozen() => bout.Dummy.HasMarkBuff(bout.Hero, "held");
    }
}
