namespace Velmora.Battle;

/// <summary>Gives debuffs to the victims of chosen skills. Its trigger is OnAttack.</summary>
public sealed class PassiveSkillAsset_AttackExtraDebuff : PassiveSkillAsset
{
    /// <summary>Only hits of these skills give the debuffs; empty = hits of any skill.</summary>
    [Authored] public List<BattleSkillAsset> skills = [];

    /// <summary>Only hits of these kinds of skill give the debuffs; empty = hits of any kind.</summary>
    [Authored] public List<ESkillType> listSkillType = [];

    /// <summary>The debuffs that a victim gets, always at level 1.</summary>
    [Authored] public List<BuffAsset> debuffs = [];

    public override bool Apply(in PassiveSkillEventData data, int level)
    {
        if (data.type != PassiveSkillEventData.EventType.Attack) return false;
        if (data is not { skill: { } use, other: { } victim }) return false;
        if (skills.Count > 0 && !IsListed(use.skill)) return false;
        if (listSkillType.Count > 0 && !listSkillType.Contains(use.eSkillType)) return false;

        foreach (var debuff in debuffs) victim.AddNewBuff(debuff, 1, data.me);
        return true;
    }

    bool IsListed(SkillInfo? used)
    {
        foreach (var asset in skills)
            if (asset.skill == used) return true;
        return false;
    }
}
