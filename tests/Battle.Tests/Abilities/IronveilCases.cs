/*
 * Measures Ironveil's abilities with his own swings, subtracting the plain blows where they would
 * hide the effect: eight swings are 8 * 170 = 1360. Rows about the reflecting guard set a real foe
 * against him through Face, and ask yes or no as 1 or 0.
 */
namespace Velmora.Battle.Tests;

/// <summary>Ironveil's own abilities. His blow does 170.</summary>
public class IronveilCases : AbilityTable
{
    /// <summary>
    /// One shield throw does 100 on its way out and 125 on its way home at the first level, so two
    /// throws make 450.
    /// </summary>
    public override AbilityCase[] Cases =>
    [
        new("ability_ironveil_rock_spikes", b => b.Swing(3).Dealt, 510, 510),
        new("ability_ironveil_rock_spikes", b => b.Swing(8).Dealt - 1360, 0, 240, 440, 640),
        // The hero throws his shield twice. The way home hits from behind, for a quarter more.
        new("ability_ironveil_shield_throw", b => b.Swing().Wait(7).Dealt - 170, 0, 450, 900, 1350),
        new("ability_ironveil_shield_wall", b => b.Swing().TakeHit().Taken, 100, 100),
        new("ability_ironveil_shield_wall", b => b.Fight(2.5f).TakeHit().Taken, 100, 60, 60),
        new("ability_ironveil_shield_wall", b => b.Fight(2.5f).Stats.finalStat.ATK_P, 100, 100, 125),
        new("ability_ironveil_shield_wall", b => b.Fight(2.5f).Wait(2).TakeHit().Taken, 100, 100),
        new("ability_ironveil_rally_horn", b => b.Cast().Wait(4.8f).Hit().Wait(0.4f).Hit().Dealt, 200, 225, 250),
        new("ability_ironveil_falling_anvil", b => b.TakeHit(2).Wait(1.5f).Dealt, 0, 400, 800, 1200),
        new("ability_ironveil_reflecting_guard", b => Face(b, "monster_archer").Lost() > 0 ? 1 : 0, 0, 1),
        new("ability_ironveil_reflecting_guard", b => IsHurtBy(b, "monster_archer"), 1, 0),
        new("ability_ironveil_reflecting_guard", b => IsHurtBy(b, "monster_goblin"), 1, 1),
        new("ability_ironveil_reflecting_guard", b => b.TakeHit(isShot: true).Wait(0.5f).Dealt, 0, 200),
    ];

    static Unit Face(Bout bout, string name)
    {
        // The foe needs health to spare, so that it outlives its own reflected shots for the whole
        // 6 s and its loss can still be read.
        var foe = bout.Arena.Foe(name, x: 3.5f, z: 0).With(stat => stat.hp = 100_000);
        bout.Wait(6);
        return foe;
    }

    static float IsHurtBy(Bout bout, string name) => bout.Do(() => Face(bout, name)).Taken > 0 ? 1 : 0;
}
