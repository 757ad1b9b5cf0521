namespace Velmora.Core;

/// <summary>Recycles its pooled object after a set time.</summary>
public sealed class MonoObjectPool_Lifetime : Component
{
    /// <summary>Seconds of game time until the copy returns to its pool.</summary>
    [Authored] public float lifeTime = 1;

    float accTime;

    protected override void OnEnabled() => accTime = 0;

    protected override void OnFrame()
    {
        accTime += Clock.FrameTime;
        if (lifeTime <= accTime) Object.Recycle();
    }
}
