namespace Velmora.Data;

/// <summary>A value that grows with a level.</summary>
public struct LevelValue
{
    /// <summary>At level 1.</summary>
    [Authored] public float baseValue;

    /// <summary>What each level above adds.</summary>
    [Authored] public float levelValue;

    public readonly float GetValue(int level)
    {
        if (level > 0) return baseValue + levelValue * (level - 1);
        Debug.LogError("level <= 0");
        return baseValue;
    }
}
