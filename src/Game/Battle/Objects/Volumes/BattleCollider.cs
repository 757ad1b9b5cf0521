/*
 * Runs a hit volume lent from a pool: CreateInstance borrows one, and Begin overwrites the last
 * loan's state, places the volume and shapes its collider. Step then advances it through an
 * optional wait, following the spawner, dragging victims, renewing hits and reaching the end of
 * its life. Contacts arrive in OnTriggerEntered, which leaves the damage to HitProcedure and, for
 * a sticky volume, records the victim in listSticky for Step to drag. OnEnding clears the victims
 * and removes the collider.
 */
using Velmora.Data;

namespace Velmora.Battle;

/// <summary>
/// A hit volume that a step has set down. It may wait, follow its spawner, hit again and again, and drag.
/// </summary>
public sealed partial class BattleCollider : PlacedVolume
{
    readonly record struct StickyEntity(Unit entity, Vector3 relativePos);

    static readonly BattleCollider template = BareTemplate<BattleCollider>("BattleCollider");

    readonly DamageData damageData = new(DamageType.eCollider);
    readonly List<StickyEntity> listSticky = [];

    ColliderInfo colliderInfo = null!;
    Held<FXHandler> fxHandler;
    RepeatTimer resetTimer;
    float accTime, waitingTime;
    bool IsWaiting, followsDash;

    public override BattleObjectType battleObjectType => BattleObjectType.eCollider;

    public static BattleCollider CreateInstance(
        ColliderInfo info, SkillUseData use, Placement generator,
        ColliderCreateTransform place, float damageChangeRatio)
    {
        var collider = Lend(template, use, damageChangeRatio);
        collider.Begin(info, generator, place);
        return collider;
    }

    void Begin(ColliderInfo info, Placement spawner, ColliderCreateTransform place)
    {
        var user = skillUseData.activatorEntity;
        colliderInfo = info;
        fxHandler = default;
        accTime = 0;
        resetTimer = default;
        waitingTime = info.watingTime.value;
        damageData.Set(info.damage, skillUseData.damageRatio);
        skillUseData.SplitHits(keepVictims: !info.UseOwnDamageList);

        followsDash = info.updateTransform && spawner.Object.Get<BattleMoveAttack>() is not null;
        Place(spawner, place, info.GetScale(user), info.updateTransform);
        if (info.updateTransform) following.Add(this);
        // Shape switches the collider on, so it has to follow Place, and a waiting volume is
        // switched off again right after it.
        volume.Shape(place.shape, place.size, place.center, info.wallColliderScale);
        IsWaiting = waitingTime > 0;
        if (IsWaiting) volume.Enabled = false;
        else ShowEffect();
        user.AddAlias(info.aliasInfo, this);
    }

    void ShowEffect()
    {
        if (FXHandler.CreateInstance(colliderInfo.fxInfo, Placement, skillUseData) is not { } effect) return;
        effect.SetShieldOwner(skillUseData.activatorEntity);
        fxHandler = effect.Hold();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        following.Remove(this);
    }

    /// <summary>
    /// A volume with followsDash gets no step from this callback, so its time, wait and hits don't
    /// advance here.
    /// </summary>
    protected override void OnPhysics()
    {
        if (!followsDash) Step(fixedDeltaTime);
    }

    void Step(float deltaTime)
    {
        if (colliderInfo.destroyEndAnim && !IsUserInSkill)
        {
            DestroyProcess(DestoryReason.Interrupt);
            return;
        }
        accTime += deltaTime;
        // A wait as long as the life ends the volume unseen: with lifeTime 0.3 and a wait of 0.5
        // it goes at 0.3, without effect or hit.
        if (IsWaiting && accTime >= colliderInfo.lifeTime) DestroyProcess(DestoryReason.LifeTime);
        if (HasEnded || accTime <= waitingTime) return;
        // Moving comes before Wake, so that the collider switches on where the spawner is now, not
        // where it was when the wait began.
        if (!_UpdateTranformToParent())
        {
            DestroyProcess(DestoryReason.Interrupt);
            return;
        }
        if (IsWaiting) Wake();

        fxHandler.OrNone()?.SetTimeScale(timeScale);
        _UpdateStiky();
        if (resetTimer.Advance(deltaTime, colliderInfo.hitResetTime))
        {
            // The hits must be forgotten before Rearm makes those inside enter anew, or MayHit
            // would turn them down as already hit.
            skillUseData.hits?.Clear();
            volume.Rearm();
        }
        if (accTime >= colliderInfo.lifeTime) DestroyProcess(DestoryReason.LifeTime);
    }

    void Wake()
    {
        IsWaiting = false;
        volume.Enabled = true;
        ShowEffect();
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (BoneTransform.OwnerOf(other) is not { } unit) return;
        var result = HitProcedure.OnTriggerProcess(colliderInfo, Placement, other, unit, damageData, skillUseData);
        // The hit that uses up the limit ends the volume and catches nobody. HitSucees also covers
        // a hit that didn't land, so that unit can still be dragged.
        if (result == TriggerResult.HitCountOver) DestroyProcess(DestoryReason.Collision);
        else if (result == TriggerResult.HitSucees && colliderInfo.sticky) OnHitSuccess(unit);
    }

    protected override void OnEnding(DestoryReason reason)
    {
        // A one-shot effect plays to its end, but a looping one would never come to it.
        if (fxHandler.OrNone() is { } effect && (effect.IsLoop || reason == DestoryReason.SceneChanged)) effect.Stop();
        listSticky.Clear();
        volume.Remove();
    }

    // ---- dragging ----

    public static bool IsIgnoreStiky(Entity unit) =>
        !Entity.IsActiveEntity(unit)
        || unit.monsterGrade == MonsterGrade.eBoss
        || !unit.statManager.IsEnableMove
        || unit.HasProperty(EntityProperty.SuperArmor)
        || unit.HasProperty(EntityProperty.Invincible);

    void OnHitSuccess(Entity victim)
    {
        if (victim is not Unit unit || IsIgnoreStiky(unit)) return;
        foreach (var caught in listSticky)
            if (caught.entity == unit) return;
        // Keeps the offset from the first catch: a unit at x 3 in a volume at x 2 is held at +1,
        // and is drawn to x 6 once the volume is at x 5.
        listSticky.Add(new(unit, (unit.Position - Position).Flat));
    }

    void _UpdateStiky()
    {
        // Runs backward because RemoveAt shifts the later entries. A unit that becomes immune or
        // can't be moved is let go until another hit catches it.
        for (int i = listSticky.Count - 1; i >= 0; i--)
        {
            var (unit, relativePos) = listSticky[i];
            var goal = (Position + relativePos) with { Y = unit.Position.Y };
            bool flies = unit.physicsFactor.entityMoveType == EntityMoveType.eAir;
            if (IsIgnoreStiky(unit) || !unit.MoveTo(goal, sliding: false, 0, flies)) listSticky.RemoveAt(i);
        }
    }
}
