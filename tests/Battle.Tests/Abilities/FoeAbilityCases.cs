/*
 * Measures abilities that sit on the foe instead of the hero. The rows leave that out, and Cases
 * copies each of them with OnFoe set, so a new row gets it without further ado. Dealt is a net
 * loss: in the regeneration row it falls from 100,000 to 80,000 as the foe heals.
 */
namespace Velmora.Battle.Tests;

/// <summary>The abilities that foes carry: hearts, and the tricks of elites.</summary>
public class FoeAbilityCases : AbilityTable
{
    public override AbilityCase[] Cases => [.. rows.Select(row => row with { OnFoe = true })];

    static readonly AbilityCase[] rows =
    [
        new("monster_red_heart", b => b.Left().BeatDummy().Health, 1000, 3000),
        new("monster_blue_heart", b => b.Left().BeatDummy().Mana, 0, 100) { Before = StopMana },
        new("monster_red_ring", b => b.Left().BeatDummy().Health, 1000, 1700),
        new("monster_red_ring", b => b.Left().BeatDummy().Mana, 0, 30) { Before = StopMana },

        new("elite_quick", b => b.Dummy.statManager.moveSpeed, 2.55f, 3.75f),
        new("elite_tough", b => b.Dummy.statManager.hp, 1_000_000, 1_800_000),
        new("elite_thorns", b => b.Hit(3).Wait(1.6f).Hit().Taken, 0, 200),
        new("elite_blast", b => TakenFromItsDeath(b, distance: 1.9f, seconds: 0.95f), 0, 0),
        new("elite_blast", b => TakenFromItsDeath(b, distance: 1.9f, seconds: 1.3f), 0, 250),
        new("elite_blast", b => TakenFromItsDeath(b, distance: 2.1f, seconds: 1.3f), 0, 0),
        new("elite_shield", b => b.Wait(5.9f).Hit().Wait(0.2f).Hit().Dealt, 200, 140),
        new("elite_regeneration", b => b.Hit(1000).Wait(2.5f).Dealt, 100_000, 80_000),
    ];

    /// <summary>
    /// The three blast rows enclose its delay, between 0.95 and 1.3 s, and its reach, between 1.9
    /// and 2.1 units.
    /// </summary>
    static float TakenFromItsDeath(Bout b, float distance, float seconds)
    {
        b.Hero.Position = b.Dummy.Position - distance * Vector3.UnitZ;
        return b.BeatDummy().Wait(seconds).Taken;
    }

    /// <summary>
    /// Without this, mana that the hero recovers by himself would blur what the heart gives.
    /// </summary>
    static void StopMana(Bout b) => b.Hero.With(stat => stat.mp_recovery = 0);
}
