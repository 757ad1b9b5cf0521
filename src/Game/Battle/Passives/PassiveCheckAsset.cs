using Velmora.Data;

namespace Velmora.Battle;

/// <summary>
/// The trigger of a passive: which events set it off. It is shared, so it counts on the unit.
/// </summary>
public abstract class PassiveCheckAsset : RuntimeClonedAsset
{
    /// <summary>The one kind of event to which the trigger listens.</summary>
    public abstract PassiveSkillEventData.EventType Listens { get; }

    public static int EventTypeToFlag(PassiveSkillEventData.EventType eventType) => 1 << (int)eventType;

    public static bool FlagsHasEventType(int flags, PassiveSkillEventData.EventType eventType) =>
        (flags & EventTypeToFlag(eventType)) != 0;

    public void AcceptEvents(ref int flags) => flags |= EventTypeToFlag(Listens);

    /// <summary>Whether this event sets the passive off.</summary>
    public bool OnEvent(PassiveSkillAsset passive, ref PassiveSkillEventData data) =>
        data.type == Listens && Fires(passive, ref data);

    /// <summary>Whether an event of the trigger's own kind fires it.</summary>
    protected abstract bool Fires(PassiveSkillAsset passive, ref PassiveSkillEventData data);

    /// <summary>Draws whether the trigger fires, by a chance of 0 to 1. At 0 it always fires.</summary>
    protected static bool Rolls(float chance) => chance <= 0 || Chance.Part <= chance;

    /// <summary>Counts this event for the passive's owner; true at every n-th one.</summary>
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

    /// <summary>
    /// Finds a mistake in a trigger's team: a unit is either self,
    /// ally or enemy to another, so a sum of them never matches.
    /// </summary>
    protected static IEnumerable<string> FindMistakesOf(TargetTeam targetTeam)
    {
        if (targetTeam is not (TargetTeam.eSelf or TargetTeam.eAlly or TargetTeam.eEnemy))
            yield return "targetTeam must be one of eSelf, eAlly and eEnemy, or the trigger never fires";
    }
}
