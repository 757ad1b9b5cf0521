namespace Velmora.Battle;

/// <summary>Flies straight at the destination, aimed anew in every step.</summary>
sealed class BattleProjectileMovement_TargetMove : BattleProjectileMovement
{
    public override Vector3 StepMovement(Vector3 position, float moveTime, float deltaTime) =>
        Along(GetTargetPosition() - position, Stride(moveTime, deltaTime));
}
