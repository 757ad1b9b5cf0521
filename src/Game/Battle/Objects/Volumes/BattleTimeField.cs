namespace Velmora.Battle;

/// <summary>A volume that gives the battle objects inside another time scale, and renews it while they stay.</summary>
public sealed class BattleTimeField : SpawnedObject
{
    /// <summary>
    /// Time scales run out in frames and are renewed in physics steps. Each outlasts its period by this much,
    /// or the slowed would run free for a frame in between.
    /// </summary>
    const float RenewalOverlap = 0.1f;

    static readonly BattleTimeField template = BareTemplate<BattleTimeField>("BattleTimeField");

    readonly HitVolume volume;

    TimeFieldInfo timeFieldInfo = null!;
    ColliderCreateTransform relTransform = null!;
    Held<Placement> generator;
    Held<FXHandler> fxHandler;
    RepeatTimer resetTimer;
    float accTime, createdScale;

    public BattleTimeField() => volume = new(this);

    protected override void OnCreated() => volume.Prepare();

    public override BattleObjectType battleObjectType => BattleObjectType.eTimeField;

    public static BattleTimeField CreateInstance(
        TimeFieldInfo info, SkillUseData use, Placement generator, ColliderCreateTransform place)
    {
        var timeField = Lend(template, use);
        timeField.Begin(info, generator, place);
        return timeField;
    }

    void Begin(TimeFieldInfo info, Placement spawner, ColliderCreateTransform place)
    {
        (timeFieldInfo, relTransform, generator) = (info, place, spawner.Hold());
        (accTime, resetTimer, createdScale) = (0, default, info.GetScale(skillUseData.activatorEntity));
        PlaceBy(spawner);
        volume.Shape(place.shape, place.size, place.center, "BattleTimeField");
        fxHandler = FXHandler.CreateInstance(info.fxInfo, Placement, skillUseData)?.Hold() ?? default;
    }

    void PlaceBy(Placement spawner)
    {
        relTransform.Calc(Placement, spawner, skillUseData);
        Placement.LocalScale = (timeFieldInfo.updateTransform ? spawner.LocalScale : Vector3.One) * createdScale;
    }

    protected override void OnFrame()
    {
        fxHandler.OrNone()?.SetTimeScale(timeScale);
        accTime += objectDeltaTime;
        if (accTime >= timeFieldInfo.lifeTime) DestroyProcess(DestoryReason.LifeTime);
    }

    protected override void OnPhysics()
    {
        bool isCutShort = timeFieldInfo.destroyEndAnim && !IsUserInSkill;
        if (isCutShort || (timeFieldInfo.updateTransform && !Follow())) DestroyProcess(DestoryReason.Interrupt);
        else if (resetTimer.Advance(Clock.PhysicsStep, timeFieldInfo.hitResetTime)) volume.Rearm();
    }

    bool Follow()
    {
        if (generator.OrNone() is not { Object.IsActive: true } spawner) return false;
        PlaceBy(spawner);
        return true;
    }

    protected override void OnTriggerEntered(Collider other)
    {
        var entered = other.Object.Get<BattleObject>() ?? BoneTransform.OwnerOf(other);
        if (entered is null || !Affects(entered)) return;
        float duration = timeFieldInfo.hitResetTime > 0 ? timeFieldInfo.hitResetTime + RenewalOverlap : 0;
        GameTimeManager.Instance.ChangeTimeScale([entered], duration, timeFieldInfo.timeScale);
    }

    bool Affects(BattleObject entered) =>
        entered.entityOwner is { } owner
        && (skillUseData.activatorEntity.WhoIsThis(owner) & timeFieldInfo.teamMask) != 0
        && (entered.battleObjectType & timeFieldInfo.objectTypeMask) != 0;

    protected override void OnEnding(DestoryReason reason)
    {
        fxHandler.OrNone()?.Stop();
        volume.Remove();
    }
}
