namespace Velmora.Battle.Tests;

/// <summary>One promise of an ability's text, as a number that is measured without the ability and with it.</summary>
/// <param name="Ability">The name of the ability's file, as in "ability_burning".</param>
/// <param name="With">The expected numbers at level 1, 2, and so on.</param>
public sealed record AbilityCase(string Ability, Func<Bout, float> Measure, float Without, params float[] With)
{
    public EHeroType Hero { get; init; } = EHeroType.eIronveil;

    /// <summary>Whether the dummy has the ability, and not the hero.</summary>
    public bool OnFoe { get; init; }

    /// <summary>The level of the first number in <see cref="With"/>.</summary>
    public int FirstLevel { get; init; } = 1;

    /// <summary>How far a measure may be off, as a share of the expected number.</summary>
    public float Within { get; init; } = 0.015f;

    /// <summary>What happens before the ability is given.</summary>
    public Action<Bout>? Before { get; init; }

    /// <summary>Plays a fresh bout for each number; tells what is wrong, or nothing.</summary>
    public string? Check(Arena arena)
    {
        float[] expected = [Without, .. With];
        float[] measured = [Play(arena, 0), .. With.Select((_, index) => Play(arena, FirstLevel + index))];
        if (expected.Zip(measured, IsNear).All(near => near)) return null;
        return $"{Ability} ({Hero}): expected {string.Join(", ", expected)}, measured {string.Join(", ", measured)}";
    }

    bool IsNear(float expected, float measured) => Math.Abs(measured - expected) <= Within * Math.Abs(expected);

    float Play(Arena arena, int level)
    {
        var bout = new Bout(arena, Hero);
        Before?.Invoke(bout);
        if (level > 0) bout.Give(OnFoe ? bout.Dummy : bout.Hero, Ability, level);
        return Measure(bout);
    }
}
