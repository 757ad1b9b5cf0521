namespace Velmora.Battle;

/// <summary>Keeps buffs on while the condition of its trigger holds. Its trigger is OnHPChange.</summary>
public sealed class PassiveSkillAsset_ConditionStat : TargetedPassive, IChecked
{
    /// <summary>The buffs that stay while the condition holds. Each needs a mark, by which it is removed.</summary>
    [Authored] public List<BuffAsset> buffs = [];

    bool AreBuffsRemovable => buffs.Count > 0 && buffs.TrueForAll(static buff => !string.IsNullOrWhiteSpace(buff.mark));

    protected override bool ApplyTo(Entity target, in PassiveSkillEventData data, int level)
    {
        if (!AreBuffsRemovable) return false;
        foreach (var buff in buffs)
        {
            bool isOn = target.HasMarkBuff(data.me, buff.mark);
            if (isOn && !data.onEventResult) target.RemoveBuff(BuffProperty.None, buff.mark, 0);
            if (!isOn && data.onEventResult) target.AddNewBuff(buff, level, data.me);
        }
        return true;
    }

    public IEnumerable<string> FindMistakes()
    {
        if (!AreBuffsRemovable) yield return "it needs buffs, and each of them a mark";
    }
}
