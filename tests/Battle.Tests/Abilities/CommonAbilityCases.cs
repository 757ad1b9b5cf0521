/*
 * Pins down the strength of abilities in a table: a row names an ability, plays a short fight in a
 * Bout and reads one number from it. The first expected number is the value without the ability,
 * and the next ones follow level by level. A Bout's steps chain and run in their written order,
 * and its totals run on from step to step, so a helper that wants one phase subtracts an earlier
 * reading. The helpers serve the rows whose number takes more than one chain.
 */
namespace Velmora.Battle.Tests;

/// <summary>The abilities that every hero may choose in a run, and those that the angel gives.</summary>
public class CommonAbilityCases : AbilityTable
{
    /// <summary>
    /// Rows about chance average 4000 blows. In the dodge row a blow has a factor of 0.02, so 4000
    /// of them weigh as much as 80 full ones: they cost 8000 of the hero's 10,000 health, which he
    /// survives, and 8000 / 80 gives 100. A row with equal numbers marks where the ability must not
    /// work, such as regeneration once the dummy has left.
    /// </summary>
    public override AbilityCase[] Cases =>
    [
        new("ability_attack_power", b => b.Hit().Dealt, 100, 115, 130, 145, 160, 175),
        new("ability_attack_speed", b => b.Fight(30).Dealt, 6460, 7480, 8500) { Within = 0.04f },
        new("ability_max_health", b => b.Health, 10_000, 11_800, 13_600),
        new("ability_crit_chance", b => b.Hit(4000).Dealt / 4000, 100, 112, 124),
        new("ability_crit_damage", b => b.Hit(4000).Dealt / 4000, 100, 107.5f, 120),
        new("ability_move_speed", b => b.Pace(b.Hero), 3.84f, 4.2f, 4.56f),
        new("ability_iron_skin", b => b.TakeHit().Taken, 100, 92, 84, 76),
        new("ability_mana_spring", b => b.Left().Wait(5).Mana, 30, 39, 48),
        new("ability_dodge", b => b.TakeHit(4000, atk: 0.02f).Taken / 80, 100, 94, 88, 82),
        new("ability_quick_cooldown", b => b.Cooldown(10), 10, 8.5f, 7),
        new("ability_giant_growth", b => b.Wait(1).Hit().Dealt * b.Hero.entityScale, 100, 130 * 1.2f),
        new("ability_giant_growth", b => b.Health, 10_000, 14_000),

        new("ability_regeneration", b => b.Left().Fight(7.5f).Health, 1000, 1200, 1400, 1600),
        new("ability_regeneration", b => b.Do(b.Dummy.LeaveScene).Left().Wait(4).Health, 1000, 1000),
        new("ability_thorns", b => b.TakeHit().Dealt, 0, 300, 600, 900),
        new("ability_thorns", b => b.TakeHit(atk: 7).Dealt, 0, 200, 400, 600) { Before = MakeBoss },
        new("ability_life_leech", b => b.Left().Hit(5).Wait(1.1f).Hit().Health, 1000, 1140, 1280, 1420),
        new("angel_cocoa", b => b.Wait(1.2f).Health, 1000, 6000) { Before = b => b.Left() },
        new("angel_plaster", b => b.Wait(1).Health, 1000, 5000) { Before = b => b.Left() },
        new("angel_feather", b => b.Left().Do(() => b.TakeHit().Wait(0.6f), times: 4).Health, 600, 3000),

        // The second goblin is too far from the dummy, and the first burst must fell the one between.
        new("ability_exploding_kills", b => b.Kill(x: 4).Wait(1).Dealt, 0, 200)
            { Before = b => b.Arena.Foe(x: 2, z: 2).Passive().Plain().With(stat => stat.hp = 150) },
        new("ability_exploding_kills", b => b.Kill(x: 4).Wait(1).Dealt, 0, 0),
        new("ability_orbiting_blades", b => DealtInOrbit(b, distance: 2, seconds: 6), 0, 500, 1000, 1500),
        // A knife that comes later takes its even place in the round.
        new("ability_orbiting_blades", WidestGapOfKnives, 0, 2 * 2.2f, MathF.Sqrt(3) * 2.2f)
            { FirstLevel = 2, Before = b => b.Do(() => b.Give(b.Hero, "ability_orbiting_blades")).Wait(0.4f) },
        new("ability_fire_orbs", b => DealtInOrbit(b, distance: 3.2f, seconds: 6), 0, 450, 720, 990),
        new("ability_chain_lightning", b => DealtToARow(b.Critical()), 0, 4 * 500),
        new("ability_chain_lightning", DealtToARow, 0, 0),

        new("ability_burning", b => b.Hit().Wait(4).Dealt, 100, 190, 208, 280),
        new("ability_poison", b => b.Hit().Wait(9).Dealt, 100, 220, 269, 380),
        new("ability_poison", b => b.Hit(2).Dealt, 200, 208, 216, 224),
        new("ability_frost", b => b.Hit().Dummy.statManager.moveSpeed, 2.55f, 1.95f, 1.71f, 1.47f),
        new("ability_stunning_blow", SecondsStunned, 0, 1, 2) { Within = 0.04f },
        new("ability_stunning_blow", SecondsStunned, 0, 0) { Before = MakeBoss },

        // Blows at 0, 1 and 10.5 s: the second level lasts long enough for two in a row.
        new("ability_bubble_shield", b => b.TakeHit().Wait(1).TakeHit().Wait(9.5f).TakeHit().Taken, 300, 100, 0),
        new("ability_second_wind", b => b.TakeHit(atk: 200).Wait(2).TakeHit().Health, 0, 5000),
        new("ability_second_wind", b => b.TakeHit(atk: 200).Wait(3).TakeHit(atk: 200).Health, 0, 0),
        new("beginners_luck", b => b.TakeHit(atk: 200).Health, 0, 10_000),
    ];

    /// <summary>
    /// PlayUntil tests its condition before the first frame, so a dummy that isn't stunned gives
    /// exactly 0. A stun is measured in whole frames, and one of 10 s or more fails the test.
    /// </summary>
    static float SecondsStunned(Bout b) => b.Hit(100).Arena.PlayUntil(() => !b.Dummy.HasProperty(EntityProperty.CC));

    static float DealtInOrbit(Bout b, float distance, float seconds)
    {
        b.Hero.Position = b.Dummy.Position - distance * Vector3.UnitZ;
        // What is dealt in these first 2.3 s is subtracted again, so that just the given seconds
        // count.
        float before = b.Wait(2.3f).Dealt;
        return b.Wait(seconds).Dealt - before;
    }

    static float WidestGapOfKnives(Bout b)
    {
        b.Wait(0.5f);
        // The list of effects is static, so knives count whoever they belong to. At a radius of
        // 2.2 two opposite knives are 4.4 apart, and three at even angles 1.732 * 2.2 = 3.81. Max
        // throws on an empty array, so the row's Before has to supply a first knife, which is
        // compared with itself and gives 0.
        var knives = FXHandler.activeFX.SelectMany(effect => effect.Object.GetAllBelow<AnimationBattleCollider>());
        Vector3[] places = [.. knives.Select(knife => knife.Placement.Position)];
        return places.Max(one => places.Max(other => Vector3.Distance(one, other)));
    }

    /// <summary>What five foes in a row lose after two blows on the first.</summary>
    static float DealtToARow(Bout b)
    {
        Unit[] row = [b.Dummy, .. Enumerable.Range(1, 4).Select(i => b.Arena.Dummy(i, 2).Plain())];
        // Read before the wait, so that lightning which lands in the next 0.9 s is not subtracted
        // along with the blows.
        float blows = b.Hit(2).Dealt;
        b.Wait(0.9f);
        return row.Sum(foe => foe.Lost()) - blows;
    }

    /// <summary>
    /// Runs as a Before, so the number without the ability is measured against a boss too.
    /// </summary>
    static void MakeBoss(Bout b)
    {
        b.Dummy.With(stat => stat.hp = 10_000).monsterGrade = MonsterGrade.eBoss;
        b.Dummy.buffMgr.AddImmuneBuffTag(Unit.BossImmunityTag);
    }
}
