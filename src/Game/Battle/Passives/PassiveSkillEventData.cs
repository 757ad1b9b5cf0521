namespace Velmora.Battle;

/// <summary>Something that has happened to a unit, as its passives hear of it.</summary>
/// <param name="me">The unit whose passives listen.</param>
/// <param name="other">
/// The victim, the attacker, the dead or the new unit, or whom a skill is aimed at. It may have left the scene.
/// </param>
public record struct PassiveSkillEventData(PassiveSkillEventData.EventType type, Entity me, Entity? other = null)
{
    public enum EventType { Own, SkillUse, Attack, Damage, Move, Die, CheckRevival, TIme, EntitySpawn, HpChange }

    /// <summary>The use of a skill that was started, or that hit.</summary>
    public SkillUseData? skill;

    public HitResult? hitResult;

    /// <summary>In the event of a death, the unit that has died.</summary>
    public readonly Entity? dieEntity => other;

    /// <summary>In the event of a death, the unit that caused it; none if nobody did.</summary>
    public Entity? killer;
    public DestoryReason reason;

    /// <summary>Seconds that a move or a frame took, in the events of those.</summary>
    public float deltaTime;

    /// <summary>Written by the trigger for health: whether its condition holds now.</summary>
    public bool onEventResult;
}
