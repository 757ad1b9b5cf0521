namespace Velmora.Battle;

/// <summary>Weaves from side to side about the direction in which the projectile starts.</summary>
sealed class BattleProjectileMovement_SinWave : BattleProjectileMovement
{
    Vector3 dir;
    float moveSpeedFactor;

    protected override void Begin()
    {
        dir = transform.Forward;
        moveSpeedFactor = projectileInfo.GetSpeedFactor(user);
    }

    public override Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime)
    {
        float swing = MathF.Sin(projectileInfo.rotationForce * Middle(moveTime, deltaTime)) * projectileInfo.yRotation;
        return Turned(dir, swing) * (Stride(moveTime, deltaTime) * moveSpeedFactor);
    }
}
