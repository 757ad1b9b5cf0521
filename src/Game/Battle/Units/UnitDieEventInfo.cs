namespace Velmora.Battle;

/// <summary>Goes with the game event UnitDie: this unit's death has played to its end.</summary>
public sealed class UnitDieEventInfo(Entity entity) : GameEventSystem.EventInfo
{
    public readonly Entity entity = entity;
}
