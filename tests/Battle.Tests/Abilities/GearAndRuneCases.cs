namespace Velmora.Battle.Tests;

/// <summary>What legendary gear and sets of runes give.</summary>
public class GearAndRuneCases : AbilityTable
{
    public override AbilityCase[] Cases =>
    [
        new("gear_full_quiver", b => b.Cast().Mana, 200, 220),
        new("gear_mana_charm", b => b.Left().Kill().Mana, 0, 5),
        new("gear_thorn_armor", b => b.TakeHit().Dealt, 0, 400),
        new("gear_mind_helmet", b => b.Cooldown(7, meanwhile: () => b.Cast()), 7, 6),

        new("rune_fire_2", b => b.Hit().Wait(4).Dealt, 100, 190),
        new("rune_fire_2", b => b.Hit().Wait(4).Dealt, 190, 280) { Before = b => b.Give(b.Hero, "ability_burning") },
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
}
