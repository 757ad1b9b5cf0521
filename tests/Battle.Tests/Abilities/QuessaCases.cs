/*
 * Measures Quessa's abilities; Cases copies each row with her as the hero, so the rows needn't
 * name her. Some rows give her a second ability first, to test how two of them work together.
 */
namespace Velmora.Battle.Tests;

public class QuessaCases : AbilityTable
{
    /// <summary>
    /// All three places lie about 3 units beyond a dummy at (0, 2), one straight on and one to
    /// either side. At the first level each foe there loses 35, in sum 105.
    /// </summary>
    static readonly (float X, float Z)[] behind = [(0, 5), (-2, 4.3f), (2, 4.3f)];

    public override AbilityCase[] Cases => [.. Rows.Select(row => row with { Hero = EHeroType.eQuessa })];

    static AbilityCase[] Rows =>
    [
        new("ability_quessa_split_arrow", b => b.DealtTo(behind, b => b.Swing()), 0, 105, 150, 195) { Within = 0.03f },
        new("ability_quessa_split_arrow", b => b.Swing().Dealt, 100, 100),
        new("ability_quessa_root_snare", SecondsTied, 0, 1.5f, 2.5f) { Within = 0.03f },
        new("ability_quessa_homing_arrow", DealtToOneWhoStepsAside, 0, 125, 150),
        new("ability_quessa_homing_arrow", b => b.AcrossARock().Swing().Dealt, 0, 125),
        new("ability_quessa_full_draw", b => b.Swing(3).Dealt, 300, 400, 470, 540),
        new("ability_quessa_full_draw", b => b.Swing().Wait(1).Swing().Dealt, 200, 400),
        new("ability_quessa_hawk", b => b.Swing().Wait(16).Dealt - 100, 0, 780, 1560, 2340),
        new("ability_quessa_explosive_tip", b => b.DealtTo([(1.2f, 2)], b => b.Swing()) + b.Dealt, 100, 210),
        new("ability_quessa_explosive_tip", b => b.Swing().Dealt, 130, 240) { Before = With("ability_twin_arrows") },
        new("ability_quessa_explosive_tip", b => b.DealtTo([(0, 6)], b => b.Swing()), 35, 90)
        {
            Before = With("ability_quessa_split_arrow"), Within = 0.03f,
        },
        new("ability_quessa_full_draw", b => b.Swing().Dealt, 125, 250)
        {
            Before = With("ability_quessa_homing_arrow"),
        },
    ];

    static Action<Bout> With(string ability) => bout => bout.Give(bout.Hero, ability);

    /// <summary>
    /// Stops at the first blow that ties, so that later ones can't prolong it. If 60 blows don't
    /// tie the dummy, the result is 0.
    /// </summary>
    static float SecondsTied(Bout bout)
    {
        for (int blows = 0; blows < 60 && !IsTied(); blows++) bout.Hit();
        return bout.Arena.PlayUntil(() => !IsTied());

        bool IsTied() => bout.Dummy.HasMarkBuff(bout.Hero, "held");
    }

    static float DealtToOneWhoStepsAside(Bout bout)
    {
        bout.Dummy.Position = new(0, 0, 6);
        bout.Hero.skillManager.ExcuteBaseAttack(bout.Dummy);
        // The dummy may step aside only once the arrow flies, so that a plain arrow misses and a
        // homing one has to turn.
        bout.Arena.PlayUntil(() => BattleProjectile.activeBP.Count > 0);
        bout.Dummy.Position = new(2, 0, 6);
        return bout.Wait(1).Dealt;
    }
}
