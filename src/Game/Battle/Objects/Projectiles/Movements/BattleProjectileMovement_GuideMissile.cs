namespace Velmora.Battle;

/// <summary>Flies level: straight ahead for a while, then straight at the destination.</summary>
sealed class BattleProjectileMovement_GuideMissile : BattleProjectileMovement
{
    Vector3 moveDir;

    protected override void Begin() => moveDir = transform.Forward.Flat.Normalised;

    public override Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime)
    {
        // The step in which the steering begins is flown straight for its first part and steered for the rest.
        float stride = Stride(moveTime, deltaTime);
        float steered = stride * Math.Clamp((moveTime - projectileInfo.lookWaitTime) / deltaTime, 0, 1);
        var ahead = moveDir * (stride - steered);
        return ahead + Along((GetTargetPosition() - position - ahead).Flat, steered);
    }
}
