/*
 * Defines strips for two heroes who fight from afar. FromTheSide puts hero and foe on one line, 5
 * units apart, so that a shot crosses the picture. Quessa and Oluma show an ability against the
 * shared wedge, and Meteor builds on Oluma for abilities that need a certain skill to be cast.
 * Entries refine these with their own times, foes or acts.
 */
using Velmora.Battle.Tests;
using static Velmora.Data.EHeroType;
using static Velmora.Play.Tests.Strips.Strip;

namespace Velmora.Play.Tests.Strips;

/// <summary>The shots and abilities of Quessa and Oluma, and skills that need foes close by.</summary>
sealed class RangedHeroStrips : IStripFamily
{
    /// <summary>
    /// One foe in front and two behind it to either side, straight ahead of the hero's default
    /// place at (0, -2).
    /// </summary>
    static readonly StripFoe[] wedge = [Dummy(0, 2), Dummy(-1.7f, 4.4f), Dummy(1.7f, 4.4f)];

    /// <summary>
    /// Two entries need a closer look. For homing_arrow the first foe is moved at 0.3 s from (0, 2)
    /// to (2.2, 2.4), so that the shot has to turn. For spell_echo the name is set by hand, since
    /// the level would otherwise end up in it as "spell_echo:2".
    /// </summary>
    public IEnumerable<Strip> Strips =>
    [
        FromTheSide(eQuessa, "base_quessa"),
        FromTheSide(eOluma, "base_oluma"),
        new("hero skill_quessa_piercing_shot")
        {
            Hero = eQuessa, Skill = "skill_quessa_piercing_shot", HeroAt = (-3, -3),
            Foes = [Dummy(0, 1), Dummy(2.2f, 4)], From = 0.3f, Until = 0.9f,
        },
        new("hero command_oluma_frost_ring")
        {
            Hero = eOluma, Skill = "command_oluma_frost_ring", Until = 2.2f,
            Foes = [Dummy(0, 0.8f), Dummy(-2.6f, -2), Dummy(3.5f, 1)],
        },
        new("hero skill_oluma_storm")
        {
            Hero = eOluma, Skill = "skill_oluma_storm", Foes = [Dummy(0, 1.5f), Dummy(-2.6f, -1), Dummy(2.8f, 0)],
            At = [0.3f, 0.5f, 0.65f, 0.75f, 1.2f, 1.3f, 1.47f, 4.6f], Until = 4.7f,
        },
        Quessa("split_arrow"),
        Quessa("explosive_tip"),
        Quessa("full_draw"),
        Quessa("hawk") with { Until = 1.2f },
        Quessa("homing_arrow") with { Then = [(0.3f, fight => fight.Foes[0].Position = new(2.2f, 0, 2.4f))] },
        Quessa("root_snare") with { Until = 1.6f, Then = [(0.3f, StrikeUntilHeld)] },
        Oluma("twin_orbs") with { From = 1.4f, Until = 3.4f },
        Oluma("frozen_moon") with { Until = 2, Then = [(1, fight => fight.Walk(3, -2))] },
        Oluma("star_familiar") with { Until = 2 },
        Meteor("crystal_totem") with { Until = 2.4f },
        Meteor("spell_echo:2") with { Name = "ability oluma spell_echo", From = 0.6f, Until = 2 },
        Meteor("gravity_well") with
        {
            Foes = [Dummy(-4, 2, hp: 9000), Dummy(4, 3, hp: 9000), Dummy(-2, 5, hp: 9000)], Until = 1.3f,
        },
    ];

    /// <summary>Shows that the shot leaves the weapon.</summary>
    static Strip FromTheSide(EHeroType hero, string skill) => new($"hero {skill} from the side")
    {
        Hero = hero, Skill = skill, HeroAt = (-2.5f, -2), Foes = [Dummy(2.5f, -2)],
        At = [0.15f, 0.2f, 0.22f, 0.24f, 0.27f, 0.3f, 0.36f, 0.5f], Until = 0.7f,
    };

    /// <summary>
    /// The window of 0.2 to 0.75 s suits a shot in flight; entries whose effect lasts longer put
    /// their own Until.
    /// </summary>
    static Strip Quessa(string ability) => new($"ability quessa {ability}")
    {
        Hero = eQuessa, Abilities = $"ability_quessa_{ability}", Foes = wedge, From = 0.2f, Until = 0.75f,
    };

    /// <summary>
    /// Sets no Until, so an entry without one would run for 3 s after From.
    /// </summary>
    static Strip Oluma(string ability) =>
        new($"ability oluma {ability}") { Hero = eOluma, Abilities = $"ability_oluma_{ability}", Foes = wedge };

    /// <summary>
    /// The aim is the place of the wedge's front foe. It stays at (0, 2) when an entry brings other
    /// foes, as gravity_well does with three standing around that point.
    /// </summary>
    static Strip Meteor(string ability) => Oluma(ability) with { Skill = "skill_oluma_meteor", Aim = (0, 2) };

    /// <summary>
    /// Makes all 40 strikes within one act, on the first foe only, to give an effect that comes by
    /// chance many tries.
    /// </summary>
    static void StrikeUntilHeld(StripFight fight)
    {
        for (int i = 0; i < 40; i++) fight.Hero.Strike(fight.Foes[0], 0);
    }
}
