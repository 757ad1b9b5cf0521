namespace Velmora.Battle;

/// <summary>Hands out the warning marks of a battle scene. A scene without one shows none.</summary>
public sealed class TimeScriptIndicatorManager : Component
{
    static TimeScriptIndicatorManager? instance;

    [Authored] public ProjectileLineIndicator lineIndicator = null!;
    [Authored] public ProjectileCircleIndicator circleIndicator = null!;

    public static TimeScriptIndicatorManager? Instance => instance.OrNone();

    protected override void OnCreated() => instance = this;

    /// <summary>Fills the pools with this many marks of each kind.</summary>
    public void Reserve(int count)
    {
        lineIndicator.Object.Reserve(count, Object);
        circleIndicator.Object.Reserve(count, Object);
    }

    /// <summary>Takes a hidden mark for one of that unit's steps from the pool.</summary>
    public ProjectileIndicatorBase? SpawnIndicator(EIndicatorType kind, Entity owner)
    {
        if (kind == EIndicatorType.eCircle) return Spawn(circleIndicator, owner);
        if (kind == EIndicatorType.eLine) return Spawn(lineIndicator, owner);
        Debug.LogError($"Indicator 미구현{kind}");
        return null;
    }

    /// <summary>Shows an empty circle at a fixed place, for a shot that is already on its way there.</summary>
    public static Held<ProjectileCircleIndicator> ShowCircle(DangerCircle circle, Entity owner)
    {
        if (Instance is not { } manager) return default;
        var indicator = manager.Spawn(manager.circleIndicator, owner);
        indicator.SetData(circle);
        indicator.SetFill(0);
        return indicator.Hold();
    }

    T Spawn<T>(T template, Entity owner) where T : ProjectileIndicatorBase
    {
        var indicator = template.Spawn(Object, Vector3.Zero);
        indicator.SetOwner(owner);
        return indicator;
    }
}
