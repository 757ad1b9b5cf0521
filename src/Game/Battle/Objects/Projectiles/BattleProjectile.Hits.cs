using Velmora.Data;

namespace Velmora.Battle;

/// <summary>The shot's contacts: how it meets units, shields and the next victims of a chain.</summary>
public sealed partial class BattleProjectile
{
    readonly DamageData damageData = new(DamageType.eProjectile);
    readonly ShotBody body;
    readonly List<BattleShield> piercedShields = [];

    float HitResetTime => projectileInfo.colliderInfo?.hitResetTime ?? 0;
    float Radius => projectileInfo.Width / 2 * Placement.LocalScale.X;

    void BeginHits()
    {
        if (projectileInfo.colliderInfo is not { } info) return;
        damageData.Set(info.damage, skillUseData.damageRatio);
        if (projectileInfo.modelHasCollider) body.TakeColliders(fx);
        else body.Shape(info);
        if (IsWaiting) SetEnableCollider(false);
    }

    void EndHits()
    {
        body.Remove();
        piercedShields.Clear();
    }

    void SetEnableCollider(bool enable) => body.Enabled = enable;

    /// <summary>Makes all who are inside enter anew, and drops contacts that are still unreported.</summary>
    void _ResetCollider()
    {
        SetEnableCollider(false);
        SetEnableCollider(!IsWaiting);
    }

    void ForgetVictims()
    {
        if (!HitThoseOnItsWay()) return;
        skillUseData.hits?.Clear();
        _ResetCollider();
    }

    /// <summary>
    /// Hits those on the way at once, without waiting for the next physics
    /// step. False when that has ended the shot, or sent a chain on.
    /// </summary>
    bool HitThoseOnItsWay()
    {
        int hopsBefore = hops;
        if (!HasEnded) Physics.ReportContactsNow(Object);
        return !HasEnded && hops == hopsBefore;
    }

    void _MulDamageRatio(float ratio)
    {
        skillUseData.damageRatio *= ratio;
        damageData.fDamageChangeRatio *= ratio;
    }

    // ---- contacts ----

    protected override void OnTriggerEntered(Collider other)
    {
        if (HasEnded || IgnoresAll || projectileInfo.colliderInfo is not { } info) return;
        var shield = other.Object.Get<BattleShield>();
        var unit = BoneTransform.OwnerOf(other);
        if (!shield && !(unit && HitProcedure.MayHit(info, unit, skillUseData))) return;

        // A hit happens where the two first touched, however far the shot has flown since.
        var flownTo = Position;
        int hopsBefore = hops;
        Placement.Position = FirstTouch(other);
        if (shield) Meet(shield, info);
        else if (unit) Meet(unit, other, info);
        if (!HasEnded && hops == hopsBefore) Placement.Position = flownTo;
    }

    /// <summary>
    /// The point of first contact: back along the way flown since
    /// the last physics step, then forward until the shot touches.
    /// </summary>
    Vector3 FirstTouch(Collider other)
    {
        const int Approaches = 6;
        float unreported = velocity.Length() * (Clock.PhysicsStep + Clock.FrameTime);
        float back = Math.Min(unreported, Vector3.Distance(startPos, Position));
        var backward = new Ray(Position, -velocity.Normalised);
        for (int i = 0; i < Approaches && back > 0; i++)
        {
            var point = backward.At(back);
            var toOther = other.ClosestPoint(point) - point;
            float gap = toOther.Length() - Radius;
            if (gap <= 0 || Vector3.Dot(toOther, velocity) <= 0) break;
            back = Math.Max(0, back - gap);
        }
        return backward.At(back);
    }

    void Meet(BattleShield shield, ColliderInfo info)
    {
        if (!shield.IsEnableGuard(skillUseData.team) || piercedShields.Contains(shield)) return;
        if (projectileInfo.pierceShield)
        {
            piercedShields.Add(shield);
            _MulDamageRatio(projectileInfo.pierceShieldDamageRatio);
            return;
        }
        shield.OnGuard(info, Placement, damageData, skillUseData);
        DestroyProcess(DestoryReason.Collision);
    }

    void Meet(Entity unit, Collider touched, ColliderInfo info)
    {
        // A shield that hugs the body may be entered in the same step, and reported after it.
        if (BattleShield.Touching(unit, Position, Radius) is { } shield) Meet(shield, info);
        if (HasEnded) return;

        int hitsBefore = skillUseData.HitCount;
        var result = HitProcedure.OnTriggerProcess(info, Placement, touched, unit, damageData, skillUseData);
        if (skillUseData.HitCount > hitsBefore) _ExcuteEventTimeScript(EventTimeScript.Event.Hit);

        bool isChain = projectileInfo.moveType == ProjectileMoveType.TargetChainMove;
        if (result == TriggerResult.HitCountOver) DestroyProcess(DestoryReason.Collision);
        else if (result == TriggerResult.HitSucees && isChain && !HasEnded) ChainOnFrom(unit);
    }

    void ChainOnFrom(Entity victim)
    {
        // A unit that evaded is passed over too, or the chain would try it for ever.
        if (!skillUseData.HasHit(victim)) skillUseData.NoteHit(victim);

        var teams = skillUseData.skill?.target.targetTeam ?? TargetTeam.eEnemy;
        var filter = new TargetFilter(teams, projectileInfo.chainTargetRadius) { lstEcept = skillUseData.hits };
        var search = new EntityAITargetProcessor(skillUseData.activatorEntity, Position);
        if (search.FindSingleTarget(filter) is { } next) HopTo(next);
        else DestroyProcess(DestoryReason.Collision);
    }
}
