namespace Velmora.Engine;

/// <summary>
/// A span of values, such as the sizes that a particle may have. Content writes [from, to], or one number for both.
/// </summary>
public readonly record struct MinMax(float Min, float Max)
{
    public static implicit operator MinMax(float value) => new(value, value);

    /// <summary>A value of the span: 0 gives the minimum, 1 the maximum.</summary>
    public float At(float share) => Min + (Max - Min) * share;

    public bool Holds(float value) => value >= Min && value <= Max;
}
