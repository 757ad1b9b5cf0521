namespace Velmora.Battle;

/// <summary>Weaves about the direction that it starts with.</summary>
sealed class BattleProjectileMovement_SinWave : BattleProjectileMovement
{
    Vector3 dir;
    float moveSpeedFactor;

    protected override void Begin() =>
        (dir, moveSpeedFactor) = (transform.Forward, projectileInfo.GetSpeedFactor(user));

    public override Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime)
    {
        float swing = MathF.Sin(projectileInfo.rotationForce * Middle(moveTime, deltaTime)) * projectileInfo.yRotation;
        return Turned(dir, swing) * (Stride(moveTime, deltaTime) * moveSpeedFactor);
    }
}
