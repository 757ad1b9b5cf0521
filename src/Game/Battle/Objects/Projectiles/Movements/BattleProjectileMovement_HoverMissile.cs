namespace Velmora.Battle;

/// <summary>
/// Flies level and steers toward the destination at a limited rate, so it can be outrun round a bend.
/// </summary>
sealed class BattleProjectileMovement_HoverMissile : BattleProjectileMovement
{
    public override Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime)
    {
        var way = (GetTargetPosition() - position).Flat;
        if (way == Vector3.Zero) return Vector3.Zero;
        return SteeredToward(way, projectileInfo.yRotation * deltaTime) * Stride(moveTime, deltaTime);
    }
}
