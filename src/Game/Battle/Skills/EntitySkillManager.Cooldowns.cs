namespace Velmora.Battle;

/// <summary>Cooldowns of skills and passives.</summary>
public sealed partial class EntitySkillManager
{
    /// <summary>Seconds by which a monster's cooldowns vary either way, which keeps a pack out of step.</summary>
    const float MonsterCooltimeSpread = 2;

    readonly Cooldowns<SkillInfo> cooling = new();

    public float GetCoolingTime(SkillInfo skill) => cooling[skill];
    public float GetCoolingTime(PassiveSkillAsset passive) => passives.CoolingTime(passive);
    public float GetCoolingTime(int idx) => GetSkill(idx) is { } asset ? cooling[asset.skill] : 0;

    public bool IsCooling(SkillInfo skill) => cooling[skill] > 0;
    public bool IsCooling(PassiveSkillAsset passive) => passives.CoolingTime(passive) > 0;

    /// <summary>The part of the cooldown that is left, from 1 to 0, for a gauge.</summary>
    public float GetCoolingTimeRatio(SkillInfo skill) =>
        Reduced(skill.coolTime) is > 0 and var total ? Math.Min(1, cooling[skill] / total) : 0;

    /// <summary>The part of the cooldown that is left for the skill in a slot. An empty slot is never ready.</summary>
    public float GetCoolingTimeRatio(int idx) => GetSkill(idx) is { } asset ? GetCoolingTimeRatio(asset.skill) : 1;

    public void SetCooltime(SkillInfo skill, float cooltime)
    {
        if (myEntity.IsMonster) cooltime += Chance.Between(-MonsterCooltimeSpread, MonsterCooltimeSpread);
        cooling[skill] = Reduced(cooltime);
    }

    public void SetCooltime(PassiveSkillAsset passive, float cooltime) => passives.SetCooltime(passive, cooltime);

    /// <summary>Puts the skills of all buttons on the same cooldown.</summary>
    public void SetGlobalCooltime(float cooltime)
    {
        for (int i = ACTIVE_SKILL_START_INDEX; i < skills.Count; i++) SetCooltime(skills[i].skill, cooltime);
    }

    /// <summary>Makes all skills ready; passives keep cooling.</summary>
    public void ResetCooltime() => cooling.Clear();

    /// <summary>Shortens all cooldowns by this many seconds, of skills and passives alike.</summary>
    public void UpdateCooltime(float seconds)
    {
        cooling.Advance(seconds);
        passives.UpdateCooltime(seconds);
    }

    float Reduced(float cooltime) =>
        (cooltime * (1 - myEntity.statManager.finalStat.cooltimeReduceRatio)).Held(0, cooltime);
}
