namespace Velmora.Engine;

/// <summary>A number that eases towards a goal.</summary>
struct EasedValue(float now)
{
    float from, length, passed;

    public float Now { get; private set; } = now;
    public float Goal { get; private set; } = now;

    public readonly bool IsMoving => Now != Goal;

    /// <summary>Goes to another value: it waits for the delay, and arrives that many seconds later.</summary>
    public void Go(float to, float seconds, float delay = 0)
    {
        from = Now;
        Goal = to;
        length = seconds;
        passed = -delay;
        if (seconds <= 0) Now = to;
    }

    public void Jump(float to) => Now = Goal = to;

    public void Advance(float seconds, Ease ease = Ease.CubicOut)
    {
        if (!IsMoving) return;
        passed += seconds;
        if (passed > 0) Now = passed < length ? float.Lerp(from, Goal, ease.At(passed / length)) : Goal;
    }
}
