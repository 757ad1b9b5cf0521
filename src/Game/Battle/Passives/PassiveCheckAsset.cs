namespace Velmora.Battle;

/// <summary>
/// The trigger of a passive: which events set it off. It is shared, so it keeps its counts on the unit.
/// </summary>
public abstract class PassiveCheckAsset : RuntimeClonedAsset
{
    /// <summary>The one kind of event that it listens to.</summary>
    public abstract PassiveSkillEventData.EventType Listens { get; }

    public static int EventTypeToFlag(PassiveSkillEventData.EventType eventType) => 1 << (int)eventType;

    public static bool FlagsHasEventType(int flags, PassiveSkillEventData.EventType eventType) =>
        (flags & EventTypeToFlag(eventType)) != 0;

    public void AcceptEvents(ref int flags) => flags |= EventTypeToFlag(Listens);

    /// <summary>Whether this event sets the passive off.</summary>
    public bool OnEvent(PassiveSkillAsset passive, ref PassiveSkillEventData data) =>
        data.type == Listens && Fires(passive, ref data);

    /// <summary>Asked only for events of its own kind.</summary>
    protected abstract bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data);
}

/// <summary>What a trigger has counted for one passive on one unit.</summary>
public abstract class PassiveConditionData;
