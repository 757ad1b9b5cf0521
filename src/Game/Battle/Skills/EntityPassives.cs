namespace Velmora.Battle;

using static Velmora.Battle.PassiveSkillEventData;

/// <summary>
/// A unit's passives with their levels and cooldowns. They are told of events, and may apply at each.
/// </summary>
sealed class EntityPassives
{
    /// <summary>How deep passives may set each other off. Only one that sets itself off gets this deep.</summary>
    const int DeepestNesting = 16;

    static readonly PerRun<int> nesting = new();

    readonly List<PassiveSkillAsset> owned = [];
    readonly Dictionary<PassiveSkillAsset, int> levels = [];
    readonly Cooldowns<PassiveSkillAsset> cooling = new();

    /// <summary>A bit for each kind of event that some trigger listens to.</summary>
    int eventMask = PassiveCheckAsset.EventTypeToFlag(EventType.Own);

    /// <summary>The unit's passives, in the order in which it gained them.</summary>
    public IReadOnlyList<PassiveSkillAsset> Owned => owned;

    /// <summary>Passives that have been used as often as they may be. The unit loses them in its next frame.</summary>
    public List<PassiveSkillAsset> Spent { get; } = [];

    public void MakeRoom(int count) => cooling.MakeRoom(count);

    /// <summary>The level of a passive; 0 when the unit does not own it.</summary>
    public int LevelOf(PassiveSkillAsset passive) => levels.GetValueOrDefault(passive);

    /// <summary>Gives a passive or changes its level; a level below 1 removes it.</summary>
    /// <returns>Whether the unit has lost it by this.</returns>
    public bool Set(PassiveSkillAsset passive, int level)
    {
        levels[passive] = Math.Max(0, level);
        if (level >= 1 && !owned.Contains(passive)) owned.Add(passive);
        bool isLost = level < 1 && owned.Remove(passive);

        eventMask = PassiveCheckAsset.EventTypeToFlag(EventType.Own);
        foreach (var own in owned) own.passiveCheckAsset?.AcceptEvents(ref eventMask);
        return isLost;
    }

    // ---- cooldowns ----

    /// <summary>Seconds until the passive may apply again.</summary>
    public float CoolingTime(PassiveSkillAsset passive) => cooling[passive];

    public void SetCooltime(PassiveSkillAsset passive, float cooltime) => cooling[passive] = cooltime;

    public void UpdateCooltime(float seconds) => cooling.Advance(seconds);

    // ---- events ----

    /// <summary>
    /// Whether any passive listens to events of this kind. Ask this before gathering an event's data, since most events
    /// interest none of them.
    /// </summary>
    public bool ListensTo(EventType kind) => PassiveCheckAsset.FlagsHasEventType(eventMask, kind);

    /// <summary>Offers an event to all passives; true when at least one applied.</summary>
    /// <param name="single">Only the first that can apply does.</param>
    public bool Tell(PassiveSkillEventData data, bool single = false)
    {
        // A snapshot, since an effect may give or take passives.
        using var passives = Snapshot.Of(owned);
        bool anyApplied = false;
        foreach (var passive in passives.Items)
        {
            anyApplied |= Offer(passive, ref data);
            if (anyApplied && single) break;
        }
        return anyApplied;
    }

    bool Offer(PassiveSkillAsset passive, ref PassiveSkillEventData data)
    {
        // The trigger comes before the cooldown, so that it keeps counting while its passive cools.
        if (passive.passiveCheckAsset?.OnEvent(passive, ref data) == false) return false;
        int level = LevelOf(passive);
        if (level < 1 || CoolingTime(passive) > 0 || Spent.Contains(passive)) return false;
        if (!Apply(passive, data, level)) return false;

        int uses = data.me.battleRecord.UpdateHistory(passive, 1).count;
        bool isSpent = passive.useCount > 0 && uses >= passive.useCount;
        if (isSpent && !Spent.Contains(passive)) Spent.Add(passive);
        SetCooltime(passive, passive.cooltime);
        return true;
    }

    static bool Apply(PassiveSkillAsset passive, in PassiveSkillEventData data, int level)
    {
        if (nesting.Value >= DeepestNesting)
        {
            passive.ReportRunaway();
            return false;
        }

        nesting.Value++;
        try { return passive.Apply(data, level); }
        finally { nesting.Value--; }
    }
}
