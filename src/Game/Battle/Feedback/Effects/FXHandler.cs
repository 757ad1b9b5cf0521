namespace Velmora.Battle;

/// <summary>
/// Runs one pooled effect: times it, scales its speed, and gives it back. Templates need to carry one only
/// to reserve a pool or to join an align group.
/// </summary>
public sealed partial class FXHandler : MonoObjectPoolReservation, IPreparedForPool
{
    /// <summary>All effects that are playing.</summary>
    public static readonly HashSet<FXHandler> activeFX = new(capacity: 256);

    /// <summary>
    /// Buffs' effects with the same name here are fanned out around
    /// their unit; empty = the effect stays as it is placed.
    /// </summary>
    [Authored] public string alignGroupName = "";

    /// <summary>The angle in degrees over which the effects of one group are fanned out.</summary>
    [Authored] public float alignGroupAngle = 180;

    /// <summary>An effect that shows a projectile stays where that ends, until its trails have faded.</summary>
    [Authored] public bool outlastsShot;

    List<ParticleSystem> listParticleSystem = [];
    List<Trail> trails = [];
    List<Animator> animators = [];
    List<Tween> tweens = [];
    List<BattleObject> listShield = [];
    List<AnimationBattleCollider> listBattleColliderTemplate = [];

    FreezeRotaion frozenAxes;
    float fAccTime, timeScale, ownLength;

    /// <summary>Seconds after which the effect stops; 0 = endless.</summary>
    float fLifeTime;

    public bool IsLoop { get; private set; }

    public bool IsShield => listShield.Count > 0;

    /// <summary>The effect has something to show or to hit with.</summary>
    bool HasContent { get; set; }

    public void PrepareSpawn() => ParticleSortOptimizer.Optimize(Object, guid);

    /// <summary>Whether the effect never ends by itself: its first particles loop, or it is only a model.</summary>
    public static bool Loops(SceneObject effect) => effect.GetBelow<ParticleSystem>()?.loop ?? true;

    protected override void OnCreated()
    {
        IsLoop = Loops(Object);
        listParticleSystem = Object.GetAllBelow<ParticleSystem>();
        trails = Object.GetAllBelow<Trail>();
        animators = Object.GetAllBelow<Animator>();
        tweens = Object.GetAllBelow<Tween>();
        listShield = Object.GetAllBelow<BattleObject>();
        listBattleColliderTemplate = Object.GetAllBelow<AnimationBattleCollider>();
        HasContent = Object.GetBelow<Renderer>() || listBattleColliderTemplate.Count > 0;

        // The effect lasts until the last particle of any of its systems has gone.
        ownLength = IsLoop ? 0 : listParticleSystem.Max(system => system.duration + system.lifetime.Max);
    }

    protected override void OnEnabled()
    {
        activeFX.Add(this);
        fAccTime = 0;
        fLifeTime = ownLength;
        frozenAxes = FreezeRotaion.eNone;
        timeScale = 1;
        SetParticleSpeed(1);
    }

    protected override void OnDisabled() => activeFX.Remove(this);

    /// <summary>Called once the effect is in place. False when it can't play.</summary>
    bool Init(FXInfoBase? fxInfo)
    {
        if (!HasContent)
        {
            Debug.LogError("ParticleSystem을 찾을 수 없음. Name : " + Name);
            Stop();
            return false;
        }

        if (fxInfo is TimeScriptFXInfo { Duration: > 0 } timed) fLifeTime = timed.Duration;
        frozenAxes = fxInfo?.freezeRotaion ?? FreezeRotaion.eNone;
        FreezeRotation();
        foreach (var trail in trails)
        {
            trail.emitting = true;
            trail.Clear();
        }
        return true;
    }

    protected override void OnFrame()
    {
        fAccTime += Clock.FrameTime * timeScale;
        bool isOver = fLifeTime > 0 && fAccTime >= fLifeTime;
        if (isOver || listBattleColliderTemplate is [{ IsActive: false }, ..]) Stop();
    }

    protected override void OnLate() => FreezeRotation();

    void FreezeRotation()
    {
        if (frozenAxes == FreezeRotaion.eNone) return;
        var angles = Placement.WorldAngles;
        if ((frozenAxes & FreezeRotaion.X) != 0) angles.X = 0;
        if ((frozenAxes & FreezeRotaion.Y) != 0) angles.Y = 0;
        if ((frozenAxes & FreezeRotaion.Z) != 0) angles.Z = 0;
        Placement.WorldAngles = angles;
    }

    /// <summary>Slows the effect's time and its particles. Endless effects keep their speed.</summary>
    public void SetTimeScale(float value)
    {
        if (value == timeScale) return;
        timeScale = value;
        if (fLifeTime > 0 && listParticleSystem is not [{ unscaledTime: true }, ..]) SetParticleSpeed(value);
    }

    void SetParticleSpeed(float speed)
    {
        foreach (var system in listParticleSystem) system.SimulationSpeed = speed;
    }

    public void SetShieldOwner(Entity owner)
    {
        foreach (var shield in listShield) shield.entityOwner = owner;
    }

    public void SetColliderOwner(Entity owner)
    {
        foreach (var collider in listBattleColliderTemplate) collider.Init(owner);
    }

    public void ResetAnimatorTime()
    {
        foreach (var animator in animators)
            if (animator.State().State is { } state) animator.Play(state.name);
        foreach (var tween in tweens) tween.Restart();
        foreach (var trail in trails) trail.Clear();
    }

    // ---- the end ----

    /// <summary>Lets the trails grow no longer, and stops the effect when they have faded.</summary>
    public void LetTrailsRunOut()
    {
        float longest = 0;
        foreach (var trail in trails)
        {
            trail.emitting = false;
            longest = Math.Max(longest, trail.time);
        }
        if (longest > 0) fLifeTime = fAccTime + longest;
        else Stop();
    }

    public void Stop()
    {
        foreach (var shield in listShield) shield.entityOwner = null;
        LetGoOfAllBelow(Object);
        Object.Recycle();
    }

    /// <summary>
    /// Frees the effects on an object that leaves the scene: looping ones
    /// stop, and the others stay where they are and play to their end.
    /// </summary>
    public static void LetGoOfAllBelow(SceneObject holder)
    {
        if (holder.ChildCount == 0) return;
        using var attached = new Scratch<FXHandler>();
        foreach (var child in holder) child.GetAllBelow(attached.List);
        foreach (var effect in attached.List)
        {
            if (!effect.IsOn) continue;
            if (effect.IsLoop) effect.Stop();
            else effect.Object.SetParent(BattleScene.Instance?.Object);
        }
    }

    public static void DestroyAll()
    {
        foreach (var effect in activeFX.ToArray()) effect.Stop();
    }
}
