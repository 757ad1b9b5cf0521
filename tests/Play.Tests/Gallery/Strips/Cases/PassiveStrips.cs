/*
 * Defines strips for abilities that have no skill of their own to start them. Rider lets the hero
 * strike a dummy, and Struck lets a goblin strike a resting hero. Others are handed out during the
 * fight through BattleRange, by Arm for foes. Where an ability acts on death, the foes are armed
 * at 0 s and die at 0.05 s, and that order must stay.
 */
using Velmora.Battle.Tests;
using Velmora.Practice;
using static Velmora.Play.Tests.Strips.Strip;

namespace Velmora.Play.Tests.Strips;

/// <summary>Abilities that ride on blows, guard and mend, and what elites carry.</summary>
sealed class PassiveStrips : IStripFamily
{
    /// <summary>
    /// Close to the hero's default place, so that the goblin is soon at him.
    /// </summary>
    static readonly StripFoe[] goblin = [Foe("monster_goblin", 1.2f, -1.7f)];

    /// <summary>
    /// Some effects need help to show up in so short a time: stunning_blow gets 40 extra strikes at
    /// once, dodge sets evasion to 1, and several heroes start with little health.
    /// </summary>
    public IEnumerable<Strip> Strips =>
    [
        Rider("burning"),
        Rider("poison"),
        Rider("frost"),
        Rider("stunning_blow") with { Then = [(0.1f, fight => Repeat(40, () => fight.Hero.Strike(fight.Foes[0], 0)))] },
        Struck("thorns"),
        Struck("bubble_shield"),
        Struck("second_wind") with { HeroHealth = 0.01f },
        Struck("rune_earth_4") with { HeroHealth = 0.35f },
        Struck("dodge") with { Then = [(0, fight => fight.Hero.With(stat => stat.evasion = 1))] },
        Struck("angel_feather") with { HeroHealth = 0.5f },
        Struck("gear_thorn_armor"),
        new("ability angel_plaster")
        {
            HeroHealth = 0.3f, Foes = [Dummy(1.8f, -1.7f)], Until = 1,
            Then = [(0.1f, fight => BattleRange.Give(fight.Hero, BattleRange.FindAbility("angel_plaster")))],
        },
        new("ability elite_blast")
        {
            HeroRests = true, Foes = [Dummy(1, -1)], At = [0.1f, 0.4f, 0.7f, 1, 1.1f, 1.2f, 1.3f, 1.5f], Until = 1.6f,
            Then =
            [
                (0, fight => Arm(fight, "elite_blast")),
                (0.05f, fight => fight.Foes[0].Suicide(DestoryReason.HP)),
            ],
        },
        new("ability hearts")
        {
            HeroHealth = 0.3f, HeroRests = true, Foes = [Dummy(-2.5f, 0), Dummy(0, 1), Dummy(2.5f, 0)], Until = 1.7f,
            Then =
            [
                (0, fight => Arm(fight, "monster_red_heart", "monster_blue_heart", "monster_red_ring")),
                (0.05f, fight => fight.Foes.ForEach(foe => foe.Suicide(DestoryReason.HP))),
            ],
        },
        new("ability elites")
        {
            Foes = [Dummy(-3, 1), Dummy(-1, 0), Dummy(1, 1), Dummy(3, 1)],
            At = [0.1f, 0.5f, 1.2f, 1.4f, 5.9f, 6.08f, 6.16f, 6.4f], Until = 6.5f,
            Then = [(0, fight => Arm(fight, "elite_quick", "elite_tough", "elite_shield", "elite_regeneration"))],
        },
    ];

    static Strip Rider(string ability) =>
        new($"ability {ability}") { Abilities = ability, Foes = [Dummy(1.8f, -1.7f)], Until = 1.6f };

    /// <summary>
    /// No skill is named, so the goblin fights by itself, and the strip is shown only from 1.3 s
    /// on.
    /// </summary>
    static Strip Struck(string ability) =>
        new($"ability {ability}") { Abilities = ability, Foes = goblin, HeroRests = true, From = 1.3f, Until = 2.3f };

    /// <summary>Gives each foe one ability.</summary>
    static void Arm(StripFight fight, params string[] abilities)
    {
        // Pairs by position and stops at the shorter list. For "ability elites" the foe at x = -3
        // gets elite_quick and the last one elite_regeneration; a foe without a partner gets
        // nothing.
        foreach (var (foe, ability) in fight.Foes.Zip(abilities))
            BattleRange.Give(foe, BattleRange.FindAbility(ability));
    }

    static void Repeat(int times, Action act)
    {
        for (int i = 0; i < times; i++) act();
    }
}
