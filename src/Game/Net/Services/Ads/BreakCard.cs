namespace Velmora.Net;

/// <summary>A full-screen card with a countdown, shown in place of a video ad.</summary>
public sealed class BreakCard : UiComponent
{
    /// <summary>Seconds that the break lasts.</summary>
    [Authored] public float length = 6;

    [Authored] public Bar bar = null!;

    /// <summary>Raised when the break is over.</summary>
    public event Action? Ended;

    double begin;

    protected override void OnStarted() => begin = Clock.RealTime;

    protected override void OnFrame()
    {
        float passed = (float)(Clock.RealTime - begin) / length;
        if (bar)
        {
            bar.Value = passed;
            bar.Finish();
        }
        if (passed < 1) return;
        Object.Destroy();
        Ended?.Invoke();
    }
}
