namespace Velmora.Battle.Tests;

/// <summary>Tavor's own abilities. His blow does 90, his dash 100.</summary>
public class TavorCases : AbilityTable
{
    const int Dash = 0;

    public override AbilityCase[] Cases =>
    [
        Own("bleeding_cut", b => b.Hit().Wait(5).Dealt, 100, 228, 260, 356),
        Own("poison_dagger", b => b.Swing(4).Dealt, 360, 360),
        Own("poison_dagger", b => b.Swing(5).Wait(8).Dealt - 450, 0, 220, 320, 420),
        Own("smoke_bomb", b => b.Use(Dash).Wait(1).Dummy.HasProperty(EntityProperty.Fear) ? 1 : 0, 0, 1),
        Own("smoke_bomb", b => BlowAfterDash(b, seconds: 1), 100, 120, 140),
        Own("smoke_bomb", b => BlowAfterDash(b, seconds: 3), 100, 100),
        Own("knife_fan", KnivesAllRound, 0, 350, 700, 1050),
        Own("backstab", b => BlowAfterDash(b, seconds: 1.5f), 100, 160, 220),
        Own("backstab", b => BlowAfterDash(b, seconds: 2), 100, 100),
        Own("shadow_clone", b => b.Fight(20).Dealt / 20, 170, 250) with { Within = 0.06f },
    ];

    static AbilityCase Own(string name, Func<Bout, float> measure, float without, params float[] with) =>
        new($"ability_tavor_{name}", measure, without, with) { Hero = EHeroType.eTavor };

    static float BlowAfterDash(Bout bout, float seconds)
    {
        float before = bout.Use(Dash).Wait(seconds).Dealt;
        // From the front again: a blow from behind would do more.
        bout.Hero.Look(bout.Dummy.Position);
        bout.Dummy.Look(bout.Hero.Position);
        return bout.Hit().Dealt - before;
    }

    /// <summary>What the dummy and four more foes all round him lose, beyond the cut of the dash.</summary>
    static float KnivesAllRound(Bout bout)
    {
        var ring = Enumerable.Range(1, 4)
            .Select(i => MathF.SinCos(i * MathF.Tau / 5))
            .Select(way => bout.Arena.Dummy(3 * way.Sin, 3 * way.Cos))
            .ToList();
        ring.ForEach(foe => foe.Look(bout.Hero.Position));
        return bout.Use(Dash).Wait(1).Dealt - 100 + ring.Sum(foe => foe.Lost());
    }
}
