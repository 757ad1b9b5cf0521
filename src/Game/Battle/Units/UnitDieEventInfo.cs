namespace Velmora.Battle;

/// <summary>Goes with the game event UnitDie, which tells that a unit's death animation has ended.</summary>
public sealed class UnitDieEventInfo(Entity entity) : GameEventSystem.EventInfo
{
    public readonly Entity entity = entity;
}
