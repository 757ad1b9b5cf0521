namespace Velmora.Data;

/// <summary>
/// A value that grows with a level. Content writes [at level 1, each level above], or one number for all levels.
/// </summary>
public record struct LevelValue(float baseValue, float levelValue)
{
    public static implicit operator LevelValue(float constant) => new(constant, 0);

    public readonly float GetValue(int level)
    {
        if (level > 0) return baseValue + levelValue * (level - 1);
        Debug.LogError("level <= 0");
        return baseValue;
    }
}
