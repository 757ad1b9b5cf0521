/*
 * Measures each talent at level 20 alone, which Cases sets on every row, so a row has just two
 * numbers: without the talent and with it.
 */
namespace Velmora.Battle.Tests;

/// <summary>The account's talents, at their highest level.</summary>
public class TalentCases : AbilityTable
{
    public override AbilityCase[] Cases => [.. rows.Select(row => row with { FirstLevel = 20 })];

    /// <summary>
    /// The number without a talent may hold an effect of its own: a level-up heals 250 anyway, from
    /// 1000 to 1250, and the quick learner adds 800 to that.
    /// </summary>
    static readonly AbilityCase[] rows =
    [
        new("talent_strong_arm", b => b.Hit().Dealt, 100, 124),
        new("talent_big_heart", b => b.Health, 10_000, 13_000),
        new("talent_warm_meal", b => b.Heart(), 2000, 2800),
        new("talent_tough_bark", b => b.TakeHit().Taken, 100, 90),
        new("talent_light_feet", b => b.Pace(b.Hero), 3.84f, 4.14f),
        new("talent_keen_eye", b => b.Hit(4000).Dealt / 4000, 100, 108),
        new("talent_deep_mana", b => b.Left(mana: 9999).Mana, 300, 420),
        new("talent_quick_learner", b => b.Left().Do(() => b.Hero.OnLevelUp(2)).Health, 1250, 2050),
        new("talent_gold_finder", b => b.Hit().Dealt, 200, 230)
            { Before = b => b.Hero.With(s => s.critical_ratio = 1) },
        new("talent_lucky_clover", b => b.TakeHit(4000, atk: 0.02f).Taken / 80, 100, 94),
        new("talent_guardian_angel", b => b.TakeHit(isShot: true).Taken, 100, 80),
    ];
}
