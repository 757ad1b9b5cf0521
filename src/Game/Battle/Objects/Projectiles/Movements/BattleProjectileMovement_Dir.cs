/*
 * Moves a projectile by turning a stored direction through an angle that grows with its flight
 * time. Begin stores that direction, the speed factor and the start height, which StepMovement
 * reads in each step. Bounce swaps the direction in mid-flight.
 */
namespace Velmora.Battle;

/// <summary>Flies in one direction, or in a steady curve.</summary>
sealed class BattleProjectileMovement_Dir : BattleProjectileMovement
{
    Vector3 dir;
    float moveSpeedFactor, startHeight;

    protected override void Begin()
    {
        dir = transform.Forward;
        moveSpeedFactor = projectileInfo.GetSpeedFactor(user);
        startHeight = transform.Position.Y;
        if (!projectileInfo.showDestPosCircle) return;
        var way = new Ray(transform.Position, dir);
        if (Physics.RayHit(way, BattleMap.groundMask, out var ground)) ShowCircle(ground.Point);
    }

    public override Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime)
    {
        if (startHeight > 0) FillCircle(Math.Min(1, 1 - position.Y / startHeight));
        var heading = Turned(dir, projectileInfo.yRotation * Middle(moveTime, deltaTime));
        return heading * (Stride(moveTime, deltaTime) * moveSpeedFactor);
    }

    /// <summary>Goes on in this direction; a curve goes on from there.</summary>
    public void Bounce(Vector3 direction, float moveTime)
    {
        RemoveCircle();
        // StepMovement turns dir by the whole flight time, so the turn made so far is taken off
        // first: at 90 degrees a second after 2 seconds, -180 here cancels the +180 there.
        dir = Turned(direction, -projectileInfo.yRotation * moveTime);
        if (projectileInfo.rotationForce == 0) transform.Forward = direction;
    }

    public override void Look(Vector3 step, float moveTime)
    {
        if (projectileInfo.rotationForce != 0) transform.Yaw = projectileInfo.rotationForce * moveTime;
        else if (projectileInfo.yRotation != 0) base.Look(step, moveTime);
    }
}
