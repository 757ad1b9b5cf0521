using Velmora.Data;

namespace Velmora.Battle;

using static Velmora.Battle.PassiveSkillEventData;

/// <summary>The passives that a unit owns, and the events that are offered to them.</summary>
public sealed partial class EntitySkillManager
{
    /// <summary>How deep passives may set each other off. Only one that sets itself off gets this deep.</summary>
    const int DeepestNesting = 16;

    static int nesting;

    readonly List<PassiveSkillAsset> owned = [], listForRemovePassive = [];
    readonly Dictionary<PassiveSkillAsset, int> dicPassiveLevel = [];

    /// <summary>A bit for each kind of event that some trigger listens to.</summary>
    int passiveEventMask;

    /// <summary>Called with the ability id of each passive that is removed; -1 when no ability has given it.</summary>
    public Action<long>? removePassiveCallback;

    /// <summary>The unit's passives, in the order in which it gained them.</summary>
    public IReadOnlyList<PassiveSkillAsset> passiveSkills => owned;

    /// <summary>The level of a passive; 0 when the unit does not own it.</summary>
    public int GetSkillLevel(PassiveSkillAsset passive) => dicPassiveLevel.GetValueOrDefault(passive);

    /// <summary>Gives a passive or changes its level; a level below 1 removes it.</summary>
    public void SetPassiveSkill(PassiveSkillAsset passive, int level)
    {
        dicPassiveLevel[passive] = Math.Max(0, level);
        if (level >= 1 && !owned.Contains(passive)) owned.Add(passive);
        if (level < 1 && owned.Remove(passive))
        {
            myEntity.battleRecord.RemoveHistory(passive);
            removePassiveCallback?.Invoke(GameInfoManager.Instance.ability.Get(passive));
        }

        _UpdateEventMask();
        UsePassiveSkill(new(EventType.Own, myEntity));
        myEntity.aggroComp?.UpdateAggroRadius();
    }

    void _UpdateEventMask()
    {
        passiveEventMask = PassiveCheckAsset.EventTypeToFlag(EventType.Own);
        foreach (var passive in owned) passive.passiveCheckAsset?.AcceptEvents(ref passiveEventMask);
    }

    void RemoveSpentPassives()
    {
        for (int i = 0; i < listForRemovePassive.Count; i++) SetPassiveSkill(listForRemovePassive[i], 0);
        listForRemovePassive.Clear();
    }

    // ---- events ----

    public void OnUseSkill(SkillUseData use)
    {
        if (!Hears(EventType.SkillUse)) return;
        UsePassiveSkill(new(EventType.SkillUse, myEntity, use.inputData.GetEntity()) { skill = use });
    }

    public void OnAttack(in HitResult hit, Entity victim, SkillUseData use)
    {
        if (!Hears(EventType.Attack)) return;
        UsePassiveSkill(new(EventType.Attack, myEntity, victim) { skill = use, hitResult = hit });
    }

    public void OnDamage(in HitResult hit, SkillUseData use)
    {
        if (!Hears(EventType.Damage)) return;
        UsePassiveSkill(new(EventType.Damage, myEntity, use.activatorEntity) { skill = use, hitResult = hit });
    }

    public void OnMove(float deltaTime)
    {
        if (Hears(EventType.Move)) UsePassiveSkill(new(EventType.Move, myEntity) { deltaTime = deltaTime });
    }

    public void OnTime(float deltaTime)
    {
        if (Hears(EventType.TIme)) UsePassiveSkill(new(EventType.TIme, myEntity) { deltaTime = deltaTime });
    }

    public void OnDie(in EntityDeath death)
    {
        if (!Hears(EventType.Die)) return;
        var (dead, killer, reason, hit) = death;
        UsePassiveSkill(new(EventType.Die, myEntity, dead) { killer = killer, reason = reason, hitResult = hit });
    }

    public void OnEntitySpawn(Entity spawned)
    {
        if (Hears(EventType.EntitySpawn)) UsePassiveSkill(new(EventType.EntitySpawn, myEntity, spawned));
    }

    public void OnHpChange()
    {
        if (Hears(EventType.HpChange)) UsePassiveSkill(new(EventType.HpChange, myEntity));
    }

    /// <summary>
    /// Offers the unit's death to its passives when its health has reached
    /// 0. True when one of them has caught it; only the first one does.
    /// </summary>
    public bool Revival() =>
        Hears(EventType.CheckRevival) && UsePassiveSkill(new(EventType.CheckRevival, myEntity, myEntity), single: true);

    bool Hears(EventType kind) => PassiveCheckAsset.FlagsHasEventType(passiveEventMask, kind);

    // ---- dispatch ----

    /// <summary>Offers an event to all passives; true when at least one applied.</summary>
    bool UsePassiveSkill(PassiveSkillEventData data, bool single = false)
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
        int level = GetSkillLevel(passive);
        if (level < 1 || IsCooling(passive) || listForRemovePassive.Contains(passive)) return false;
        if (!Apply(passive, data, level)) return false;

        int uses = myEntity.battleRecord.UpdateHistory(passive, 1).count;
        bool isSpent = passive.useCount > 0 && uses >= passive.useCount;
        if (isSpent && !listForRemovePassive.Contains(passive)) listForRemovePassive.Add(passive);
        SetCooltime(passive, passive.cooltime);
        return true;
    }

    static bool Apply(PassiveSkillAsset passive, in PassiveSkillEventData data, int level)
    {
        if (nesting >= DeepestNesting)
        {
            passive.ReportRunaway();
            return false;
        }

        nesting++;
        try { return passive.Apply(data, level); }
        finally { nesting--; }
    }
}
