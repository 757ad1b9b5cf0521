/*
 * Measures gear and rune sets, mostly as a pair of numbers: without and with the ability. Many
 * rows subtract the plain blows or read a second dummy, so that the extra effect stands alone. A
 * Before also shapes the number without the ability, which is how the rows test effects that build
 * on fire or on a stun.
 */
namespace Velmora.Battle.Tests;

/// <summary>The abilities that legendary gear and sets of runes give.</summary>
public class GearAndRuneCases : AbilityTable
{
    /// <summary>The damage of Ironveil's base attack.</summary>
    const float Blow = 170;

    /// <summary>
    /// Several rows stop right at the blow or cast that sets the effect off: nine swings of the
    /// flaming blade give 9 * 170 = 1530, and what goes beyond that is the fire's 120. Rows in
    /// pairs show a condition from both sides: four casts return no mana with the mind runes, the
    /// fifth returns 100.
    /// </summary>
    public override AbilityCase[] Cases =>
    [
        new("gear_full_quiver", b => b.Cast().Mana, 200, 220),
        new("gear_mana_charm", b => b.Left().Kill().Mana, 0, 5),
        new("gear_thorn_armor", b => b.TakeHit().Dealt, 0, 400),
        new("gear_mind_helmet", b => b.Cooldown(7, meanwhile: () => b.Cast()), 7, 6),
        new("gear_flaming_blade", b => b.Swing(9).Wait(1).Dealt - 9 * Blow, 0, 120),
        new("gear_thunder_bow", b => b.Swing(10).Dealt - 10 * Blow, 0, 240),
        new("gear_frost_hammer", b => b.Swing(5).Dealt - 5 * Blow, 0, 60),
        new("gear_frost_hammer", b => b.Swing(5).Dummy.HasProperty(EntityProperty.CC) ? 1 : 0, 0, 1),
        new("gear_frost_hammer", b => b.DealtTo([(0, -1.3f)], b => b.Swing(5)), 0, 0),
        new("gear_mirror_shield", b => b.TakeHit(3, isShot: true).Wait(1).Taken, 300, 200),
        new("gear_mirror_shield", b => b.TakeHit(3, isShot: true).Wait(1).Dealt, 0, 200),
        new("gear_healing_greaves", MendedOnAWalk, 0, 100),
        new("gear_healing_greaves", b => MendedOnAWalk(b.Do(b.Dummy.LeaveScene)), 0, 0),
        new("gear_stone_gloves", b => b.Hit().Wait(0.3f).Dealt, 100, 100),
        new("gear_stone_gloves", b => b.Hit().Wait(0.3f).Dealt, 100, 150) { Before = StunDummy },

        new("rune_fire_2", b => b.Hit().Wait(4).Dealt, 100, 190),
        new("rune_fire_2", b => b.Hit().Wait(4).Dealt, 190, 280) { Before = GiveFire },
        new("rune_fire_4", b => LostBeside(b, 2, () => b.Hit().Wait(1.5f)), 0, 0),
        new("rune_fire_4", b => LostBeside(b, 2, () => b.Hit().Wait(9)), 0, 144) { Before = GiveFire },
        new("rune_fire_4", b => LostBeside(b, 3.5f, () => b.Hit().Wait(4)), 0, 0) { Before = GiveFire },
        new("rune_fire_4", b => b.Hit().Wait(9).Dealt, 190, 190) { Before = GiveFire },
        new("rune_lightning_2", b => LostBeside(b, 4, () => b.Critical().Swing()), 0, 160),
        new("rune_lightning_2", b => LostBeside(b, 4, () => b.Swing()), 0, 0),
        new("rune_lightning_4", b => b.Wait(16.5f).Dealt, 0, 600),
        new("rune_wind_2", b => b.Pace(b.Hero), 3.84f, 3.84f * 1.08f),
        new("rune_wind_4", b => b.TakeHit(4000, atk: 0.02f).Taken / 80, 100, 90),
        new("rune_earth_2", b => b.TakeHit().Taken, 100, 92),
        new("rune_earth_4", b => 3000 - b.Left(3000).TakeHit().Health, 100, 75),
        new("rune_earth_4", b => 4000 - b.Left(3000).Left(4000).Wait(0.1f).TakeHit().Health, 100, 100),
        new("rune_water_2", b => b.Heart(), 2000, 2400),
        new("rune_water_4", b => b.Left().Wait(5).Health, 1000, 1600),
        new("rune_mind_2", b => b.Cooldown(10), 10, 9.2f),
        new("rune_mind_4", b => b.Cast(4).Mana, 200, 200),
        new("rune_mind_4", b => b.Cast(5).Mana, 200, 300),
    ];

    /// <summary>
    /// Raises the number without the runes as well: 190 is the blow with its burning, and the two
    /// fire runes bring it to 280.
    /// </summary>
    static void GiveFire(Bout b) => b.Give(b.Hero, "ability_burning");

    static void StunDummy(Bout b)
    {
        b.Give(b.Hero, "ability_stunning_blow");
        // The blows land at once, so no time passes and the stun is still fresh when the measure
        // begins. Full health afterwards keeps these blows out of Dealt.
        b.Do(() => b.Hero.Strike(b.Dummy, atk: 0), times: 100).Dummy.statManager.SetHP(b.Dummy.statManager.MaxHP);
    }

    /// <summary>
    /// Left leaves the hero 1000 health, so what he has beyond that was mended on the way out and
    /// back. With the dummy gone the row expects 0.
    /// </summary>
    static float MendedOnAWalk(Bout b)
    {
        b.Left().Hero.moveBehaviour.MoveTo(EMoveType.eForceMove, new(4.5f, 0, 0));
        b.Wait(1.5f).Hero.moveBehaviour.MoveTo(EMoveType.eForceMove, new(0, 0, 0));
        return b.Wait(4).Health - 1000;
    }

    /// <summary>What a second dummy loses, who stands that far beside the first.</summary>
    static float LostBeside(Bout b, float distance, Action meanwhile)
    {
        // The neighbour has to stand there before the fight begins, or the effect would find
        // nobody. Reading his loss alone keeps the blows on the first dummy out.
        var neighbour = b.Arena.Dummy(distance, 2).Plain();
        meanwhile();
        return neighbour.Lost();
    }
}
