namespace Velmora.Ui;

/// <summary>Raises an event, once, some time after its object was enabled.</summary>
public sealed class TimePassCallback : Component
{
    /// <summary>Seconds between enabling the object and the event.</summary>
    [Authored] public float time;

    [Authored] public ContentEvent onTime = new();

    float passTime;
    bool done;

    protected override void OnEnabled() => passTime = 0;

    protected override void OnFrame()
    {
        if (done || (passTime += Clock.FrameTime) < time) return;
        done = true;
        onTime.Raise();
    }
}
