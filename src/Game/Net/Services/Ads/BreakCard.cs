namespace Velmora.Net;

/// <summary>A short break in place of a video. It lies over everything, and shows how long it still takes.</summary>
public sealed class BreakCard : UiComponent
{
    /// <summary>Seconds that the player has for himself.</summary>
    [Authored] public float length = 6;

    [Authored] public Bar bar = null!;

    /// <summary>The break is over.</summary>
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
