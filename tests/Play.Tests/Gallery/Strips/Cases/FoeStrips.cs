/*
 * Defines strips of several foes at once, or of one whose blow the hero walks away from. Crowd
 * lays out a group from a list of names, while the other strips place each foe by hand.
 */
using static Velmora.Play.Tests.Strips.Strip;

namespace Velmora.Play.Tests.Strips;

/// <summary>Foes in company, by their own AI: tells must stay readable in a crowd.</summary>
sealed class FoeStrips : IStripFamily
{
    public IEnumerable<Strip> Strips =>
    [
        Crowd("near", "goblin", "slime", "biter", "slime", "heavy", "burrower"),
        Crowd("far", "archer", "moth", "lobber", "summoner", "boar", "turret"),
        new("foe goblin misses")
        {
            Hero = EHeroType.eQuessa, Foes = [Foe("monster_goblin", 1.2f, -2)], Skill = "Attack1",
            Then = [(0.3f, fight => fight.Walk(-1.5f, -2))], At = [0.1f, 0.3f, 0.5f, 0.6f, 0.66f, 0.72f, 0.8f, 1],
        },
        new("foe nurse and friends")
        {
            Foes = [Foe("monster_healer", 0, 3), Foe("monster_archer", -2, 3, 0.4f), Foe("monster_lobber", 2, 3, 0.4f)],
            HeroRests = true, From = 0.8f,
        },
    ];

    /// <summary>
    /// Fills rows of three from the left, 2.5 apart and 2 deep. For i = 4, x is 2.5 * (1 - 1) = 0
    /// and z is 1.5 + 2 * 1 = 3.5.
    /// </summary>
    static Strip Crowd(string name, params string[] foes) => new($"foe crowd {name}")
    {
        Hero = EHeroType.eQuessa, HeroRests = true, From = 1, Until = 8,
        Foes = [.. foes.Select((foe, i) => Foe($"monster_{foe}", 2.5f * (i % 3 - 1), 1.5f + 2 * (i / 3)))],
    };
}
