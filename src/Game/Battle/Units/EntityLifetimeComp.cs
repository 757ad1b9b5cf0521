namespace Velmora.Battle;

/// <summary>Ends the summoned unit on its object when its time is up.</summary>
public sealed class EntityLifetimeComp : Component
{
    /// <summary>Seconds until the unit dies; negative = it stays.</summary>
    [Authored] public float lifetime = -1;

    protected override void OnFrame()
    {
        if (lifetime < 0) return;
        lifetime -= Clock.FrameTime;
        if (lifetime > 0) return;
        lifetime = -1;
        Object.Get<Entity>()?.Suicide(DestoryReason.LifeTime);
    }
}
