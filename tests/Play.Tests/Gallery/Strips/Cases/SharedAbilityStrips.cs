/*
 * Defines strips for abilities that are not tied to one hero, all shown on Quessa. Shooting builds
 * the common case of a hero at the left with foes to his right, and Circling changes it for things
 * that turn round him. Entries narrow the time to when the effect is seen, and add acts where it
 * needs a trigger, such as a sure critical hit or a shot at the hero.
 */
using Velmora.Battle.Tests;
using static Velmora.Play.Tests.Strips.Strip;

namespace Velmora.Play.Tests.Strips;

/// <summary>Abilities of all heroes that add hits of their own, also those from gear and runes.</summary>
sealed class SharedAbilityStrips : IStripFamily
{
    static readonly StripFoe[] group = [Dummy(1, 0), Dummy(2.2f, 1.7f), Dummy(1.6f, -3), Dummy(4, -1)];

    /// <summary>
    /// Runs at 0 s, before the first blow, so that abilities which wait for a critical hit are not
    /// left to chance.
    /// </summary>
    static readonly (float, Action<StripFight>) critical = (0, fight => fight.Hero.With(s => s.critical_ratio = 1));

    /// <summary>
    /// For gear_mirror_shield the same act stands three times at 0.1 s, so three shots are fired at
    /// the hero together.
    /// </summary>
    public IEnumerable<Strip> Strips =>
    [
        Shooting("twin_arrows:2", 0.2f, 0.75f),
        Shooting("pierce:2", 0.2f, 0.75f) with { Foes = [Dummy(0, 0), Dummy(1.5f, 0), Dummy(3, 0)] },
        Shooting("ricochet:2", 0.35f, 0.8f),
        Shooting("chain_hit:2", 0.35f, 0.8f),
        Shooting("lightning_strike", 0.4f, 0.85f),
        Shooting("falling_star", 0.3f, 1.2f),
        Shooting("chain_lightning", 0.4f, 1) with { Then = [critical] },
        Shooting("rune_lightning_2", 0.35f, 0.8f) with { Then = [critical] },
        Shooting("rune_lightning_4", 7.95f, 8.35f) with { HeroRests = true },
        Shooting("devil_eye_in_hand", 1, 1.8f) with { HeroRests = true },
        Shooting("rune_fire_4 rune_fire_2", 0.95f, 1.9f),
        Shooting("exploding_kills", 0.4f, 1.3f) with
        {
            Foes = [Dummy(1, 0, hp: 1), Dummy(2.8f, 0.8f, hp: 1), Dummy(4.4f, -0.4f)],
        },
        Shooting("gear_flaming_blade", 2.5f, 4.3f),
        Shooting("gear_frost_hammer", 2.55f, 3.4f),
        Shooting("gear_thunder_bow", 2.55f, 3.1f),
        Shooting("gear_stone_gloves gear_frost_hammer", 3.2f, 3.8f),
        Shooting("gear_mirror_shield", 0.05f, 0.6f) with
        {
            HeroRests = true, Then = [.. Enumerable.Repeat<(float, Action<StripFight>)>((0.1f, ShootHero), 3)],
        },
        Shooting("gear_wind_boots gear_healing_greaves", 0.3f, 1.7f) with
        {
            HeroAt = (-4, -2), HeroHealth = 0.5f, Skill = "command_quessa_roll", Aim = (4, -2),
            Then = [(0.45f, fight => fight.Walk(4, -4))],
        },
        Circling("orbiting_blades:2"),
        Circling("fire_orbs:3"),
    ];

    /// <summary>
    /// The name ends at the first space or colon: "twin_arrows:2" gives "ability twin_arrows", and
    /// a pair is named after its first ability. The order in a pair therefore matters: with
    /// gear_frost_hammer in front, the stone gloves' strip would take the name of the hammer's own.
    /// </summary>
    static Strip Shooting(string abilities, float from, float until) => new($"ability {abilities.Split(' ', ':')[0]}")
    {
        Hero = EHeroType.eQuessa, HeroAt = (-3, 0), Abilities = abilities, Foes = group, From = from, Until = until,
    };

    /// <summary>
    /// The foes stand about 2.6 to 2.8 units from the hero, on different sides, so that whatever
    /// circles him can meet each in turn.
    /// </summary>
    static Strip Circling(string ability) => Shooting(ability, 0.5f, 1.2f) with
    {
        HeroAt = (0, -1),
        HeroRests = true,
        Foes = [Dummy(2.6f, -1), Dummy(-2, 1), Dummy(-1, -3.6f)],
    };

    static void ShootHero(StripFight fight) => fight.Foes[0].Strike(fight.Hero, isShot: true);
}
