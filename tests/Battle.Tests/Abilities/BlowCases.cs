using static Velmora.Data.EHeroType;

namespace Velmora.Battle.Tests;

/// <summary>The abilities that every hero's own base attack, swipe and buttons must read.</summary>
public class BlowCases : AbilityTable
{
    static readonly (EHeroType Hero, float Blow, int Foes)[] heroes =
        [(eIronveil, 170, 3), (eQuessa, 100, 1), (eOluma, 115, 1), (eTavor, 90, 2)];

    public override AbilityCase[] Cases =>
    [
        .. heroes.SelectMany(one => CasesOf(one.Blow, one.Foes).Select(row => row with { Hero = one.Hero })),
        new("gear_echo_staff", b => Echoes(b, casts: 100), 0, 20) { Hero = eOluma, Within = 0.3f },
    ];

    static AbilityCase[] CasesOf(float blow, int foes) =>
    [
        new("ability_twin_arrows", b => b.Swing().Dealt / blow, 1, 1.3f, 1.6f),
        new("ability_pierce", b => b.Swing().Dealt / blow, 1, 1.1f, 1.2f),
        new("ability_pierce", b => CaughtInARow(b, blow), foes, foes + 1, foes + 2),
        new("ability_ricochet", b => Spread(b, distance: 5) / blow, 0, 0.4f, 0.8f),
        new("ability_chain_hit", b => Spread(b, distance: 3.3f) / blow, 0, 0.5f, 1),
        new("ability_lightning_strike", b => b.Swing().Wait(14).Dealt - blow, 0, 630, 1260, 1890),
        new("ability_falling_star", b => b.Swing().Wait(7.5f).Dealt - blow, 0, 640, 1280, 1920),
        new("gear_wind_boots", b => PaceAfterSwipe(b), 1, 1.3f) { Within = 0.05f },
    ];

    /// <summary>What three foes lose together who stand that far from the dummy, out of the blow's reach.</summary>
    static float Spread(Bout bout, float distance)
    {
        Unit[] others = [.. new[] { -0.6f, 0, 0.6f }.Select(turn =>
            bout.Arena.Dummy(distance * MathF.Sin(turn + 0.9f), 2 + distance * MathF.Cos(turn + 0.9f)))];
        bout.Swing();
        return others.Sum(other => other.Lost());
    }

    /// <summary>How many of six foes in a row take the whole blow.</summary>
    static float CaughtInARow(Bout bout, float blow)
    {
        Unit[] row = [bout.Dummy, .. Enumerable.Range(1, 5).Select(i => bout.Arena.Dummy(0, 2 + 0.1f * i))];
        int caught = 0;
        foreach (var foe in row) foe.onDamage += (hit, _) => caught += Math.Abs(hit.fDamage) >= blow - 1 ? 1 : 0;
        bout.Swing();
        return caught;
    }

    static float PaceAfterSwipe(Bout bout)
    {
        float before = bout.Pace(bout.Hero);
        return bout.Use(slot: 0).Wait(0.6f).Pace(bout.Hero) / before;
    }

    /// <summary>How many casts of the first button were followed by a second blow.</summary>
    static float Echoes(Bout bout, int casts)
    {
        int blows = 0;
        bout.Dummy.onDamage += (_, _) => blows++;
        bout.Do(() => bout.Left(mana: 100).Use(slot: 2).Wait(3.1f), casts);
        return blows - casts;
    }
}
