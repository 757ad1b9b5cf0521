/*
 * Changes the time scale of battle objects that enter a pooled volume, provided their owner's team
 * and their own kind match the masks. OnFrame counts the field's life, while OnPhysics follows the
 * spawner and rearms the trigger each hitResetTime, so that OnTriggerEntered runs again for those
 * still inside. Leaving or ending the field restores nothing here: each time scale runs out by its
 * own duration.
 */
namespace Velmora.Battle;

/// <summary>A volume that gives the battle objects inside another time scale, and renews it while they stay.</summary>
public sealed class BattleTimeField : PlacedVolume
{
    /// <summary>
    /// Time scales run out in frames and are renewed in physics steps. Each outlasts its period by this much,
    /// or the slowed would run free for a frame in between.
    /// </summary>
    const float RenewalOverlap = 0.1f;

    static readonly BattleTimeField template = BareTemplate<BattleTimeField>("BattleTimeField");

    TimeFieldInfo timeFieldInfo = null!;
    Held<FXHandler> fxHandler;
    RepeatTimer resetTimer;
    float accTime;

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
        timeFieldInfo = info;
        accTime = 0;
        resetTimer = default;
        Place(spawner, place, info.GetScale(skillUseData.activatorEntity), info.updateTransform);
        volume.Shape(place.shape, place.size, place.center, "BattleTimeField");
        fxHandler = FXHandler.CreateInstance(info.fxInfo, Placement, skillUseData)?.Hold() ?? default;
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
        // The condition itself moves the field, and is skipped when the field is cut short. It
        // gives false once a followed spawner has gone.
        if (isCutShort || !_UpdateTranformToParent()) DestroyProcess(DestoryReason.Interrupt);
        else if (resetTimer.Advance(Clock.PhysicsStep, timeFieldInfo.hitResetTime)) volume.Rearm();
    }

    protected override void OnTriggerEntered(Collider other)
    {
        // A collider whose own object holds a BattleObject counts as that object; otherwise the
        // unit that owns the body part is taken.
        var entered = other.Object.Get<BattleObject>() ?? BoneTransform.OwnerOf(other);
        if (entered is null || !Affects(entered)) return;
        // With hitResetTime 0.5 the scale lasts 0.6 seconds, so the renewal comes before it runs
        // out. With 0 the timer never rearms, and entering is the one cause of a change.
        float duration = timeFieldInfo.hitResetTime > 0 ? timeFieldInfo.hitResetTime + RenewalOverlap : 0;
        GameTimeManager.Instance.ChangeTimeScale([entered], duration, timeFieldInfo.timeScale);
    }

    /// <summary>
    /// An object without an owner is left alone, and so is everything while objectTypeMask is 0.
    /// </summary>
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
