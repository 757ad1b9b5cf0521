namespace Velmora.Battle;

/// <summary>Reaches the destination after a time that is fixed at the start, and then moves along with it.</summary>
sealed class BattleProjectileMovement_Lerp : BattleProjectileMovement
{
    Vector3 start;
    float targetReachTime;

    protected override void Begin()
    {
        start = transform.Position;
        targetReachTime = Vector3.Distance(start, GetTargetPosition()) / projectileInfo.Speed(0);
    }

    public override Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime)
    {
        float part = targetReachTime > moveTime ? moveTime / targetReachTime : 1;
        return Vector3.Lerp(start, GetTargetPosition(), part) - position;
    }
}
