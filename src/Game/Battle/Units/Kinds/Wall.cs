namespace Velmora.Battle;

/// <summary>An obstacle with health. It never turns.</summary>
public sealed class Wall() : Entity(EntityType.eWall)
{
    public override void Look(Vector3 worldPosition, bool bImmediate = true, float maxDegrees = QuickTurn) { }
}
