namespace Velmora.Battle;

/// <summary>A unit that stands still and only turns its turrets.</summary>
public sealed class Building() : Entity(EntityType.eBattleBuilding)
{
    /// <summary>The turrets, which turn toward the target.</summary>
    [Authored] public List<Placement> rotationPivots = [];

    public override void Look(Vector3 worldPosition, bool bImmediate = true, float maxDegrees = QuickTurn)
    {
        foreach (var pivot in rotationPivots) pivot.LookAt(worldPosition);
    }
}
