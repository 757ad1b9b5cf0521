/*
 * Holds the expected effects of the devil's abilities, which the inherited test plays level by
 * level.
 */
namespace Velmora.Battle.Tests;

/// <summary>The abilities that the devil offers, and his price.</summary>
public class BargainCases : AbilityTable
{
    /// <summary>
    /// Many blows average out chance. For devil_bat_wings each does only 100 × 0.02 = 2, so 4000
    /// take 8000 of the hero's 10,000 health and he survives; divided by 80, that reads as 100
    /// percent.
    /// </summary>
    public override AbilityCase[] Cases =>
    [
        new("devil_contract", b => b.Health, 10_000, 8000, 6400, 5120),
        new("devil_bleeding_sword", b => b.Hit().Dealt, 100, 150),
        new("devil_horned_crown", b => b.Hit(4000).Dealt / 4000, 100, 145),
        new("devil_hungry_purse", b => b.Hit(4000).Dealt / 4000, 100, 130) { Within = 0.03f },
        new("devil_soul_candle", b => b.Left().Wait(5).Mana, 30, 60),
        new("devil_bat_wings", b => b.Pace(b.Hero), 3.84f, 4.38f),
        new("devil_bat_wings", b => b.TakeHit(4000, atk: 0.02f).Taken / 80, 100, 90),
        new("devil_stitched_heart", b => b.Left().Kill().Kill().Health, 1000, 1600),
        new("devil_eye_in_hand", b => b.Wait(3.7f).Dealt, 0, 240),
        new("devil_eye_in_hand", b => b.Wait(3.7f).Dealt, 0, 0) { Before = b => b.Hero.Position = new(0, 0, -6.5f) },
        new("devil_bone_dice", b => b.Hit().Dealt, 100, 50) { Before = b => b.Hero.Plain() },
        new("devil_bone_dice", b => b.Hit().Dealt, 200, 300) { Before = b => b.Hero.With(s => s.critical_ratio = 1) },
    ];
}
