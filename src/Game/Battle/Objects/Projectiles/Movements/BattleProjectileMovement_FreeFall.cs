/*
 * Builds each step from the heading stored by Begin and a vertical speed that gravity lowers with
 * flight time. Ground collision stays off during the rise. Once moveEnd is set, later steps are
 * zero.
 */
namespace Velmora.Battle;

/// <summary>A thrown projectile: it keeps its heading, rises, falls, and lies still just above the ground.</summary>
sealed class BattleProjectileMovement_FreeFall : BattleProjectileMovement
{
    const float Gravity = 9.8f, LandingHeight = 0.2f, ProbeRadius = 0.1f;

    Vector3 initDir;

    protected override void Begin()
    {
        initDir = transform.Forward;
        groundCollisionEnabled = false;
    }

    public override Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime)
    {
        if (moveEnd) return Vector3.Zero;
        float time = Middle(moveTime, deltaTime);
        var step = Turned(initDir, projectileInfo.yRotation * time) * Stride(moveTime, deltaTime);
        // Drops the stride alone; the rise or fall is added afterwards.
        if (projectileInfo.validateGroundPos && !IsFree(position + step)) step = Vector3.Zero;

        float rise = projectileInfo.initialSpeedY - Gravity * time;
        step.Y += rise * deltaTime;
        groundCollisionEnabled = rise <= 0;
        moveEnd = rise < 0 && position.Y + step.Y < LandingHeight;
        if (!moveEnd) return step;

        float height = position.Y - LandingHeight;
        // Shortens the whole step to end at LandingHeight: from 0.5 with a fall of 0.6, the factor
        // is 0.3 / 0.6.
        return height > 0 ? step * (height / -step.Y) : Vector3.Zero;
    }

    static bool IsFree(Vector3 point) => BattleMap.IsValidPos(point.Flat, Vector3.Zero, ProbeRadius, false);
}
