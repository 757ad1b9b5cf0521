namespace Velmora.Battle.Tests;

/// <summary>One promise of a skill's text, as a number that is measured in a fresh bout.</summary>
/// <param name="Promise">The skill and what is measured, for the message.</param>
public sealed record SkillCase(string Promise, Func<Bout, float> Measure, float Expected)
{
    /// <summary>How far the measure may be off, as a share of the expected number.</summary>
    public float Within { get; init; } = 0.015f;

    /// <summary>What is wrong; null when all is well.</summary>
    public string? Check(Bout bout)
    {
        float measured = Measure(bout);
        bool isNear = Math.Abs(measured - Expected) <= Within * Math.Abs(Expected);
        return isNear ? null : $"{Promise}: expected {Expected} but measured {measured}";
    }
}
