namespace Velmora.Battle;

/// <summary>Tells each time that a period has passed. Time that is left over counts toward the next period.</summary>
public struct RepeatTimer
{
    float elapsed;

    /// <param name="period">Seconds of a period; 0 or less = it never passes.</param>
    public bool Advance(float deltaTime, float period)
    {
        if (period <= 0) return false;
        elapsed += deltaTime;
        if (elapsed <= period) return false;
        elapsed -= period;
        return true;
    }
}
