namespace Velmora.Battle;

/// <summary>Turns ever faster toward the destination, and locks on and flies straight once it faces it.</summary>
sealed class BattleProjectileMovement_Homing : BattleProjectileMovement
{
    /// <summary>Cosine of the angle within which it locks on: about 26 degrees.</summary>
    const float LockOn = 0.9f;

    /// <summary>Frames a second for which the turning speed is tuned.</summary>
    const float TunedRate = 60;

    public override Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime)
    {
        var way = GetTargetPosition() - position;
        if (way == Vector3.Zero) return Vector3.Zero;

        float stride = Stride(moveTime, deltaTime);
        moveEnd |= Vector3.Dot(way.Normalised, transform.Forward) >= LockOn;
        if (moveEnd) return Along(way, stride);

        float degreesASecond = projectileInfo.yRotation * Middle(moveTime, deltaTime) * TunedRate;
        return SteeredToward(way, degreesASecond * deltaTime) * stride;
    }
}
