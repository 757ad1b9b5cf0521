namespace Velmora.Battle;

/// <summary>Tells each time that a period has passed. What is left over counts toward the next one.</summary>
public struct RepeatTimer
{
    float elapsed;

    /// <param name="period">0 or less = never.</param>
    public bool Advance(float deltaTime, float period)
    {
        if (period <= 0) return false;
        elapsed += deltaTime;
        if (elapsed <= period) return false;
        elapsed -= period;
        return true;
    }
}
