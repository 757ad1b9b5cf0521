using Velmora.Data;

namespace Velmora.Battle;

using static Velmora.Battle.PassiveSkillEventData;

/// <summary>Giving and taking passives, and telling them what happens to the unit.</summary>
public sealed partial class EntitySkillManager
{
    readonly EntityPassives passives = new();

    /// <summary>Called with the ability id of each passive that is removed; -1 when no ability has given it.</summary>
    public Action<long>? removePassiveCallback;

    /// <summary>The unit's passives, in the order in which it gained them.</summary>
    public IReadOnlyList<PassiveSkillAsset> passiveSkills => passives.Owned;

    /// <summary>The level of a passive; 0 when the unit does not own it.</summary>
    public int GetSkillLevel(PassiveSkillAsset passive) => passives.LevelOf(passive);

    /// <summary>Gives a passive or changes its level; a level below 1 removes it.</summary>
    public void SetPassiveSkill(PassiveSkillAsset passive, int level)
    {
        if (passives.Set(passive, level))
        {
            myEntity.battleRecord.RemoveHistory(passive);
            removePassiveCallback?.Invoke(GameInfoManager.Instance.ability.Get(passive));
        }

        passives.Tell(new(EventType.Own, myEntity));
        myEntity.aggroComp?.UpdateAggroRadius();
    }

    void RemoveSpentPassives()
    {
        for (int i = 0; i < passives.Spent.Count; i++) SetPassiveSkill(passives.Spent[i], 0);
        passives.Spent.Clear();
    }

    // ---- events ----

    public void OnUseSkill(SkillUseData use)
    {
        if (!passives.ListensTo(EventType.SkillUse)) return;
        passives.Tell(new(EventType.SkillUse, myEntity, use.inputData.GetEntity()) { skill = use });
    }

    public void OnAttack(in HitResult hit, Entity victim, SkillUseData use)
    {
        if (!passives.ListensTo(EventType.Attack)) return;
        passives.Tell(new(EventType.Attack, myEntity, victim) { skill = use, hitResult = hit });
    }

    public void OnDamage(in HitResult hit, SkillUseData use)
    {
        if (!passives.ListensTo(EventType.Damage)) return;
        passives.Tell(new(EventType.Damage, myEntity, use.activatorEntity) { skill = use, hitResult = hit });
    }

    public void OnMove(float deltaTime)
    {
        if (passives.ListensTo(EventType.Move)) passives.Tell(new(EventType.Move, myEntity) { deltaTime = deltaTime });
    }

    public void OnTime(float deltaTime)
    {
        if (passives.ListensTo(EventType.TIme)) passives.Tell(new(EventType.TIme, myEntity) { deltaTime = deltaTime });
    }

    public void OnDie(in EntityDeath death)
    {
        if (!passives.ListensTo(EventType.Die)) return;
        var (dead, killer, reason, hit) = death;
        passives.Tell(new(EventType.Die, myEntity, dead) { killer = killer, reason = reason, hitResult = hit });
    }

    public void OnEntitySpawn(Entity spawned)
    {
        if (passives.ListensTo(EventType.EntitySpawn)) passives.Tell(new(EventType.EntitySpawn, myEntity, spawned));
    }

    public void OnHpChange()
    {
        if (passives.ListensTo(EventType.HpChange)) passives.Tell(new(EventType.HpChange, myEntity));
    }

    /// <summary>
    /// Offers the unit's death to its passives when its health has reached 0. True when one of them has caught it;
    /// only the first one does.
    /// </summary>
    public bool Revival() =>
        passives.ListensTo(EventType.CheckRevival)
        && passives.Tell(new(EventType.CheckRevival, myEntity, myEntity), single: true);
}
