/*
 * Swaps a unit's skill for another in place, as base attack or in a slot, and later swaps it back.
 * ApplyChangeSkill begins a swap, each successful Start counts a use, and UpdateTime drives
 * StepSkillChanges, which ends swaps that are over.
 */
namespace Velmora.Battle;

/// <summary>Skills that stand in for others for a while.</summary>
public sealed partial class EntitySkillManager
{
    internal sealed class ChangeSkillData
    {
        public ChangeSkillInfo changeInfo = null!;
        public float fAccTime;
        public int iCount;

        /// <summary>
        /// Either limit ends the swap, but only at the next step: with iCount 2, the second use
        /// still runs as the new skill.
        /// </summary>
        public bool IsOver => fAccTime >= changeInfo.fKeepTime || iCount >= changeInfo.iCount;
    }

    readonly List<ChangeSkillData> listChangeSkill = [];

    /// <summary>Starts a swap. One that is running already starts over.</summary>
    public void ApplyChangeSkill(ChangeSkillInfo changeInfo)
    {
        if (FindChange(changeInfo) is not { } change) listChangeSkill.Add(change = Reusable<ChangeSkillData>.Take());
        change.changeInfo = changeInfo;
        change.fAccTime = 0;
        change.iCount = 0;
        // On a restart the old skill has usually left its place already, so nothing is replaced
        // and the start cooldown is not set again.
        _ChangeSkill(changeInfo.originSkillAsset, changeInfo.newSkillAsset, changeInfo.fStartCoolTime);
    }

    /// <summary>Whether another skill stands in for this one at the moment.</summary>
    public bool HaveSkillChange(BattleSkillAsset skillAsset)
    {
        foreach (var change in listChangeSkill)
            if (change.changeInfo.originSkillAsset == skillAsset) return true;
        return false;
    }

    ChangeSkillData? FindChange(ChangeSkillInfo changeInfo)
    {
        foreach (var change in listChangeSkill)
            if (change.changeInfo == changeInfo) return change;
        return null;
    }

    void _ChangeSkill(BattleSkillAsset from, BattleSkillAsset to, float cooltime)
    {
        // The base attack is tried first, then the first matching slot; if neither holds the
        // skill, its cooldown stays untouched too.
        if (baseAttack == from) baseAttack = to;
        else if (skills.IndexOf(from) is >= 0 and var slot) skills[slot] = to;
        else return;
        if (cooltime > 0) SetCooltime(to.skill, cooltime);
    }

    void _IncreaseChangedSkillCount(BattleSkillAsset used)
    {
        foreach (var change in listChangeSkill)
        {
            if (change.changeInfo.newSkillAsset != used) continue;
            change.iCount++;
            return;
        }
    }

    void StepSkillChanges(float deltaTime)
    {
        // Runs backwards, so that RemoveAt shifts only entries already stepped.
        for (int i = listChangeSkill.Count - 1; i >= 0; i--)
        {
            var change = listChangeSkill[i];
            change.fAccTime += deltaTime;
            if (!change.IsOver) continue;

            var info = change.changeInfo;
            _ChangeSkill(info.newSkillAsset, info.originSkillAsset, info.fReturnCoolTime);
            listChangeSkill.RemoveAt(i);
            Reusable<ChangeSkillData>.Return(change);
        }
    }
}
