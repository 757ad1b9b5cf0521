/*
 * Quessa's arrows and skills are measured as a table of cases, each giving one number from a bout.
 * Foes are placed both inside and outside a skill's reach, so a total shows who was hit as well as
 * how hard: the piercing shot's 2 * 550 leaves out the foe at (2, 4).
 */
namespace Velmora.Battle.Tests;

public class QuessaSkills : SkillTable
{
    const string Roll = "command_quessa_roll", Fan = "command_quessa_arrow_fan";
    const string Pierce = "skill_quessa_piercing_shot", Rain = "skill_quessa_arrow_rain";
    const string Disc = "skill_quessa_ricochet_disc";

    /// <summary>
    /// All five stand about 6 units away and some 12 degrees apart, one for each arrow.
    /// </summary>
    static readonly (float X, float Z)[] hand = [(-2.4f, 5.5f), (-1.25f, 5.9f), (0, 6), (1.25f, 5.9f), (2.4f, 5.5f)];
    /// <summary>
    /// With the dummy these make eight foes, so the disc's limit of six can show.
    /// </summary>
    static readonly (float X, float Z)[] ring = [(2, 3), (4, 4), (2, 6), (0, 6), (-2, 6), (-4, 5), (-4, 3)];

    protected override EHeroType Hero => EHeroType.eQuessa;

    protected override SkillCase[] Cases =>
    [
        new("arrow: at no distance", b => b.Hugged().Swing().Dealt, 100),
        new("arrow: stopped by a rock", b => b.AcrossARock().Swing().Dealt, 0),
        new("roll: its length", b => b.Use(Roll, aim: new(0, 0, -5)).Wait(1).Hero.Position.Length(), 3.9f),
        new("roll: nothing hurts", b => b.Use(Roll, aim: new(5, 0, 0)).Wait(0.2f).TakeHit().Taken, 0),
        new("fan: one arrow each", b => b.BeatDummy().DealtTo(hand, b => b.Use(Fan, new(0, 0, 6)).Wait(1)), 5 * 80),
        new("piercing shot: a row", b => b.DealtTo([(0, 4), (0.6f, 6), (2, 4)], b => b.Use(Pierce).Wait(1)), 2 * 550),
        new("piercing shot: through a rock", b => b.AcrossARock().Use(Pierce).Wait(1).Dealt, 550),
        new("rain: twelve hits", b => b.Use(Rain).Wait(5).Dealt, 12 * 60),
        new("rain: only on its spot", b => b.DealtTo([(2, 2), (-3.5f, 2)], b => b.Use(Rain).Wait(5)), 12 * 60),
        new("disc: there and back", b => b.Use(Disc).Wait(2).Dealt, 300 + 250),
        new("disc: six foes at most", Hops, 6),
    ];

    static float Hops(Bout bout)
    {
        Unit[] foes = [bout.Dummy, .. ring.Select(place => bout.Arena.Dummy(place.X, place.Z))];
        bout.Use(Disc).Wait(3);
        // The way out deals 300 and the way back 250, so 299 counts foes that took the full first
        // hit, with a little room for rounding. A foe hit twice still counts once.
        return foes.Count(foe => foe.Lost() >= 299);
    }
}
