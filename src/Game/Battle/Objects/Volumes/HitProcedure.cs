namespace Velmora.Battle;

public enum TriggerResult
{
    NotHit,

    /// <summary>The hit reached the unit, which may have evaded it.</summary>
    HitSucees,

    /// <summary>The hit landed, and the object has now hit as many units as it may.</summary>
    HitCountOver,
}

/// <summary>The one way from a contact to a unit's damage, for volumes, projectiles and shields alike.</summary>
public static class HitProcedure
{
    /// <summary>Objects with this tag can't be hit.</summary>
    const string UnhittableTag = "EditorOnly";

    /// <param name="collisionObject">What hits.</param>
    /// <param name="other">The volume that it touched: the unit's body, or its shield.</param>
    public static TriggerResult OnTriggerProcess(
        ColliderInfo info, Placement collisionObject, Collider other, Entity unit,
        DamageData damageData, SkillUseData use)
    {
        if (!MayHit(info, unit, use)) return TriggerResult.NotHit;

        // A repeated hit on a hero still lands and counts, but does no damage.
        float ratio = damageData.fDamageChangeRatio;
        if (!unit.CheckHitIgnoreTimePass(use)) damageData.fDamageChangeRatio = 0;
        var hitPoint = other.ClosestPoint(collisionObject.Position);
        bool hasLanded = unit.OnDamage(use.activatorEntity, collisionObject, damageData, hitPoint, use);
        damageData.fDamageChangeRatio = ratio;

        int limit = damageData.damageInfo.GetFinalHitCount(use);
        return hasLanded && limit != 0 && use.HitCount >= limit ? TriggerResult.HitCountOver : TriggerResult.HitSucees;
    }

    public static bool MayHit(ColliderInfo info, Entity unit, SkillUseData use) =>
        unit.entityType != EntityType.eTrap
        && (use.activatorEntity.WhoIsThis(unit) & info.teamMask) != 0
        && (!info.skillTargetOnly || use.targetData.GetEntity() == unit)
        && unit.Object.Tag != UnhittableTag
        && !use.HasHit(unit);
}
