namespace Velmora.Battle;

/// <summary>Where a dash would go. The warning that is shown before it asks the same questions.</summary>
public sealed partial class BattleMoveAttack
{
    /// <param name="useOwnerFoward">A BySpeed dash goes where the unit faces, wherever the skill is aimed.</param>
    public static (Vector3 direction, Vector3 destination) CalcPos(
        Entity owner, SkillUseData use, MoveAttackInfo info, RelativeTransform rel, bool useOwnerFoward)
    {
        var destination = useOwnerFoward && info.moveAttackType == MoveAttackType.BySpeed
            ? owner.Position + owner.Placement.Forward
            : rel.Calc(owner.Placement, use).Position;
        return ((destination - owner.Position).Normalised, destination);
    }

    /// <summary>The way to the destination, less the bodies of the unit and of its target.</summary>
    public static float CalcMoveDistance(Entity owner, SkillUseData use, Vector3 destPos, Vector3 dir) =>
        (destPos - owner.Position - dir * (owner.radius + use.targetData.GetRadius())).Length();

    /// <summary>The dash's units a second, before its curve of speed is applied.</summary>
    public static float Speed(Entity owner, MoveAttackInfo info, float moveDistance) => info.moveAttackType switch
    {
        MoveAttackType.ByLifeTime => info.lifeTime > 0 ? moveDistance / info.lifeTime : 0,
        MoveAttackType.BySpeed => (1 + owner.buffMgr.totalBuffStat.moveSpeed / 1000f) * info.Speed,
        _ => 1,
    };

    /// <summary>Where the rest of the dash leads. A dash that passes walls is pulled back to free ground.</summary>
    public static Vector3 CalcValidGoalPos(
        float spentTime, Entity owner, MoveAttackInfo info, Vector3 dir, float fSpeed)
    {
        var goal = owner.Position + dir * (fSpeed * (info.lifeTime - spentTime));
        if (!info.skipWallCheck || BattleMap.MayStandAt(goal, IsFlying(owner))) return goal;

        var step = dir * (info.moveAttackType == MoveAttackType.None ? 1 : Clock.PhysicsStep * fSpeed);
        for (spentTime += Clock.PhysicsStep; spentTime < info.lifeTime; spentTime += Clock.PhysicsStep)
        {
            goal -= step;
            if (BattleMap.IsValidPos(goal, dir, owner.radius, IsFlying(owner))) return goal;
        }
        return owner.Position;
    }

    static bool IsFlying(Entity unit) => unit.physicsFactor.entityMoveType == EntityMoveType.eAir;
}
