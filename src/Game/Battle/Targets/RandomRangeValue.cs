namespace Velmora.Battle;

/// <summary>A number that is drawn anew at each reading. Content writes [min, max], or a fixed number.</summary>
public readonly record struct RandomRangeValue(float min, float max)
{
    public bool IsRandom => min != max;

    public float value => min == max ? min : Chance.Between(min, max);

    public static implicit operator RandomRangeValue(float single) => new(single, single);
}
