namespace Velmora.Battle;

/// <summary>On the player's hero: keeps a ring below his target. The ring closes in on each new target.</summary>
public sealed class EntityTargetIndicator : PlayerEntityComponent
{
    /// <summary>The gap between the target's body and the ring.</summary>
    [Authored] public float margin = 0.5f;

    /// <summary>How the ring closes in on a new target: a factor of its size, over seconds.</summary>
    [Authored] public Curve closing = new(1);

    /// <summary>Degrees a second by which the ring turns.</summary>
    [Authored] public float spin = 50;

    Entity owner = null!;
    Entity? marked;
    GroundMark? projector;
    float age;

    /// <param name="indicator">The ring. It is destroyed together with this component.</param>
    public void Init(GroundMark? indicator)
    {
        owner = Object.Get<Entity>()!;
        projector = indicator;
    }

    protected override void OnLate()
    {
        if (!projector) return;
        var target = Entity.IsActiveEntity(owner) && Entity.IsActiveEntity(owner.target) ? owner.target : null;
        projector.Enabled = target is not null;
        if (target is null) return;

        age = ReferenceEquals(target, marked) ? age + Clock.FrameTime : 0;
        marked = target;
        projector.halfWidth = (target.radius + margin) * closing.At(age);
        projector.Placement.Place(target.Position, Angles.FromYaw(age * spin));
    }

    protected override void OnDisabled() => projector.OrNone()?.Enabled = false;

    protected override void OnDestroyed() => projector.OrNone()?.Object.Destroy();
}
