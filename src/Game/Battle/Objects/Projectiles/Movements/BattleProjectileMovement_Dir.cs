namespace Velmora.Battle;

/// <summary>In one direction, or in a steady curve.</summary>
sealed class BattleProjectileMovement_Dir : BattleProjectileMovement
{
    Vector3 dir;
    float moveSpeedFactor;

    protected override void Begin()
    {
        (dir, moveSpeedFactor) = (transform.Forward, projectileInfo.GetSpeedFactor(user));
    }

    public override Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime)
    {
        var heading = Turned(dir, projectileInfo.yRotation * Middle(moveTime, deltaTime));
        return heading * (Stride(moveTime, deltaTime) * moveSpeedFactor);
    }

    /// <summary>It goes on in this direction; a curve goes on from there.</summary>
    public void Bounce(Vector3 direction, float moveTime)
    {
        dir = Turned(direction, -projectileInfo.yRotation * moveTime);
        if (projectileInfo.rotationForce == 0) transform.Forward = direction;
    }

    public override void Look(Vector3 step, float moveTime)
    {
        if (projectileInfo.rotationForce != 0) transform.Yaw = projectileInfo.rotationForce * moveTime;
        else if (projectileInfo.yRotation != 0) base.Look(step, moveTime);
    }
}
