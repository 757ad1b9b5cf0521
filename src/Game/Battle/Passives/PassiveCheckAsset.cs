using Velmora.Data;

namespace Velmora.Battle;

/// <summary>
/// The trigger of a passive: which events set it off. It is shared, so it counts on the unit.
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

    /// <summary>A chance of 0 means that there is no roll: it always passes.</summary>
    protected static bool Rolls(float chance) => chance <= 0 || Chance.Part <= chance;

    /// <summary>Counts this event for the passive's owner; true at every n-th.</summary>
    protected static bool IsNth(int n, PassiveSkillAsset passive, Entity owner)
    {
        if (n <= 1) return true;
        var counted = owner.GetPassiveConditionData<PassiveConditionData.Counter>(passive);
        if (++counted.iCount < n) return false;
        counted.iCount = 0;
        return true;
    }

    /// <summary>Adds the event's time for the passive's owner; true once in each period, at any frame rate.</summary>
    protected static bool IsDue(float period, PassiveSkillAsset passive, in PassiveSkillEventData data) =>
        data.me.GetPassiveConditionData<PassiveConditionData.Timer>(passive).time.Advance(data.deltaTime, period);

    /// <summary>A unit stands in exactly one relation to another, so no other value ever matches.</summary>
    protected static IEnumerable<string> FindMistakesOf(TargetTeam targetTeam)
    {
        if (targetTeam is not (TargetTeam.eSelf or TargetTeam.eAlly or TargetTeam.eEnemy))
            yield return "targetTeam must be one of eSelf, eAlly and eEnemy, or the trigger never fires";
    }
}
