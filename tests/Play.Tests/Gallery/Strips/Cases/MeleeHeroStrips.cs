/*
 * Defines strips for the abilities of two heroes who fight close up. Own turns a hero and an
 * ability into a strip, Ironveil and Tavor fix the hero, and Dash adds the skill that the ability
 * needs. Each entry then overrides timing, foes or skill through a with expression, which keeps
 * the name already built.
 */
using static Velmora.Play.Tests.Strips.Strip;

namespace Velmora.Play.Tests.Strips;

/// <summary>The abilities of Ironveil and Tavor, and a skill that needs its foes close by.</summary>
sealed class MeleeHeroStrips : IStripFamily
{
    /// <summary>
    /// Both stand to the right of the hero's default place at (0, -2), the first within 2 units.
    /// </summary>
    static readonly StripFoe[] row = [Dummy(1.8f, -1.7f), Dummy(4, -1.7f)];

    public IEnumerable<Strip> Strips =>
    [
        Ironveil("rock_spikes") with { From = 2.4f, Until = 3.5f },
        Ironveil("shield_throw") with { From = 0.4f, Until = 1.6f },
        Ironveil("shield_wall") with { From = 0.8f, Until = 2.2f },
        Ironveil("rally_horn") with { Skill = "command_ironveil_stomp", Until = 1.6f },
        Ironveil("falling_anvil") with
        {
            Foes = [Foe("monster_goblin", 1.2f, -1.7f)], HeroRests = true, From = 1.6f, Until = 2.6f,
        },
        Ironveil("reflecting_guard") with
        {
            Foes = [Foe("monster_archer", 4, 0)], HeroRests = true, From = 1.4f, Until = 2.6f,
        },
        Tavor("bleeding_cut") with { Until = 1.6f },
        Tavor("poison_dagger") with { From = 2.1f, Until = 2.9f },
        Dash("smoke_bomb"),
        Dash("knife_fan") with { Until = 0.6f },
        Dash("backstab") with { Foes = [Dummy(1.8f, -1.7f)] },
        Tavor("shadow_clone") with { From = 1, Until = 3 },
        new("hero skill_tavor_blade_orbit")
        {
            Hero = EHeroType.eTavor, Skill = "skill_tavor_blade_orbit", Foes = row, Until = 2,
        },
    ];

    static Strip Ironveil(string ability) => Own(EHeroType.eIronveil, "ironveil", ability);

    static Strip Tavor(string ability) => Own(EHeroType.eTavor, "tavor", ability);

    /// <summary>
    /// An Until given by an entry wins over the 1.4 here, as its with is applied later: knife_fan
    /// ends at 0.6.
    /// </summary>
    static Strip Dash(string ability) => Tavor(ability) with { Skill = "command_tavor_dash_cut", Until = 1.4f };

    /// <summary>
    /// The same two words make the name and the asset: "ability tavor smoke_bomb" carries
    /// ability_tavor_smoke_bomb.
    /// </summary>
    static Strip Own(EHeroType hero, string name, string ability) =>
        new($"ability {name} {ability}") { Hero = hero, Abilities = $"ability_{name}_{ability}", Foes = row };
}
