namespace Velmora.Battle;

/// <summary>Flies its object to a moving target, faster and faster. Coins and hearts reach the hero with it.</summary>
public sealed class MoveToTargetObject : Component
{
    /// <summary>With lerpMove, a speed of 1 covers this part of the way in a second.</summary>
    const float LerpShare = 0.05f;

    /// <summary>The flight takes at least this many seconds, however near the target is.</summary>
    [Authored] public float minCollistionTime = 0.1f;

    /// <summary>The distance from the target at which the object counts as arrived.</summary>
    [Authored] public float epsilonDistance = 0.1f;

    /// <summary>
    /// The speed counts in parts of the whole way instead of units, so that near and far flights take equally long.
    /// </summary>
    [Authored] public bool lerpMove;

    /// <summary>The effect that is played where the object arrives.</summary>
    [Authored, PlaysOnce] public SceneObject? hitTemplate;

    /// <summary>The sound that is played as the object arrives.</summary>
    [Authored] public AudioInstance? audioItemGet;

    /// <summary>The object returns to its pool as it arrives.</summary>
    [Authored] public bool selfDestory;

    /// <summary>Called once: when the object arrives, or when its target is gone.</summary>
    public Action? onCollision, onLostTarget;

    SceneObject? target;
    Vector3 lerpStartPosition;
    float delay, speed, accelation, accTime, lerpFactor;
    bool done;

    /// <summary>Lets the object fly. A flight can be prepared first and switched on later.</summary>
    public bool IsEnable { get => Enabled; set => Enabled = value; }

    /// <summary>Begins a flight.</summary>
    /// <param name="wait">Seconds before it moves.</param>
    /// <param name="gain">Gain of speed a second.</param>
    public void SetData(SceneObject goal, float wait, float startSpeed, float gain)
    {
        target = goal;
        delay = wait;
        speed = startSpeed;
        accelation = gain;
        lerpStartPosition = Position;
        lerpFactor = 0;
        accTime = 0;
        done = false;
        Enabled = true;
    }

    protected override void OnFrame()
    {
        if (!target) LoseTarget();
        else if (delay > 0) delay -= Clock.FrameTime;
        else if (!done) Fly(target.Placement.Position, Clock.FrameTime);
    }

    void Fly(Vector3 goal, float deltaTime)
    {
        accTime += deltaTime;
        speed += accelation * deltaTime;
        lerpFactor = Math.Min(1, lerpFactor + speed * deltaTime * LerpShare);
        Position = lerpMove
            ? Vector3.Lerp(lerpStartPosition, goal, lerpFactor)
            : Position.MovedToward(goal, speed * deltaTime);

        if (accTime >= minCollistionTime && Vector3.Distance(Position, goal) <= epsilonDistance) Arrive();
    }

    void Arrive()
    {
        done = true;
        Enabled = false;

        // Before the callback, which may give the object back to its pool.
        SpawnHitEffect();
        AudioSystem.PlayAudio(audioItemGet, Placement);
        onCollision?.Invoke();
        if (selfDestory) Object.Recycle();
    }

    public void SpawnHitEffect() => FXHandler.CreateInstance(hitTemplate, Position);

    void LoseTarget()
    {
        var tell = onLostTarget;
        onLostTarget = null;
        tell?.Invoke();
    }
}
